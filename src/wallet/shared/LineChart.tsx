/*
 * Draws a line chart with one chosen point, whose value stands in a box near it. layOutChart turns
 * points and width into dots, and the chosen index picks the one that places the dot and the box
 * and gives the text to read out. Drag, tap and accessibility actions all end in that one piece of
 * state. With fewer than two finite values a message takes the place of the chart.
 */
import { clamp } from 'es-toolkit/math/clamp';
import { useMemo, useState } from 'react';
import { type AccessibilityActionEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { number } from '@/foundation/text/number';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, B2 } from '@/kit/typography/texts';
import { ChartDrawing } from './ChartDrawing';
import { type ChartPoint, layOutChart } from './layOutChart';

/** Sideways, in points. Whoever moves up or down wants to scroll. */
const DRAG = 4;
const SCROLL = 10;

/** For the box of a high value. */
const ABOVE = 30;

const DOT = 8;
/**
 * The distance is from the lower edge of the box to the middle of the dot. A dot at y 10 would put
 * the box at -35, but it stops at -30, which is the margin kept free above the chart.
 */
const BOX = { width: 65, height: 30, distance: 15 };
/** Of the box, from both edges. */
const MARGIN = 8;
/** The most that a digit takes. */
const DIGIT = 9;

const styles = themedStyleSheet({
  chart: [{ marginTop: ABOVE, marginBottom: 20 }],
  dot: ['bgPrimaryText', { position: 'absolute', width: DOT, height: DOT, borderRadius: DOT / 2 }],
  box: [
    'bgTertiaryBackground',
    {
      position: 'absolute',
      height: BOX.height,
      borderRadius: 2,
      alignItems: 'center',
      justifyContent: 'center',
    },
  ],
});

export interface LineChartProps {
  /** What a screen reader calls it. */
  name: string;
  points: readonly ChartPoint[];
  width: number;
  style?: StyleProp<ViewStyle>;
}

/** How a figure went on. A finger, or a screen reader, leads from point to point and tells their values. */
export function LineChart({ name, points, width, style }: LineChartProps) {
  // An index into the dots, not into the points passed in: those without a finite value have no
  // dot.
  const [chosen, choose] = useState<number>();
  const chart = useMemo(() => layOutChart(points, width), [points, width]);
  const last = chart.dots.length - 1;
  if (last < 1) {
    return (
      <B1 align="center" color="secondary" vertical="XXL">
        {serviceLocator.i18n.t('discovery.nothingToShow')}
      </B1>
    );
  }

  // Until something is chosen the last point shows, also after points are added. A choice beyond
  // the end of a list that has become shorter falls back to the last.
  const place = Math.min(chosen ?? last, last);
  const { x, y, label, value } = chart.dots[place]!;
  const text = String(number(value, 0, 2));
  // The eight characters of 1,234.57 need 72; up to seven fit into the usual 65.
  const boxWidth = Math.max(BOX.width, text.length * DIGIT);

  const chooseAt = (position: number) => choose(chart.findNearest(position));
  // The handlers set React state, so both gestures run them on the JS thread.
  const drag = Gesture.Pan()
    .withTestId(name)
    .runOnJS(true)
    .activeOffsetX([-DRAG, DRAG])
    .failOffsetY([-SCROLL, SCROLL])
    .onUpdate((event) => chooseAt(event.x));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .onEnd((event) => chooseAt(event.x));
  // Counts from the point on display, so with nothing chosen yet the first step back from index 2
  // leads to 1. At either end the index stays.
  const move = ({ nativeEvent }: AccessibilityActionEvent) =>
    choose(clamp(place + (nativeEvent.actionName === 'increment' ? 1 : -1), 0, last));

  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)} touchAction="pan-y">
      <View
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        accessibilityLabel={name}
        accessibilityRole="adjustable"
        accessible
        aria-valuemax={last}
        aria-valuemin={0}
        aria-valuenow={place}
        aria-valuetext={`${label}: ${text}`}
        onAccessibilityAction={move}
        style={[styles.chart, { width, height: chart.height }, style]}
      >
        <ChartDrawing chart={chart} width={width} />
        <View style={[styles.dot, { left: x - DOT / 2, top: y - DOT / 2 }]} />
        <View
          style={[
            styles.box,
            {
              width: boxWidth,
              left: clamp(x - boxWidth / 2, MARGIN, width - boxWidth - MARGIN),
              top: Math.max(-ABOVE, y - BOX.distance - BOX.height),
            },
          ]}
        >
          <B2>{text}</B2>
        </View>
      </View>
    </GestureDetector>
  );
}
