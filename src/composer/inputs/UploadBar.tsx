/*
 * Draws an endless progress stripe that shows activity but no amount, since it takes no props and
 * knows no percentage.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/**
 * Percentages count from the runner's own width, 40% of the bar: -100% hides it just left of the
 * bar, and 250% of 40% is 100%, just past the right edge.
 */
const pass: CSSAnimationKeyframes = {
  from: { transform: [{ translateX: '-100%' }] },
  to: { transform: [{ translateX: '250%' }] },
};

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, height: 5, overflow: 'hidden' },
  runner: { width: '40%', height: 5 },
});

/** Runs along the top of what is on its way to the server. */
export function UploadBar() {
  return (
    <View accessibilityRole="progressbar" style={styles.bar}>
      <Animated.View
        style={[
          styles.runner,
          {
            backgroundColor: serviceLocator.styles.getColor('Green'),
            animationName: pass,
            animationDuration: 1200,
            animationIterationCount: 'infinite',
            animationTimingFunction: 'ease-in-out',
          },
        ]}
      />
    </View>
  );
}
