import { DEFAULT_AVATAR_GUID, VELMS_CDN_URI } from '@/foundation/config/constants';
import type { UserModel } from '@/models/entities/UserModel';
import { path } from '@/network/rest/path';

/** The large avatar of a channel, or the one that stands for those without any. */
export function channelAvatarUrl(channel?: Pick<UserModel, 'guid' | 'icontime'>): string {
  const { guid, icontime = '' } = channel ?? { guid: DEFAULT_AVATAR_GUID, icontime: 0 };
  return VELMS_CDN_URI + path`icon/${guid}/large/${icontime}`;
}
