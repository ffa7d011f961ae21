import type { ViewStyle } from 'react-native';

import { UNIT } from '@/foundation/styles/tokens';

import { capitalizeFirst } from './capitalizeFirst';

export type UnitName = keyof typeof UNIT;
export type SpacingType = 'margin' | 'padding';

/** Distances by name: the compiler refuses a number or a name that is not on the scale. */
export interface SpacingProps {
  top?: UnitName;
  left?: UnitName;
  right?: UnitName;
  bottom?: UnitName;
  horizontal?: UnitName;
  vertical?: UnitName;
  /** A margin on all four sides, whatever the spacing type. */
  space?: UnitName;
}

const SIDES = ['top', 'left', 'right', 'bottom', 'horizontal', 'vertical'] as const;

/** The margins or paddings that the spacing props among `props` stand for. */
export function getSpacingStylesNext(
  props: SpacingProps | undefined,
  spacingType: SpacingType = 'margin',
): ViewStyle {
  const style: Record<string, number> = {};
  if (!props) return style;
  if (props.space && props.space in UNIT) style.margin = UNIT[props.space];
  for (const side of SIDES) {
    const unit = props[side];
    if (unit && unit in UNIT) style[spacingType + capitalizeFirst(side)] = UNIT[unit];
  }
  return style;
}
