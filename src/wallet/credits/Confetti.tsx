/*
 * Lays a layer of coloured pieces over its parent and lets them fall a single time when it mounts.
 * One shared value runs from 0 to 1, and each piece works out its own place, turn and opacity from
 * it, so a single timer drives them all.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

/** In milliseconds. */
const DURATION = 2500;
const COLORS = ['#1B85D6', '#FFD048', '#59A05E', '#E03C20', '#9B0FA8'];

/** Each with its own way down: the numbers run from 0 to 1 and are spread as evenly as they can be. */
const PIECES = Array.from({ length: 50 }, (_, index) => ({
  color: COLORS[index % COLORS.length],
  start: (index * 0.618) % 1,
  drift: ((index * 0.414) % 1) - 0.5,
  depth: 0.5 + ((index * 0.732) % 1) / 2,
  turns: 1 + ((index * 0.236) % 1) * 3,
}));

/**
 * The layer lets touches through to what lies below, and clips pieces that drift past its edges.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', width: 8, height: 14, borderRadius: 2 },
});

/** Falls once over what lies below. */
export function Confetti() {
  const fall = useSharedValue(0);
  // `fall` keeps its identity between renders, so the effect does not start again; another fall
  // needs a new mount.
  useEffect(() => {
    fall.set(withTiming(1, { duration: DURATION, easing: Easing.out(Easing.quad) }));
  }, [fall]);
  return (
    <View aria-hidden style={styles.layer}>
      {PIECES.map((piece, index) => (
        <Piece key={index} {...piece} fall={fall} />
      ))}
    </View>
  );
}

interface PieceProps {
  color?: string;
  start: number;
  drift: number;
  depth: number;
  turns: number;
  fall: SharedValue<number>;
}

function Piece({ color, start, drift, depth, turns, fall }: PieceProps) {
  const { width, height } = useWindowDimensions();
  const falling = useAnimatedStyle(() => {
    const part = fall.get();
    // The second piece has start 0.618, drift -0.086 and depth 0.866: on a window of 400 by 800 it
    // ends at x = (0.618 - 0.043) * 400 = 230 and y = 0.866 * 800 - 20, about 673. The easing is
    // quick at first, so fading sets in at 0.7 of the way, after roughly 1.1 of the 2.5 seconds.
    return {
      opacity: interpolate(part, [0, 0.7, 1], [1, 1, 0]),
      transform: [
        { translateX: (start + drift * part * 0.5) * width },
        { translateY: part * depth * height - 20 },
        { rotate: `${part * turns * 360}deg` },
        { rotateX: `${part * turns * 500}deg` },
      ],
    };
  });
  return <Animated.View style={[styles.piece, { backgroundColor: color }, falling]} />;
}
