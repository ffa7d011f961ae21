import type { ReportReason } from '@/network/config/NetworkConfig';

/** Why a member can report a post or a channel. */
export const REASONS: readonly ReportReason[] = [
  { value: 1, label: 'Illegal' },
  { value: 2, label: 'Should be marked as explicit' },
  { value: 3, label: 'Encourages or incites violence' },
  { value: 4, label: 'Threatens, harasses, bullies or encourages others to do so' },
  { value: 5, label: 'Personal and confidential information' },
  { value: 6, label: 'Maliciously targets users (@name, links, images or videos)' },
  { value: 7, label: 'Impersonates someone in a misleading or deceptive manner' },
  { value: 8, label: 'Spam' },
  { value: 10, label: 'This infringes my copyright' },
];
