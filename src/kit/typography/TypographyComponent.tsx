import type { Ref } from 'react';
import { Pressable, StyleSheet, Text, type TextProps } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { type FONT_FAMILY, type TYPES, UNIT } from '@/foundation/styles/tokens';

// Otherwise a browser makes the pressable area as wide as a long line, which then is not cut off.
const styles = StyleSheet.create({ pressable: { maxWidth: '100%' } });

export type TextType = keyof typeof TYPES;
export type TextFont = keyof typeof FONT_FAMILY;
/** The names that end in "Dark" are the dark theme's colours in both themes. */
export type TextColor =
  | 'primary'
  | 'primaryDark'
  | 'secondary'
  | 'secondaryDark'
  | 'tertiary'
  | 'tertiaryDark'
  | 'link'
  | 'white'
  | 'green'
  | 'black'
  | 'danger';

export interface TypographyProps extends TextProps {
  type?: TextType;
  font?: TextFont;
  color?: TextColor;
  align?: 'left' | 'center' | 'right' | 'justify';
  /** Puts the lines close together. */
  flat?: boolean;
  ref?: Ref<Text>;
}

/** A text whose whole look is one style, which all texts of that look share. */
export function TypographyComponent({
  type = 'B1',
  font = 'regular',
  color = 'primary',
  align = 'left',
  flat = false,
  style,
  onPress,
  ...textProps
}: TypographyProps) {
  const look = serviceLocator.styles.getRegistered(
    `typo_${type}_${font}_${color}_${align}_${flat}`,
  );
  const text = <Text {...textProps} style={style ? [look, style] : look} />;
  if (!onPress) return text;
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={UNIT.XS}
      onPress={onPress}
      style={styles.pressable}
    >
      {text}
    </Pressable>
  );
}
