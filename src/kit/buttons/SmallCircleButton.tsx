/*
 * Draws a vector icon in the middle of a filled circle and hands presses, the label for screen
 * readers and the test ID to `PressableScale`. One number, `size`, sets the icon, the diameter and
 * the radius together. The default colours are read from the theme at each render.
 */
import {
  type Insets,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { type VectorGlyph, VectorIcon, type VectorIconProps } from '../icons/VectorIcon';
import { PressableScale, type PressableScaleProps } from './PressableScale';

/**
 * Added around the pressable, which already holds the circle's margin of 4: at the default size it
 * is 36 + 8 = 44 points high, and 64 with the slop.
 */
const HIT_SLOP: Insets = { top: 10, bottom: 10, left: 15, right: 15 };

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', margin: 4 },
  raised: Platform.select({
    default: { boxShadow: '0 1px 2px rgba(0, 0, 0, 0.35)' },
    android: { elevation: 4 },
  }),
});

/**
 * Without `type` the name must be a material-community one, which matches the default below.
 */
export type SmallCircleButtonProps = (
  VectorGlyph | { type?: undefined; name: VectorGlyph<'material-community'>['name'] }
) &
  Pick<PressableScaleProps, 'onPress' | 'disabled' | 'testID'> & {
    accessibilityLabel: string;
    /** The colour value of the circle. */
    color?: string;
    /** The colour value of the icon. */
    reverseColor?: string;
    /** The circle is twice as wide, in points. */
    size?: number;
    /** Casts a shadow, as over a picture. */
    raised?: boolean;
    style?: StyleProp<ViewStyle>;
    iconStyle?: VectorIconProps['style'];
  };

/** An icon on a small filled circle. */
export function SmallCircleButton({
  name,
  type = 'material-community',
  color = serviceLocator.styles.getColor('PrimaryBackground'),
  reverseColor = serviceLocator.styles.getColor('PrimaryText'),
  disabled,
  size = 18,
  raised = true,
  style,
  iconStyle,
  ...pressableProps
}: SmallCircleButtonProps) {
  // The radius is `size`, half of this, which keeps the shape round: 18 gives 36 across.
  const diameter = 2 * size;
  return (
    <PressableScale disabled={disabled} hitSlop={HIT_SLOP} {...pressableProps}>
      <View
        style={[
          styles.circle,
          { width: diameter, height: diameter, borderRadius: size, backgroundColor: color },
          raised && styles.raised,
          style,
        ]}
      >
        <VectorIcon
          {...({ type, name } as VectorGlyph)}
          color={disabled ? serviceLocator.styles.getColor('TertiaryText') : reverseColor}
          size={size}
          style={iconStyle}
        />
      </View>
    </PressableScale>
  );
}
