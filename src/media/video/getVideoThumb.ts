/*
 * Picks the still picture of a video: none without a post, the paywall thumbnail if one stands in
 * for it, otherwise the xlarge picture, made small on request.
 */
import type { ImageSource } from 'expo-image';

import type { ActivityModel } from '@/models/entities/ActivityModel';

import { getPaywallThumbnail, getSmallSource } from '../images/pictures';

/** What a video shows before it plays. */
export function getVideoThumb(entity?: ActivityModel, isSmall = false): ImageSource | undefined {
  if (!entity) return undefined;
  if (entity.hasSiteMembershipPaywallThumbnail) return { uri: getPaywallThumbnail(entity) };
  const source = entity.getThumbSource('xlarge');
  return isSmall ? getSmallSource(source) : source;
}
