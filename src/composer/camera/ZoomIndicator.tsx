/*
 * Shows the zoom as a text and as a marker on a bar, visible while isZooming is true. Position and
 * opacity are worked out from the shared values in animated styles, without a React render. Only
 * the text is React state, and a reaction sends it over when it changes.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  clamp,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { glow } from '@/kit/typography/glow';
import { MText } from '@/kit/typography/MText';

import type { ZoomRange } from './zoom';

/** In milliseconds. */
const FADE_DELAY = 200;

const styles = themedStyleSheet({
  indicator: [{ position: 'absolute', alignItems: 'center', pointerEvents: 'none' }],
  bar: [
    {
      width: 152,
      height: 15,
      borderRadius: 3,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: 'white',
      backgroundColor: '#00000045',
    },
  ],
  marker: [{ width: 2, height: 15, borderRadius: 3, backgroundColor: 'white' }],
  text: ['fontXXL', { ...glow('rgba(0, 0, 0, 0.3)', 3), color: 'white', textAlign: 'center' }],
});

interface ZoomIndicatorProps extends ZoomRange {
  zoom: SharedValue<number>;
  isZooming: SharedValue<boolean>;
  style: StyleProp<ViewStyle>;
}

/** Tells how near the picture is, while the member changes it. */
export function ZoomIndicator({ zoom, isZooming, minZoom, maxZoom, style }: ZoomIndicatorProps) {
  const [text, setText] = useState('1.0x');
  useAnimatedReaction(
    () => `${clamp(zoom.get(), minZoom, maxZoom).toFixed(1)}x`,
    (shown, before) => {
      // Rounding to one decimal drops most updates: 2.01 and 2.04 both give 2.0x, so no render
      // follows. The reaction runs on the UI thread, and setText has to be called on the React
      // Native one.
      if (shown !== before) scheduleOnRN(setText, shown);
    },
  );
  // The delay holds both ways: the indicator also stays for 200 ms after the fingers have gone
  // before it fades.
  const fade = useAnimatedStyle(() => ({
    opacity: withDelay(FADE_DELAY, withTiming(isZooming.get() ? 1 : 0)),
  }));
  const place = useAnimatedStyle(() => {
    const shown = clamp(zoom.get(), minZoom, maxZoom);
    const isFixed = minZoom === maxZoom;
    // The marker travels 150, the bar's width of 152 less its own 2. In a range of 1 to 5, a zoom
    // of 3 puts it at 75. With equal ends there is no span to interpolate over, so it rests at 0.
    return {
      transform: [{ translateX: isFixed ? 0 : interpolate(shown, [minZoom, maxZoom], [0, 150]) }],
    };
  });
  return (
    <Animated.View style={[styles.indicator, style, fade]}>
      <Animated.View style={styles.bar}>
        <Animated.View style={[styles.marker, place]} />
      </Animated.View>
      <MText style={styles.text}>{text}</MText>
    </Animated.View>
  );
}
