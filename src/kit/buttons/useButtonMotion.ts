import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';

/** How long the quick moves of a button take, in milliseconds. */
export const QUICK = { duration: 150 };
const HELD_SCALE = 0.92;

/** What moves in a button: the layer that shows a press, the label and the spinner in its place. */
export function useButtonMotion(isSpinning: boolean) {
  const pressOpacity = useSharedValue(0);
  const labelScale = useSharedValue(1);
  const labelOpacity = useSharedValue(isSpinning ? 0 : 1);
  const spinnerScale = useSharedValue(isSpinning ? 1 : 0);

  useEffect(() => {
    spinnerScale.set(isSpinning ? withSpring(1) : withTiming(0, QUICK));
    labelOpacity.set(isSpinning ? withTiming(0, QUICK) : withSpring(1));
  }, [isSpinning, spinnerScale, labelOpacity]);

  return {
    labelScale,
    pressStyle: useAnimatedStyle(() => ({ opacity: pressOpacity.get() })),
    spinnerStyle: useAnimatedStyle(() => ({ transform: [{ scale: spinnerScale.get() }] })),
    labelStyle: useAnimatedStyle(() => ({
      opacity: labelOpacity.get(),
      transform: [{ scale: labelScale.get() }],
    })),
    showPress: () => {
      pressOpacity.set(withTiming(1));
      labelScale.set(withSpring(HELD_SCALE));
    },
    hidePress: () => {
      pressOpacity.set(withTiming(0, QUICK));
      labelScale.set(withSpring(1));
    },
  };
}
