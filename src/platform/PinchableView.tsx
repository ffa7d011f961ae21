/*
 * Enlarges its content through shared values alone: layout supplies the size, the gesture writes
 * `focus` and `scale`, and the animated style makes a transform of them. No React state changes
 * during a pinch.
 */
import type { ReactNode } from 'react';
import { useMemo } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Lets the member enlarge what it holds with two fingers, for as long as they are down. */
export function PinchableView({ children }: { children: ReactNode }) {
  const scale = useSharedValue(1);
  const size = useSharedValue({ width: 0, height: 0 });
  /** The point between the fingers, from the centre. */
  const focus = useSharedValue({ x: 0, y: 0 });

  const pinch = useMemo(
    () =>
      Gesture.Pinch()
        .onStart(({ focalX, focalY }) => {
          focus.value = { x: focalX - size.value.width / 2, y: focalY - size.value.height / 2 };
        })
        .onUpdate((event) => {
          scale.value = Math.max(1, event.scale);
        })
        .onFinalize(() => {
          // `focus` stays as it was, so the content shrinks back towards the point where it was
          // pinched.
          scale.value = withTiming(1);
        }),
    [focus, scale, size],
  );
  // Scaling runs about the centre, and the shift holds the pinched point still: at focus 50 and
  // scale 2 it would land at 100, and 50 * (1 - 2) = -50 brings it back.
  const style = useAnimatedStyle(() => ({
    transform: [
      { translateX: focus.value.x * (1 - scale.value) },
      { translateY: focus.value.y * (1 - scale.value) },
      { scale: scale.value },
    ],
  }));

  return (
    <GestureDetector gesture={pinch}>
      <Animated.View
        onLayout={({ nativeEvent }) => {
          size.value = nativeEvent.layout;
        }}
        style={style}
      >
        {children}
      </Animated.View>
    </GestureDetector>
  );
}
