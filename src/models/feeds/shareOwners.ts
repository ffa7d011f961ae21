import { ActivityModel } from '../entities/ActivityModel';
import type { UserModel } from '../entities/UserModel';

/**
 * Gives the posts of a feed one model for each of their owners. Every post comes with the whole profile of
 * its owner, and a few members write most of a feed. Who subscribes to one at a post sees so at all others.
 *
 * @param owners those of the pages before, by guid
 */
export function shareOwners(rows: readonly unknown[], owners: Map<string, UserModel>): void {
  for (const row of rows) {
    if (!(row instanceof ActivityModel)) continue;
    for (const post of [row, row.revelm_object]) {
      if (!post?.ownerObj) continue;
      const { guid } = post.ownerObj;
      post.ownerObj = owners.get(guid) ?? post.ownerObj;
      owners.set(guid, post.ownerObj);
    }
  }
}
