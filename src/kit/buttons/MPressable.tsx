import type { Ref } from 'react';
import { Platform, Pressable, type PressableProps, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

export interface MPressableProps extends PressableProps {
  /** The colour value that shows a press; the theme's by default. */
  underlayColor?: string;
  ref?: Ref<View>;
}

const AT_REST = { pressed: false, hovered: false };

/** A row or card to press, with the feedback that is usual on the platform. Inert without `onPress`. */
export function MPressable({
  underlayColor,
  style,
  onPress,
  disabled,
  children,
  ...pressableProps
}: MPressableProps) {
  if (!onPress && disabled === undefined) {
    // As a disabled button it would disable the buttons in it too, for screen readers and the keyboard.
    return (
      <View {...pressableProps} style={typeof style === 'function' ? style(AT_REST) : style}>
        {typeof children === 'function' ? children(AT_REST) : children}
      </View>
    );
  }
  const color = underlayColor ?? serviceLocator.styles.getColor('TertiaryBackground');
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={{ color }}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        // Android draws its ripple.
        state.pressed && Platform.OS !== 'android' && { backgroundColor: color },
      ]}
      {...pressableProps}
    >
      {children}
    </Pressable>
  );
}
