import type { ReactNode } from 'react';
import { useMemo } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Lets the member enlarge what it holds with two fingers, for as long as they are down. */
export function PinchableView({ children }: { children: ReactNode }) {
  const scale = useSharedValue(1);
  /** Where the picture stays in its place: the point between the fingers as they came down. */
  const origin = useSharedValue('0px 0px');

  const pinch = useMemo(
    () =>
      Gesture.Pinch()
        // In browsers the focal point of the gesture is one of the window.
        .onTouchesDown(({ allTouches: [first, second] }) => {
          if (!first || !second) return;
          origin.value = `${(first.x + second.x) / 2}px ${(first.y + second.y) / 2}px`;
        })
        .onUpdate((event) => {
          scale.value = Math.max(1, event.scale);
        })
        .onFinalize(() => {
          scale.value = withTiming(1);
        }),
    [origin, scale],
  );
  const style = useAnimatedStyle(() => ({
    transformOrigin: origin.value,
    transform: [{ scale: scale.value }],
  }));

  return (
    <GestureDetector gesture={pinch} touchAction="pan-y">
      <Animated.View style={style}>{children}</Animated.View>
    </GestureDetector>
  );
}
