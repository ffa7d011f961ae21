/*
 * Starts the kit's shared animations: one for layout changes, two that drive an `Animated.Value`
 * the caller owns.
 */
import { Animated, LayoutAnimation } from 'react-native';

const SPRINGS = {
  short: { mass: 1.1, damping: 28, stiffness: 1200 },
  long: { mass: 1.2, damping: 40, stiffness: 1100 },
  long_fast: { mass: 1.2, damping: 46, stiffness: 2000 },
};

/** Animates whatever the next change of the layout moves. */
export function configureLayoutAnimation(): void {
  // Holds for the next layout pass, so call it right before the state change.
  LayoutAnimation.configureNext({
    duration: 165,
    update: { type: LayoutAnimation.Types.spring, springDamping: 0.9 },
  });
}

/**
 * With the native driver the value may feed transforms and opacity, but not layout such as width.
 * `onEnd` also runs on interruption, with `finished` false.
 */
export function bounceAnimation(
  value: Animated.Value,
  toValue: number,
  preset: keyof typeof SPRINGS = 'short',
  onEnd?: Animated.EndCallback,
): void {
  Animated.spring(value, { toValue, ...SPRINGS[preset], useNativeDriver: true }).start(onEnd);
}

export function timingAnimation(
  value: Animated.Value,
  toValue: number,
  onEnd?: Animated.EndCallback,
  duration = 125,
): void {
  Animated.timing(value, { toValue, duration, useNativeDriver: true }).start(onEnd);
}
