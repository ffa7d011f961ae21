import { LinearGradient } from 'expo-linear-gradient';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { withSpacer } from '../layout/withSpacer';

/** How many times as wide as the block the gradient is that slides over it. */
const GRADIENT_BLOCKS = 6;
const ROUND = 9999;
const START = { x: 0.1, y: 0 };
const END = { x: 1, y: 0 };

// In parts of the gradient's own width, so that no block has to be measured.
const slide: CSSAnimationKeyframes = {
  from: { transform: [{ translateX: '0%' }] },
  to: { transform: [{ translateX: `${-100 * (1 - 1 / GRADIENT_BLOCKS)}%` }] },
};
const appear: CSSAnimationKeyframes = { from: { opacity: 0 }, to: { opacity: 1 } };

const shimmer = {
  height: '100%',
  width: `${GRADIENT_BLOCKS * 100}%`,
  animationName: [slide, appear],
  animationDelay: [200, 0],
  animationDuration: [3000, 200],
  animationIterationCount: ['infinite', 1],
  animationTimingFunction: 'linear',
} as const;

const styles = StyleSheet.create({
  block: { overflow: 'hidden' },
  gradient: { flex: 1 },
});

export interface PlaceholderProps {
  width?: DimensionValue;
  height?: number;
  /** "round" for a capsule or a circle, "square" for no rounding. */
  radius?: number | 'round' | 'square';
}

function PlainPlaceholder({ width, height, radius = 8 }: PlaceholderProps) {
  const { styles: theme } = serviceLocator;
  // The separator colour is dark in both themes.
  const base = theme.getColor(theme.theme === 0 ? 'TertiaryBackground' : 'Separator');
  const highlight = theme.getColor('PrimaryBackgroundHighlight');
  const borderRadius = radius === 'round' ? ROUND : radius === 'square' ? 0 : radius;
  return (
    <View style={[styles.block, { width, height, borderRadius, backgroundColor: base }]}>
      <Animated.View style={shimmer}>
        <LinearGradient
          colors={[base, highlight, base, highlight, base, highlight]}
          end={END}
          start={START}
          style={styles.gradient}
        />
      </Animated.View>
    </View>
  );
}
PlainPlaceholder.displayName = 'Placeholder';

/** A shimmering block in the place of something that is still loading. */
export const Placeholder = withSpacer(PlainPlaceholder);
