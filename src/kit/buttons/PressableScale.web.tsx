import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';

import type { PressableScaleProps } from './PressableScale';

const styles = StyleSheet.create({
  released: {
    transitionDuration: '250ms',
    transitionProperty: 'transform',
    transitionTimingFunction: 'cubic-bezier(0.3, 1.5, 0.6, 1)',
  } as ViewStyle,
  held: { transform: [{ scale: 0.84 }], transitionDuration: '125ms' } as ViewStyle,
});

/** Shrinks its content while it is held. Posts have half a dozen of these: a browser moves them by itself. */
export function PressableScale({ children, innerStyle, ...pressableProps }: PressableScaleProps) {
  return (
    <Pressable accessibilityRole="button" {...pressableProps}>
      {({ pressed }) => (
        <View style={[innerStyle, styles.released, pressed && styles.held]}>{children}</View>
      )}
    </Pressable>
  );
}
