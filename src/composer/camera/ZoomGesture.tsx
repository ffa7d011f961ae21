/*
 * Turns a two-finger pinch over its children into a new value of the shared zoom. The value at the
 * start of the pinch is the base, and pinchZoom works out each update from it and the current
 * scale. isZooming is raised by the updates and lowered when the gesture ends.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

import { pinchZoom, type ZoomRange } from './zoom';

interface ZoomGestureProps extends ZoomRange {
  zoom: SharedValue<number>;
  /** True while the fingers are down. */
  isZooming: SharedValue<boolean>;
  enabled: boolean;
  children: ReactNode;
}

/** Brings what the camera sees nearer with two fingers. */
export function ZoomGesture({
  zoom,
  isZooming,
  enabled,
  minZoom,
  maxZoom,
  children,
}: ZoomGestureProps) {
  const start = useSharedValue(0);
  const pinch = Gesture.Pinch()
    .enabled(enabled)
    .onStart(() => {
      // The scale counts from the start of the pinch, so multiplying steps onto the live zoom
      // would compound them.
      start.set(zoom.get());
    })
    .onUpdate(({ scale }) => {
      isZooming.set(true);
      zoom.set(pinchZoom(scale, start.get(), { minZoom, maxZoom }));
    })
    .onFinalize(() => {
      isZooming.set(false);
    });
  return (
    <GestureDetector gesture={pinch}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </GestureDetector>
  );
}
