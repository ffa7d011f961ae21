import type { Ref } from 'react';
import { Platform, Pressable, type PressableProps, type View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

export interface MPressableProps extends PressableProps {
  /** The colour value that shows a press; the theme's by default. */
  underlayColor?: string;
  ref?: Ref<View>;
}

/** A row or card to press, with the feedback that is usual on the platform. Inert without `onPress`. */
export function MPressable({
  underlayColor,
  style,
  onPress,
  disabled = !onPress,
  accessibilityRole = onPress ? 'button' : undefined,
  ...pressableProps
}: MPressableProps) {
  const color = underlayColor ?? serviceLocator.styles.getColor('TertiaryBackground');
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      android_ripple={{ color }}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        // Android draws its ripple.
        state.pressed && Platform.OS !== 'android' && { backgroundColor: color },
      ]}
      {...pressableProps}
    />
  );
}
