/*
 * Draws a round face with an edit icon, as a button or as a mere picture of one. One scale sizes
 * both circle and icon: 0.5 gives a circle of 32 with an icon of 16.
 */
import { View } from 'react-native';

import { PressableScale, type PressableScaleProps } from '@/kit/buttons/PressableScale';
import { IconNext } from '@/kit/icons/IconNext';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

const DIAMETER = 64;

const styles = themedStyleSheet({ face: ['bgLink', 'centered', { alignSelf: 'auto' }] });

interface CaptureFabIconProps extends Pick<
  PressableScaleProps,
  'accessibilityLabel' | 'onLongPress' | 'testID'
> {
  /** Without it the face is only shown. */
  onPress?: () => void;
  scale?: number;
}

/** The face of the button that opens the composer. */
export function CaptureFabIcon({ scale = 1, ...pressableProps }: CaptureFabIconProps) {
  const diameter = DIAMETER * scale;
  const face = (
    <View style={[styles.face, { width: diameter, height: diameter, borderRadius: diameter / 2 }]}>
      <IconNext color="PrimaryBackground" name="edit" size={32 * scale} />
    </View>
  );
  // The choice rests on onPress alone: a long press handler without it is dropped along with the
  // label and the test ID.
  return pressableProps.onPress ? (
    <PressableScale {...pressableProps}>{face}</PressableScale>
  ) : (
    face
  );
}
