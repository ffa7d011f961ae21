import type { ImageSource } from 'expo-image';

import { APP_API_URI, DATA_SAVER_THUMB_RES } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { mediaProxyUrl } from '@/models/entities/mediaProxyUrl';
import type { PictureData } from '@/models/entities/records';
import { path } from '@/network/rest/path';

import { decodeSmall } from './decodeSmall';

export function getPictures({ custom_data }: ActivityModel): PictureData[] {
  return Array.isArray(custom_data) ? custom_data : [];
}

/** The picture that the network shows to those who are no members of it. */
export function getPaywallThumbnail({ guid }: ActivityModel): string {
  return APP_API_URI + path`api/v3/payments/site-memberships/paywalled-entities/thumbnail/${guid}`;
}

/** What a post with one picture, or the card of a link, shows in a box of this width by height. */
export function getPictureSource(post: ActivityModel, ratio?: number): ImageSource {
  if (post.hasSiteMembershipPaywallThumbnail) return { uri: getPaywallThumbnail(post) };
  const blurhash = getPictures(post)[0]?.blurhash;
  if (post.isOnlyForMembers && blurhash) return decodeSmall(blurhash, ratio);
  return post.thumbnail_src
    ? post.withCacheKey({ uri: post.thumbnail_src })
    : post.getThumbSource('xlarge');
}

/** Shows in the box while the picture loads: a blur of it, or the picture itself in small. */
export function getPlaceholder(
  post: ActivityModel,
  source: ImageSource,
  ratio?: number,
): ImageSource | undefined {
  const blurhash = getPictures(post)[0]?.blurhash || post.blurhash;
  if (blurhash) return decodeSmall(blurhash, ratio);
  if (post.isGif()) return undefined;
  const uri = post.perma_url ? post.thumbnail_src : post.getThumbSource('medium').uri;
  return getSmallSource({ ...source, uri });
}

/** While data is saved, a picture holds the button that downloads it. No button may hold another. */
export function getPictureRole(): 'button' | 'none' {
  return serviceLocator.resolve('settings').dataSaverEnabled ? 'none' : 'button';
}

/** In the cache it has a place of its own. Otherwise it would be taken for the whole picture. */
export function getSmallSource({ uri, headers, cacheKey }: ImageSource): ImageSource {
  return {
    uri: mediaProxyUrl(uri, DATA_SAVER_THUMB_RES),
    headers,
    cacheKey: cacheKey && `${cacheKey}-small`,
  };
}
