import { StyleSheet } from 'react-native';

import { ICON_SIZES } from '@/foundation/styles/tokens';

export type IconSize = keyof typeof ICON_SIZES;

const square = (side: number) =>
  ({
    width: side,
    height: side,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  }) as const;

/** Every icon of one size takes the same room. */
export const iconBoxes = StyleSheet.create({
  // Too small for glyphs to be clipped to it.
  micro: { width: ICON_SIZES.micro, height: ICON_SIZES.micro },
  tiny: square(ICON_SIZES.tiny),
  small: square(ICON_SIZES.small),
  medium: square(ICON_SIZES.medium),
  large: square(ICON_SIZES.large),
  huge: square(ICON_SIZES.huge),
});
