/*
 * Wraps a text component in a pressable button. The press handler stays on the wrapper and is not
 * handed to the text, since Typography would add a second Pressable around itself; the other
 * props, style included, style the text.
 */
import type { ComponentProps, ComponentType } from 'react';
import { type GestureResponderEvent, Pressable } from 'react-native';

import { UNIT } from '@/foundation/styles/tokens';

import { B1 } from './texts';
import type { Typography } from './Typography';

export interface PressableTextProps extends ComponentProps<typeof Typography> {
  /** The text component to draw with. */
  component?: ComponentType<ComponentProps<typeof Typography>>;
  onPress?: (event: GestureResponderEvent) => void;
}

export function PressableText({
  component: Component = B1,
  onPress,
  ...textProps
}: PressableTextProps) {
  return (
    <Pressable accessibilityRole="button" hitSlop={UNIT.XS} onPress={onPress}>
      <Component {...textProps} />
    </Pressable>
  );
}
