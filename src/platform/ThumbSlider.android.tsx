/*
 * Draws a slider that takes a finger only around its thumb. While a drag lasts, `dragged` is shown
 * in place of the owner's value, and `start` keeps the value from which distances count. The pan
 * and the actions of a screen reader both go through `getValueAt`, which turns a distance, in
 * units of the value, into one that is allowed. Once the gesture is over both states are cleared,
 * and the owner's value shows again.
 */
import { clamp } from 'es-toolkit/math/clamp';
import { useState } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import type { ThumbSliderProps } from './ThumbSlider';

const HEIGHT = 40;
const THUMB = 20;
/** A finger need not hit the thumb itself. */
const TOUCH_AREA = 80;
/** Sideways, in points. Whoever moves up or down wants to scroll. */
const DRAG = 4;
const SCROLL = 10;
/** How many moves of a screen reader lead from one end to the other. */
const MOVES = 10;

const styles = StyleSheet.create({
  slider: { height: HEIGHT, justifyContent: 'center' },
  track: { height: 1 },
  filled: { position: 'absolute', height: 1 },
  touchArea: {
    position: 'absolute',
    top: (HEIGHT - TOUCH_AREA) / 2,
    width: TOUCH_AREA,
    height: TOUCH_AREA,
    marginLeft: -TOUCH_AREA / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});

/** The system's own slider also jumps to where its track is touched. */
export function ThumbSlider({
  label,
  value,
  minimum,
  maximum,
  step = 0,
  thumbColor,
  trackColor,
  filledColor = trackColor,
  onChange,
  onRelease,
}: ThumbSliderProps) {
  const [width, setWidth] = useState(0);
  const [dragged, drag] = useState<number>();
  /** Where the thumb was taken: the owner may change the value on the way. */
  const [start = value, setStart] = useState<number>();
  const shown = dragged ?? value;
  const range = maximum - minimum;
  const share = ((shown - minimum) / range) * 100;

  const getValueAt = (distance: number) => {
    // Steps count from the minimum, not from zero: with minimum 1, step 2, start 3 and distance
    // 2.5 there are 2.25 steps, rounded to 2, which gives 5. A step of 0 divides by 1 and is not
    // rounded.
    const steps = (start + distance - minimum) / (step || 1);
    const nearest = step ? Math.round(steps) * step : steps;
    // Rounding may pass the end where the range is no multiple of the step: from 0 to 10 by 4, the
    // value 10 rounds to 12.
    return clamp(minimum + nearest, minimum, maximum);
  };
  const pan = Gesture.Pan()
    .withTestId(label)
    .runOnJS(true)
    .activeOffsetX([-DRAG, DRAG])
    .failOffsetY([-SCROLL, SCROLL])
    .onStart(() => setStart(value))
    .onUpdate(({ translationX }) => {
      const next = getValueAt((translationX / width) * range);
      drag(next);
      onChange?.(next);
    })
    .onEnd(({ translationX }) => onRelease?.(getValueAt((translationX / width) * range)))
    .onFinalize(() => {
      // Also comes for a pan that failed before it became active, when there is nothing to clear.
      drag(undefined);
      setStart(undefined);
    });

  const move = ({ nativeEvent }: AccessibilityActionEvent) => {
    // At least a whole step, or rounding could undo the move: with a range of 20 and a step of 5,
    // a tenth is 2, which rounds to no step.
    const distance = Math.max(step, range / MOVES);
    const next = getValueAt(nativeEvent.actionName === 'increment' ? distance : -distance);
    onChange?.(next);
    onRelease?.(next);
  };
  return (
    <View
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      accessibilityLabel={label}
      accessibilityRole="adjustable"
      accessibilityValue={{ min: minimum, max: maximum, now: shown }}
      accessible
      onAccessibilityAction={move}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.slider}
    >
      <View style={[styles.track, { backgroundColor: trackColor }]} />
      <View style={[styles.filled, { backgroundColor: filledColor, width: `${share}%` }]} />
      <GestureDetector gesture={pan}>
        <View style={[styles.touchArea, { left: `${share}%` }]}>
          <View style={[styles.thumb, { backgroundColor: thumbColor }]} />
        </View>
      </GestureDetector>
    </View>
  );
}
