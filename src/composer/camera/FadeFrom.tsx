import { type ComponentProps, useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

/** How far from its place it begins, in points. */
const OFFSETS = { bottom: [0, 50], top: [0, -50], left: [-50, 0], right: [50, 0] } as const;

interface FadeFromProps extends ComponentProps<typeof Animated.View> {
  /** Where it comes from. */
  direction?: keyof typeof OFFSETS;
  /** In milliseconds. */
  delay?: number;
}

/** A control that comes in from one side. */
export function FadeFrom({ direction = 'bottom', delay = 0, style, ...viewProps }: FadeFromProps) {
  const [x, y] = OFFSETS[direction];
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.set(withDelay(delay, withTiming(1)));
  }, [shown, delay]);
  const entering = useAnimatedStyle(() => {
    const rest = 1 - shown.get();
    return {
      opacity: shown.get(),
      transform: [{ translateX: x * rest }, { translateY: y * rest }],
    };
  });
  return <Animated.View {...viewProps} style={[style, entering]} />;
}
