import type { ActivityModel } from '@/models/entities/ActivityModel';

type ShareToGroup = (post: ActivityModel) => Promise<void>;

let share: ShareToGroup | undefined;

/** The sheet with the groups belongs to the composer, far above those who open it, so it hands it over. */
export function provideShareToGroup(shareToGroup: ShareToGroup): void {
  share = shareToGroup;
}

/** Has the member choose a group for a quote of the post. */
export async function shareToGroup(post: ActivityModel): Promise<void> {
  await share?.(post);
}
