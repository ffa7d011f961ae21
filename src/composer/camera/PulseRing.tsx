/*
 * Draws a disc that grows and fades over and over behind its sibling, driven by one shared value
 * from 0 to 1.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

const GROWTH = 1.3;

const styles = StyleSheet.create({
  frame: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  circle: { backgroundColor: '#E03C20' },
});

/** Waves that spread from the record button for as long as it has to be held. */
export function PulseRing({ size }: { size: number }) {
  const progress = useSharedValue(0);
  useEffect(() => {
    const wave = withTiming(1, { duration: 1000, easing: Easing.in(Easing.ease) });
    // -1 repeats without end, each time from 0. The jump back is not seen, as the disc is fully
    // transparent at 1.
    progress.set(withRepeat(wave, -1));
  }, [progress]);
  const spreading = useAnimatedStyle(() => ({
    opacity: 1 - progress.get(),
    transform: [{ scale: interpolate(progress.get(), [0, 1], [1, GROWTH]) }],
  }));
  const frame = Math.round(size * GROWTH);
  // Centres the larger frame on the button: a size of 80 gives a frame of 104 and an edge of -12.
  const edge = (size - frame) / 2;
  return (
    <View style={[styles.frame, { width: frame, height: frame, left: edge, top: edge }]}>
      <Animated.View
        style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, spreading]}
      />
    </View>
  );
}
