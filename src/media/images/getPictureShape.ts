import { Dimensions } from 'react-native';

import { getMaxFeedWidth } from '@/foundation/styles/getMaxFeedWidth';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { getPictures } from './pictures';

export interface PictureSize {
  width: number | string;
  height: number | string;
}

/** Width by height, of a picture that nobody knows the size of. */
const USUAL_RATIO = 1.5;

const WINDOW_RATIO = getMaxFeedWidth() / Dimensions.get('window').height;
/** A picture that may be tall fills four windows at most. */
const TALL_RATIO = WINDOW_RATIO / 4;

/** The box of a single picture: known before the picture is there, and no taller than the window. */
export function getPictureShape(
  post: ActivityModel,
  measured: PictureSize | undefined,
  mayBeTall: boolean,
): { aspectRatio: number; isCut: boolean } {
  const thumbnail = post.hasSiteMembershipPaywallThumbnail ? post.paywall_thumbnail : undefined;
  const ratio =
    getRatio(thumbnail) ?? getRatio(getPictures(post)[0]) ?? getRatio(measured) ?? USUAL_RATIO;
  const lowest = mayBeTall ? TALL_RATIO : WINDOW_RATIO;
  return { aspectRatio: Math.max(ratio, lowest), isCut: ratio < lowest };
}

/** Nothing for sizes that the server does not know: it sends "0" for them. */
export function getRatio(size?: Partial<PictureSize> | null): number | undefined {
  const ratio = Number(size?.width) / Number(size?.height);
  return Number.isFinite(ratio) && ratio > 0 ? ratio : undefined;
}
