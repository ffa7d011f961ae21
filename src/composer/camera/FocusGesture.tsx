/*
 * Turns a tap into a focus point, which goes to the store and to the camera in the coordinates of
 * the view that fills the parent. The handler runs on the JS thread, where the store and the ref
 * can be used.
 */
import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import type { CameraControls, CameraDevice } from '@/platform/CameraView';

import type { CameraStore } from './createCameraStore';

interface FocusGestureProps {
  store: CameraStore;
  device: CameraDevice;
  camera: RefObject<CameraControls | null>;
  children: ReactNode;
}

/** Sharpens what the member taps. */
export function FocusGesture({ store, device, camera, children }: FocusGestureProps) {
  const tap = Gesture.Tap()
    .runOnJS(true)
    .onEnd(({ x, y }) => {
      // Without focus support the store is left alone too, so no point is set that the camera
      // would not follow.
      if (!device.supportsFocus) return;
      store.setFocus({ x, y });
      camera.current?.focus({ x, y });
    });
  return (
    <GestureDetector gesture={tap}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </GestureDetector>
  );
}
