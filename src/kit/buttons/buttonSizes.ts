/*
 * Holds the measures that `ButtonComponent` looks up by the size's name in upper case. For a flat
 * button the flat table comes first, and an entry there replaces the common one whole; nothing is
 * merged.
 */
import { UNIT } from '@/foundation/styles/tokens';

export type ButtonSize = 'large' | 'medium' | 'small' | 'tiny' | 'pill';

interface SizeStyle {
  minHeight: number;
  paddingHorizontal: number;
  paddingVertical: number;
}

/**
 * All three are plain numbers, so the compiler does not notice swapped paddings.
 */
const size = (
  minHeight: number,
  paddingHorizontal: number,
  paddingVertical: number,
): SizeStyle => ({
  minHeight,
  paddingHorizontal,
  paddingVertical,
});

/**
 * `minHeight` also decides the hit slop and the least width of a button with just an icon.
 */
export const COMMON_BUTTON_STYLES: Record<Uppercase<ButtonSize>, SizeStyle> = {
  LARGE: size(UNIT.XL2 + UNIT.S, UNIT.L2, UNIT.S),
  MEDIUM: size(UNIT.XL2 + UNIT.XXS, UNIT.XXL, UNIT.XXS),
  SMALL: size(UNIT.L2 + UNIT.XS, UNIT.L, UNIT.XXXS),
  TINY: size(UNIT.L2 + UNIT.XS, UNIT.L, UNIT.XXXS),
  PILL: size(UNIT.XXXL + UNIT.XS, UNIT.L, UNIT.XXXS),
};

/** On top of the common ones; a flat pill keeps those. */
export const FLAT_BUTTON_STYLES: Partial<Record<Uppercase<ButtonSize>, SizeStyle>> = {
  TINY: size(UNIT.XXXL, UNIT.S, UNIT.XXS),
  SMALL: size(UNIT.XXXL, UNIT.S, UNIT.XXS),
  MEDIUM: size(UNIT.L2, UNIT.S, UNIT.XS),
  LARGE: size(UNIT.L2 + UNIT.XS, UNIT.XXL, UNIT.XXS),
};
