import { Platform } from 'react-native';
import { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { type CarouselTurn, getOffset } from './useCarouselTurn';

const IS_ANDROID = Platform.OS === 'android';

/** Pages to the left and right of the one that faces the member, and that one. */
const OFFSETS = [-1, 0, 1];

/** Lays the pages out as the faces of a cube, which darken as they turn away. */
export function usePortraitAnimation(page: number, turn: CarouselTurn, width: number) {
  const face = useAnimatedStyle(() => {
    const offset = getOffset(page, turn);
    const at = (values: number[]) => interpolate(offset, OFFSETS, values, Extrapolation.CLAMP);
    const translateX = at([-width, 0, width]);
    const rotateY = `${at([-90, 0, 90])}deg`;
    return {
      zIndex: Math.round(-1000 * Math.abs(offset)),
      // Android takes the perspective out of the whole; elsewhere it only reaches what comes after it.
      transform: IS_ANDROID
        ? [
            { scale: at([0.6, 1, 0.6]) },
            { translateX },
            { rotateY },
            { perspective: at([550, 450, 550]) },
          ]
        : [
            { scale: at([0.49, 1, 0.49]) },
            { translateX },
            { perspective: width * at([0.89, 1.5, 0.89]) },
            { rotateY },
          ],
    };
  });
  const shade = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.abs(getOffset(page, turn))) }));
  return { face, shade };
}
