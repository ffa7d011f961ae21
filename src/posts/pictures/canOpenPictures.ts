import type { ActivityModel } from '@/models/entities/ActivityModel';

/** Not what is covered or locked where the post shows it. */
export function canOpenPictures(post: ActivityModel): boolean {
  const isCovered = post.shouldBeBlured() && !post.mature_visibility;
  const isLocked = post.isLocked() || (post.site_membership && !post.site_membership_unlocked);
  return post.hasImage() && !isCovered && !isLocked;
}
