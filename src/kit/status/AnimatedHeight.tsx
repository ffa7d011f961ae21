/*
 * Measures the children in an inner view and animates a clipping outer view to that height,
 * starting from 0.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

/**
 * The inner view is out of the flow and has no bottom, so its height follows the content and not
 * the animated height around it.
 */
const styles = StyleSheet.create({
  outer: { overflow: 'hidden' },
  inner: { position: 'absolute', top: 0, left: 0, right: 0 },
});

/** Grows and shrinks smoothly with its content. */
export function AnimatedHeight({ children }: { children?: ReactNode }) {
  const [height, setHeight] = useState(0);
  const animatedStyle = useAnimatedStyle(() => ({ height: withTiming(height) }));
  return (
    <Animated.View style={[styles.outer, animatedStyle]}>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.inner}
      >
        {children}
      </View>
    </Animated.View>
  );
}
