/*
 * Draws a row of dots that share one endless scale animation, each started a little later than the
 * one before, with no React state involved.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

const DOTS = 3;
const DURATION = 1000;

/**
 * A dot peaks at 30% and is small again by 60%; the rest of the cycle is a pause. With a delay of
 * index * 1000 / 6, the dots start at 0, about 167 and about 333 ms, so they peak at about 300,
 * 467 and 633 ms.
 */
const grow: CSSAnimationKeyframes = {
  '0%': { transform: [{ scale: 0.3 }] },
  '30%': { transform: [{ scale: 1 }] },
  '60%': { transform: [{ scale: 0.3 }] },
  '100%': { transform: [{ scale: 0.3 }] },
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });

export interface DotSpinnerProps {
  /** A colour value. */
  color: string;
  /** Of one dot, in points. */
  size?: number;
}

/** Three dots that swell one after the other. */
export function DotSpinner({ color, size = 10 }: DotSpinnerProps) {
  return (
    <View accessibilityRole="progressbar" style={styles.row}>
      {Array.from({ length: DOTS }, (_, index) => (
        <Animated.View
          key={index}
          style={{
            width: size,
            height: size,
            marginHorizontal: size / 4,
            borderRadius: size / 2,
            backgroundColor: color,
            animationName: grow,
            animationDuration: DURATION,
            animationDelay: (index * DURATION) / (DOTS * 2),
            animationIterationCount: 'infinite',
            animationTimingFunction: 'ease-in-out',
          }}
        />
      ))}
    </View>
  );
}
