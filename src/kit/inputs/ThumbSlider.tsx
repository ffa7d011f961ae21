import { clamp } from 'es-toolkit/math/clamp';
import { useState } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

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
  track: { height: 4, borderRadius: 2 },
  filled: { position: 'absolute', height: 4, borderRadius: 2 },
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

export interface ThumbSliderProps {
  /** What a screen reader calls it. */
  label: string;
  value: number;
  minimum: number;
  maximum: number;
  /** The distance between two values; 0 if any will do. */
  step?: number;
  /** Where the moves of a screen reader lead, in ascending order; by default a tenth of the way. */
  stops?: readonly number[];
  thumbColor: string;
  trackColor: string;
  /** Of the part up to the thumb; by default as the rest. */
  filledColor?: string;
  /** Gets every value on the way. */
  onChange?: (value: number) => void;
  /** Gets the value when the member lets go of the thumb. */
  onRelease?: (value: number) => void;
}

/**
 * A slider that moves only with its thumb, so that scrolling past it changes nothing, and that comes to
 * rest at the value that its owner made of it. The systems' own do neither everywhere.
 */
export function ThumbSlider({
  label,
  value,
  minimum,
  maximum,
  step = 0,
  stops,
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
    const steps = (start + distance - minimum) / (step || 1);
    const nearest = step ? Math.round(steps) * step : steps;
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
      drag(undefined);
      setStart(undefined);
    });

  const getStop = (isUp: boolean) => {
    if (stops?.length) {
      const stop = isUp
        ? stops.find((each) => each > value)
        : stops.findLast((each) => each < value);
      return stop ?? value;
    }
    const distance = Math.max(step, range / MOVES);
    return getValueAt(isUp ? distance : -distance);
  };
  const move = ({ nativeEvent }: AccessibilityActionEvent) => {
    const next = getStop(nativeEvent.actionName === 'increment');
    onChange?.(next);
    onRelease?.(next);
  };
  return (
    <View
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      accessibilityLabel={label}
      accessibilityRole="adjustable"
      accessible
      aria-valuemax={maximum}
      aria-valuemin={minimum}
      aria-valuenow={shown}
      onAccessibilityAction={move}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.slider}
    >
      <View style={[styles.track, { backgroundColor: trackColor }]} />
      <View style={[styles.filled, { backgroundColor: filledColor, width: `${share}%` }]} />
      <GestureDetector gesture={pan} touchAction="pan-y">
        <View style={[styles.touchArea, { left: `${share}%` }]}>
          <View style={[styles.thumb, { backgroundColor: thumbColor }]} />
        </View>
      </GestureDetector>
    </View>
  );
}
