import { memo, type ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { ICON_SIZE_DEFAULT, ICON_SIZES } from '@/foundation/styles/tokens';

import { getHitSlop } from '../buttons/getHitSlop';
import { PressableScale } from '../buttons/PressableScale';
import { drawsTheSame } from '../layout/drawsTheSame';
import { getNumericSize } from '../layout/sizes';
import type { IconProps } from './Icon';

const styles = StyleSheet.create({
  box: { position: 'relative', alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row' },
  pressed: { opacity: 0.75 },
});

export interface IconButtonFrameProps {
  /** What a screen reader calls the button. */
  accessibilityLabel: string;
  accessibilityState?: PressableProps['accessibilityState'];
  onPress?: PressableProps['onPress'];
  /** Shrinks while it is held. */
  scale?: boolean;
  /** Makes the whole outer box pressable. */
  fill?: boolean;
  /** Drawn after the icon, such as a count. */
  extra?: ReactNode;
  /** The style of the outer box. */
  style?: StyleProp<ViewStyle>;
  size?: IconProps['size'];
  testID?: string;
}

/** A third of the icon, and more around a small one. */
function getIconSlop(size: IconProps['size']): number {
  const points = getNumericSize(size, ICON_SIZES, ICON_SIZE_DEFAULT);
  return Math.max(points / 3, getHitSlop(points));
}

/** What the two icon buttons have in common: everything but the icon. */
export const IconButtonFrame = memo(function IconButtonFrame({
  scale,
  fill,
  extra,
  style,
  size,
  children,
  ...pressableProps
}: IconButtonFrameProps & { disabled?: boolean; children: ReactNode }) {
  const getStyle = ({ pressed }: PressableStateCallbackType) => [
    styles.box,
    fill && style,
    styles.row,
    pressed && styles.pressed,
  ];
  const touchableProps: PressableProps = {
    accessibilityRole: 'button',
    hitSlop: getIconSlop(size),
    style: getStyle,
    ...pressableProps,
  };
  const touchable = scale ? (
    <PressableScale lazy {...touchableProps}>
      {children}
      {extra}
    </PressableScale>
  ) : (
    <Pressable {...touchableProps}>
      {children}
      {extra}
    </Pressable>
  );
  return fill ? touchable : <View style={[styles.box, style]}>{touchable}</View>;
}, drawsTheSame);
