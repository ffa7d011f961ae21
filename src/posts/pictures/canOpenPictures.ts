import type { ActivityModel } from '@/models/entities/ActivityModel';

/** Not what is covered or locked where the post shows it. */
export function canOpenPictures(post: ActivityModel): boolean {
  return post.hasImage() && !post.isCovered() && !post.isLocked() && !post.isOnlyForMembers;
}
