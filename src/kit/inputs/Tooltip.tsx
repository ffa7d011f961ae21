import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

const styles = StyleSheet.create({
  // Stands on the upper edge of its parent.
  bubble: { position: 'absolute', bottom: '100%', left: 10, width: '80%', zIndex: 1999 },
  content: { borderRadius: 2, padding: 6 },
  triangle: {
    width: 0,
    height: 0,
    marginLeft: 15,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderTopWidth: 8,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});

export interface TooltipProps extends Pick<
  ComponentProps<typeof Animated.View>,
  'entering' | 'exiting' | 'layout'
> {
  /** A colour value. */
  backgroundColor: string;
  /** How far the bubble reaches down into its parent. */
  bottom?: number;
  /** Of the box around the content. */
  containerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A bubble above its parent. */
export function Tooltip({
  backgroundColor,
  bottom = 0,
  containerStyle,
  children,
  ...transitions
}: TooltipProps) {
  return (
    <Animated.View {...transitions} style={[styles.bubble, { marginBottom: -bottom }]}>
      <View style={[styles.content, { backgroundColor }, containerStyle]}>{children}</View>
      <View style={[styles.triangle, { borderTopColor: backgroundColor }]} />
    </Animated.View>
  );
}
