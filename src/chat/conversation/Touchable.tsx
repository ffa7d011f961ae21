/*
 * Wraps a `Pressable` as a labelled button with one fixed look while pressed.
 */
import { Pressable, type PressableProps, StyleSheet } from 'react-native';

const styles = StyleSheet.create({ pressed: { opacity: 0.65 } });

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  accessibilityLabel: string;
}

/** Dims what it holds while it is pressed. */
export function Touchable(props: TouchableProps) {
  // Callers may replace the role, but the style comes last and stays.
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={({ pressed }) => pressed && styles.pressed}
    />
  );
}
