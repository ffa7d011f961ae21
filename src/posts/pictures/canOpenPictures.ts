import { isOnlyForMembers } from '@/media/images/pictures';
import type { ActivityModel } from '@/models/entities/ActivityModel';

/** Not what is covered or locked where the post shows it. */
export function canOpenPictures(post: ActivityModel): boolean {
  const isCovered = post.shouldBeBlured() && !post.mature_visibility;
  return post.hasImage() && !isCovered && !post.isLocked() && !isOnlyForMembers(post);
}
