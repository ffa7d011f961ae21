import type { Ref } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { getSpacingStylesNext, type SpacingProps, type SpacingType } from './getSpacingStylesNext';

export interface SpacerProps extends SpacingProps, Omit<ViewProps, 'style'> {
  /** Whether the spacing props stand for margins (the default) or paddings. */
  spacingType?: SpacingType;
  /** Wins over the spacing props. */
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** A view whose distances are given by name. */
export function Spacer({
  top,
  left,
  right,
  bottom,
  horizontal,
  vertical,
  space,
  spacingType,
  containerStyle,
  ...viewProps
}: SpacerProps) {
  const spacing = { top, left, right, bottom, horizontal, vertical, space };
  return (
    <View {...viewProps} style={[getSpacingStylesNext(spacing, spacingType), containerStyle]} />
  );
}
