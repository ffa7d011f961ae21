import type { GroupModel } from '@/models/entities/GroupModel';
import type { SupportTier } from '@/models/entities/records';

/** Whom a post is for. The server learns of it by the post's group and paywall. */
export type Audience =
  | { type: 'public' }
  | { type: 'zuro' }
  | { type: 'membership'; value: string; tier: SupportTier }
  | { type: 'group'; value: string; group: GroupModel };

/** Whether only those who pay can see the post. */
export function isPaying({ type }: Audience): boolean {
  return type === 'zuro' || type === 'membership';
}
