/*
 * Renders a round, half-transparent dark button with a white glyph, labelled for screen readers
 * with the translated word for deleting. It holds no state and removes nothing itself: onPress
 * decides what happens.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Glyph } from '@/kit/icons/Glyph';

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(60, 60, 60, 0.9)',
  },
});

export interface RemoveButtonProps {
  onPress: () => void;
  icon?: 'cross' | 'cross-disc';
  /** In points. */
  iconSize: number;
  /** Of the circle, in points. */
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** Takes away what it lies on, whatever colours that has. */
export function RemoveButton({
  onPress,
  icon = 'cross',
  iconSize,
  size,
  style,
}: RemoveButtonProps) {
  // The caller's style comes last and so wins over the circle's own. hitSlop adds 10 points on
  // every side, so a circle of 32 answers to touches across 52.
  return (
    <Pressable
      accessibilityLabel={serviceLocator.i18n.t('delete')}
      accessibilityRole="button"
      hitSlop={10}
      onPress={onPress}
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}
    >
      <Glyph color="white" name={icon} size={iconSize} />
    </Pressable>
  );
}
