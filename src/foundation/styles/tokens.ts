import { StyleSheet } from 'react-native';
import type { ColorName } from './colorTables';

/** Spacings and sizes, in points. */
export const UNIT = {
  XXXS: 1,
  XXS: 2,
  XS: 4,
  S: 8,
  M: 12,
  L: 16,
  XL: 20,
  XXL: 24,
  XXXL: 28,
  L2: 32,
  XL2: 40,
  XXL2: 48,
  XXXL2: 56,
} as const;

/** What one "x" of a spacing name stands for. */
export const STEP = UNIT.XS;
/** The inset of headers at both sides. */
export const HORIZONTAL = UNIT.L;
export const ICON_TABS_HEIGHT = UNIT.XXXL + UNIT.XXL;

export const FONT_SIZES = {
  XXXS: 8,
  XXS: 10,
  XS: 12,
  S: 14,
  M: 16,
  L: 18,
  XL: 20,
  XXL: 24,
  XXXL: 30,
} as const;

export const FONT_FAMILY = {
  regular: 'Roboto_400Regular',
  medium: 'Roboto_500Medium',
  bold: 'Roboto_700Bold',
  black: 'Roboto_900Black',
  italic: 'Roboto_400Regular_Italic',
} as const;

/** Headings, body and button texts, from large to small. */
export const TYPES = StyleSheet.create({
  H1: { fontSize: FONT_SIZES.XXXL, lineHeight: UNIT.XL + UNIT.L },
  H2: { fontSize: FONT_SIZES.XXL, lineHeight: UNIT.L * 2 },
  H3: { fontSize: FONT_SIZES.XL, lineHeight: UNIT.XXXL },
  H4: { fontSize: FONT_SIZES.L, lineHeight: UNIT.XXXL },
  B1: { fontSize: FONT_SIZES.M, lineHeight: UNIT.XXL },
  B2: { fontSize: FONT_SIZES.S, lineHeight: UNIT.XL },
  B3: { fontSize: FONT_SIZES.XS, lineHeight: UNIT.L },
  B4: { fontSize: FONT_SIZES.XXS, lineHeight: UNIT.L },
  Btn1: { fontSize: FONT_SIZES.L, lineHeight: UNIT.XXL },
  Btn2: { fontSize: FONT_SIZES.M, lineHeight: UNIT.XL },
  Btn3: { fontSize: FONT_SIZES.S, lineHeight: UNIT.XL },
});

export const ICON_SIZES = {
  micro: UNIT.M,
  tiny: UNIT.L,
  small: UNIT.XL,
  medium: UNIT.XXL,
  large: UNIT.XXXL,
  huge: UNIT.XL2,
} as const;
export const ICON_SIZE_DEFAULT = 'medium';

export const ICON_COLOR_DEFAULT = 'Icon' satisfies ColorName;
export const ICON_COLOR_ACTIVE = 'IconActive' satisfies ColorName;
export const ICON_COLOR_DISABLED = 'IconDisabled' satisfies ColorName;
export const ICON_COLOR_LIGHT = 'IconLight' satisfies ColorName;
export const ICON_BACKGROUND = 'IconBackground' satisfies ColorName;

/** Drawn when no icon is named, or one that is not in the set. */
export const ICON_DEFAULT = 'revelm';

/** Diameters of avatars, and the width of their border. */
export const AVATAR_SIZE = {
  nano: UNIT.L,
  micro: UNIT.L2,
  tiny: UNIT.L2 + UNIT.XS,
  small: UNIT.XL2,
  medium: UNIT.XXL2 + UNIT.XS,
  large: UNIT.XL2 * 2,
  border: UNIT.XXS,
} as const;
export const AVATAR_SIZE_DEFAULT = 'medium';

/** Overlays for pressed and disabled states. */
export const TRANSPARENCY = {
  DARKEN05: 'rgba(0, 0, 0, 0.05)',
  DARKEN10: 'rgba(0, 0, 0, 0.1)',
  DARKEN20: 'rgba(0, 0, 0, 0.2)',
  DARKEN30: 'rgba(0, 0, 0, 0.3)',
  LIGHTEN10: 'rgba(255, 255, 255, 0.1)',
  LIGHTEN20: 'rgba(255, 255, 255, 0.2)',
  LIGHTEN30: 'rgba(255, 255, 255, 0.3)',
  LIGHTEN50: 'rgba(255, 255, 255, 0.5)',
} as const;
