/*
 * Draws the controls that lie over the camera picture. The switches hold no state of their own:
 * they read the camera store as observers, and a press calls one of its toggles, which redraws
 * them. Whether the lens has a use for a control is decided by whoever places it here, not by the
 * icons.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';

import { PressableScale, type PressableScaleProps } from '@/kit/buttons/PressableScale';
import { VectorIcon, type VectorIconProps } from '@/kit/icons/VectorIcon';
import { glow } from '@/kit/typography/glow';

import type { CameraStore } from './createCameraStore';

/**
 * Has to stand before the rotation in the transform list; without it the turn would look like a
 * flat squeeze.
 */
const TURN = { perspective: 850 };

const styles = StyleSheet.create({
  icon: glow('rgba(0, 0, 0, 0.5)', 4),
  letter: { position: 'absolute', left: 0, top: 0 },
});

/** A white sign that can be read on any picture. */
const CameraIcon = (props: VectorIconProps) => (
  <VectorIcon color="white" size={30} {...props} style={[styles.icon, props.style]} />
);

interface CameraButtonProps extends Omit<PressableScaleProps, 'children'> {
  accessibilityLabel: string;
  icon: VectorIconProps;
}

/**
 * `hitSlop` comes before the spread, so a caller can replace it. The label is required, because
 * the icon alone says nothing to a screen reader.
 */
export const CameraButton = ({ icon, ...buttonProps }: CameraButtonProps) => (
  <PressableScale hitSlop={10} {...buttonProps}>
    <CameraIcon {...icon} />
  </PressableScale>
);

interface IconProps {
  store: CameraStore;
}

/**
 * Shows the member's setting. It stays in the store while a lens without HDR is in use.
 */
export const HdrIcon = observer(function HdrIcon({ store }: IconProps) {
  return (
    <CameraButton
      accessibilityLabel="HDR"
      accessibilityRole="switch"
      aria-checked={store.hdr}
      icon={{ type: 'material-community', name: store.hdr ? 'hdr' : 'hdr-off' }}
      onPress={() => store.toggleHdr()}
    />
  );
});

/**
 * Has three looks for two icons: "off" has its own, while "auto" and "on" share the other and
 * differ by the small letter in the corner. The label names the mode, so it changes with every
 * press that changes the mode.
 */
export const FlashIcon = observer(function FlashIcon({ store }: IconProps) {
  const { flashMode } = store;
  return (
    <PressableScale
      accessibilityLabel={`Flash: ${flashMode}`}
      hitSlop={10}
      onPress={() => store.toggleFlash()}
    >
      <CameraIcon
        name={flashMode === 'off' ? 'flash-off-outline' : 'flash-outline'}
        type="ionicon"
      />
      {flashMode === 'auto' && (
        <CameraIcon
          name="format-text-variant"
          size={12}
          style={styles.letter}
          type="material-community"
        />
      )}
    </PressableScale>
  );
});

export const LowLightIcon = observer(function LowLightIcon({ store }: IconProps) {
  return (
    <CameraButton
      accessibilityLabel="Low light"
      accessibilityRole="switch"
      aria-checked={store.lowLightBoost}
      icon={{ type: 'ionicon', name: store.lowLightBoost ? 'moon-sharp' : 'moon-outline' }}
      onPress={() => store.toggleLowLightBoost()}
    />
  );
});

/** Turns over with the camera. */
export const CamIcon = observer(function CamIcon({ store }: IconProps) {
  // The front camera is half a turn, the back one none, so switching twice leads back to the
  // start.
  const angle = store.cameraType === 'front' ? 180 : 0;
  const turned = useSharedValue(angle);
  // On mount the value already equals the angle, and the spring has nothing to move. After a
  // switch it goes from the old angle to the new one, 50 ms later.
  useEffect(() => {
    turned.set(withDelay(50, withSpring(angle)));
  }, [turned, angle]);
  const turning = useAnimatedStyle(() => ({
    transform: [TURN, { rotateY: `${turned.get()}deg` }],
  }));
  return (
    <Pressable
      accessibilityLabel="Switch camera"
      accessibilityRole="button"
      hitSlop={10}
      onPress={() => store.toggleCamera()}
    >
      <Animated.View style={turning}>
        <CameraIcon name="camera-reverse-outline" size={35} type="ionicon" />
      </Animated.View>
    </Pressable>
  );
});

/** Takes the place of a control that the camera has no use for. */
export const NoIcon = () => <View style={{ width: 30 }} />;
