import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { UserModel } from '@/models/entities/UserModel';

/**
 * Whether the viewer is spared the picture of an explicit owner. `channel` is the one on whose screen the
 * post stands: there it is blurred until the viewer reveals the channel. The cover of an explicit post
 * says enough, so the picture beside it is blurred only once the cover is lifted.
 */
export function isOwnerBlurred(post: ActivityModel, channel?: UserModel): boolean {
  const owner = post.ownerObj;
  const isExplicit = channel
    ? owner.isNSFW() && !owner.isOwner() && !channel.mature_visibility
    : owner.shouldShowMaskNSFW();
  return isExplicit && (!post.shouldBeBlured() || post.mature_visibility);
}
