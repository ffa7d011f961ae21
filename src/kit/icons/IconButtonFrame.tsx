import type { ReactNode } from 'react';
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

import { PressableScale } from '../buttons/PressableScale';
import { Row } from '../layout/Row';
import { getNumericSize } from '../layout/sizes';
import type { IconProps } from './Icon';

const styles = StyleSheet.create({
  box: { position: 'relative', alignItems: 'center', justifyContent: 'center' },
  pressable: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.75 },
});

/** The smallest target that a finger hits reliably. */
const SMALLEST_TARGET = 44;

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

/** The touch area reaches a third of the icon beyond it, and further around a small one. */
function getHitSlop(size: IconProps['size']): number {
  const points = getNumericSize(size, ICON_SIZES, ICON_SIZE_DEFAULT);
  return Math.max(points / 3, (SMALLEST_TARGET - points) / 2);
}

/** What the two icon buttons have in common: everything but the icon. */
export function IconButtonFrame({
  scale,
  fill,
  extra,
  style,
  size,
  children,
  ...pressableProps
}: IconButtonFrameProps & { disabled?: boolean; children: ReactNode }) {
  const Touchable = scale ? PressableScale : Pressable;
  const getStyle = ({ pressed }: PressableStateCallbackType) => [
    styles.pressable,
    fill && StyleSheet.absoluteFill,
    pressed && styles.pressed,
  ];
  return (
    <View style={[styles.box, style]}>
      <Touchable
        accessibilityRole="button"
        hitSlop={getHitSlop(size)}
        style={getStyle}
        {...pressableProps}
      >
        <Row align="centerBoth">
          {children}
          {extra}
        </Row>
      </Touchable>
    </View>
  );
}
