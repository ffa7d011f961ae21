import { StyleSheet, type ViewStyle } from 'react-native';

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

/** There are few, and every row of a list asks for the same. */
const known = new Map<string, ViewStyle>();

/** The margins or paddings that the spacing props among `props` stand for. */
export function getSpacingStylesNext(
  props: SpacingProps = {},
  spacingType: SpacingType = 'margin',
): ViewStyle {
  const { space, top, left, right, bottom, horizontal, vertical } = props;
  const key = [spacingType, space, top, left, right, bottom, horizontal, vertical].join();
  let style = known.get(key);
  if (!style) {
    style = StyleSheet.create({ spacing: buildStyle(props, spacingType) }).spacing;
    known.set(key, style);
  }
  return style;
}

function buildStyle(props: SpacingProps, spacingType: SpacingType): ViewStyle {
  const style: Record<string, number> = {};
  if (props.space && props.space in UNIT) style.margin = UNIT[props.space];
  for (const side of SIDES) {
    const unit = props[side];
    if (unit && unit in UNIT) style[spacingType + capitalizeFirst(side)] = UNIT[unit];
  }
  return style;
}
