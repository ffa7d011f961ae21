/*
 * Files a link under the first network whose bare domain occurs in it, or under 'other' where none
 * does.
 */
import type { SocialProfile } from '@/models/entities/records';
import { socialProfileMeta } from './socialProfileMeta';

/** The profile that a link leads to. */
export function buildKeyVal(link: string): SocialProfile {
  const network = socialProfileMeta.find(
    ({ linkFormat }) => linkFormat && link.includes(getDomain(linkFormat)),
  );
  return { key: network?.key ?? 'other', value: link };
}

function getDomain(linkFormat: string): string {
  return new URL(linkFormat.replace(':value.', '')).host.replace(/^(www|open|en)\./, '');
}
