/*
 * Draws the shutter and turns touches into two calls. A tap ends in `onPressOut` alone; a hold
 * calls `onLongPress` first and `onPressOut` when the finger leaves. What is started or stopped is
 * up to the parent, while the look follows the store's recording state and the press.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import type { CameraStore } from './createCameraStore';
import { PulseRing } from './PulseRing';

const styles = StyleSheet.create({
  border: { borderWidth: 3, borderColor: 'white' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  photo: { backgroundColor: 'white' },
  video: { backgroundColor: '#E03C20' },
});

interface RecordButtonProps {
  store: CameraStore;
  size: number;
  isPhoto: boolean;
  /** A clip lasts as long as the button is held. */
  pulse: boolean;
  onLongPress: () => void;
  /** The finger has left the button, after a tap or a long press. */
  onPressOut: () => void;
}

/** Takes photos, and starts and ends recordings. */
export const RecordButton = observer(function RecordButton({
  store,
  size,
  isPhoto,
  pulse,
  onLongPress,
  onPressOut,
}: RecordButtonProps) {
  const [isPressed, setPressed] = useState(false);
  // A ref, as it links two touch events and changes nothing that is drawn.
  const isHeld = useRef(false);
  const isRecording = store.recording && !isPhoto;
  // While a clip is recorded the disc becomes a small rounded square. At a size of 80 the shape is
  // 75 wide and is scaled to 30, and its radius of 10 to 4. A press shrinks it for photos alone.
  const scale = isRecording ? 0.4 : isPressed && isPhoto ? 0.9 : 1;
  const shape = size - 5;
  const radius = isRecording ? 10 : shape / 2;

  const look = useSharedValue({ scale, radius });
  useEffect(() => {
    // Both values run in one animation, so corners and size change together.
    look.set(withTiming({ scale, radius }));
  }, [look, scale, radius]);
  const shaped = useAnimatedStyle(() => ({
    borderRadius: look.get().radius,
    transform: [{ scale: look.get().scale }],
  }));

  return (
    <View style={{ width: size, height: size }}>
      {pulse && <PulseRing size={size} />}
      <View style={[styles.border, { width: size, height: size, borderRadius: size / 2 }]}>
        <Pressable
          accessibilityLabel={isPhoto ? 'Take photo' : isRecording ? 'Stop recording' : 'Record'}
          accessibilityRole="button"
          onLongPress={() => {
            isHeld.current = true;
            onLongPress();
          }}
          // Also how a screen reader presses.
          onPress={onPressOut}
          onPressIn={() => setPressed(true)}
          onPressOut={() => {
            setPressed(false);
            // After a long press `Pressable` does not call `onPress`, so the end of a hold is told
            // here. After a tap `onPress` tells it, and calling it here as well would do so twice.
            // A finger that slides off before the long press triggers neither.
            if (isHeld.current) onPressOut();
            // Reset for the next touch, which may be a plain tap.
            isHeld.current = false;
          }}
          style={styles.area}
        >
          <Animated.View
            style={[{ width: shape, height: shape }, isPhoto ? styles.photo : styles.video, shaped]}
          />
        </Pressable>
      </View>
    </View>
  );
});
