/*
 * Draws a pressable pill with a white title on the supervelm gradient and passes the other props
 * on to Pressable.
 */
import { LinearGradient } from 'expo-linear-gradient';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

import { B2 } from '@/kit/typography/texts';
import { SUPERVELM_GRADIENT } from '@/posts/footer/SupervelmLabel';

/**
 * Without the hidden overflow the gradient would show square corners. At the least height of 36, a
 * radius of 18 would already round the ends fully.
 */
const styles = StyleSheet.create({
  button: { borderRadius: 100, overflow: 'hidden' },
  pressed: { opacity: 0.7 },
  fill: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 16 },
});

/**
 * The title takes the place of children, and style loses its function form, which the button needs
 * for its pressed look.
 */
export interface GradientButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  title: string;
  style?: StyleProp<ViewStyle>;
}

/** Leads to paid replies. */
export function GradientButton({ title, style, ...pressableProps }: GradientButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressableProps}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
    >
      <LinearGradient {...SUPERVELM_GRADIENT} style={styles.fill}>
        <B2 align="center" color="white" font="medium">
          {title}
        </B2>
      </LinearGradient>
    </Pressable>
  );
}
