import { minBy } from 'es-toolkit/array/minBy';
import type { ImageSource } from 'expo-image';

/** Few pixels: a blur has no details that more of them would show. Some of these fit the usual shapes exactly. */
const HEIGHTS = [9, 10, 11, 12, 13, 14, 15, 16];

/**
 * A blur of few pixels, for a picture or a box of this width by height. Phones fit it into the box as they do the
 * picture, and would leave room beside a blur of another shape.
 */
export function decodeSmall(blurhash: string, ratio = 1): ImageSource {
  const getWidth = (height: number) => Math.max(1, Math.round(height * ratio));
  const height = minBy(HEIGHTS, (each) => Math.abs(getWidth(each) / each - ratio))!;
  const width = getWidth(height);
  // An iPhone would otherwise find it in its cache in the shape of another place.
  return { blurhash, width, height, cacheKey: `${blurhash} ${width}x${height}` };
}
