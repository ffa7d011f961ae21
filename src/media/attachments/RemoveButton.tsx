import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Glyph } from '@/kit/icons/Glyph';

const CROSSES = { close: 0xf24a, 'close-circle-sharp': 0xf24d };

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(60, 60, 60, 0.9)',
  },
});

export interface RemoveButtonProps {
  onPress: () => void;
  icon?: keyof typeof CROSSES;
  /** In points. */
  iconSize: number;
  /** Of the circle, in points. */
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** Takes away what it lies on, whatever colours that has. */
export function RemoveButton({
  onPress,
  icon = 'close',
  iconSize,
  size,
  style,
}: RemoveButtonProps) {
  return (
    <Pressable
      accessibilityLabel={serviceLocator.i18n.t('delete')}
      accessibilityRole="button"
      hitSlop={10}
      onPress={onPress}
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}
    >
      <Glyph code={CROSSES[icon]} color="white" font="ionicon" size={iconSize} />
    </Pressable>
  );
}
