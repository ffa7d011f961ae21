/*
 * Draws a rounded bar whose filled part follows `progress`, with the same value given to screen
 * readers as a percentage.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';

const HEIGHT = 8;

const { bar, filled } = StyleSheet.create({
  bar: { height: HEIGHT, borderRadius: HEIGHT / 2, overflow: 'hidden' },
  filled: { height: HEIGHT },
});

/**
 * Reanimated animates a change of width over 400 ms, so a new value slides instead of jumping.
 */
const grow = { transitionProperty: 'width', transitionDuration: 400 } as const;

/** `progress` is from 0 to 1. */
export function ProgressBar({ progress }: { progress: number }) {
  const { styles } = serviceLocator;
  // Whole percents for both the width and the spoken value: 1/3 gives 33.
  const percent = Math.round(progress * 100);
  return (
    <View
      accessible
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={percent}
      role="progressbar"
      style={[bar, { backgroundColor: styles.getColor('SecondaryText') }]}
    >
      <Animated.View
        style={[filled, grow, { width: `${percent}%`, backgroundColor: styles.getColor('Link') }]}
      />
    </View>
  );
}
