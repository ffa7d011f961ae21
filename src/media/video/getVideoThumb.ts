import type { ImageSource } from 'expo-image';

import type { ActivityModel } from '@/models/entities/ActivityModel';
import { mediaProxyUrl } from '@/models/entities/mediaProxyUrl';

import { getPaywallThumbnail } from '../images/pictures';

/** What a video shows before it plays: in small, if a size is given. */
export function getVideoThumb(entity?: ActivityModel, size?: number): ImageSource | undefined {
  if (!entity) return undefined;
  if (entity.hasSiteMembershipPaywallThumbnail) return { uri: getPaywallThumbnail(entity) };
  const source = entity.getThumbSource('xlarge');
  return size ? { uri: mediaProxyUrl(source.uri, size) } : source;
}
