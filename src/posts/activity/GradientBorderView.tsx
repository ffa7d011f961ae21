import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

const styles = StyleSheet.create({
  outer: { overflow: 'hidden' },
  inner: { flexGrow: 1, overflow: 'hidden' },
});

export interface GradientBorderViewProps
  extends ViewProps, Pick<LinearGradientProps, 'colors' | 'start' | 'end'> {
  borderWidth: number;
  borderRadius?: number;
  /** Of the view inside the border. It has to have a background, or the gradient shows through. */
  innerStyle?: StyleProp<ViewStyle>;
}

/** A frame whose border runs from one colour to another. */
export function GradientBorderView({
  colors,
  start,
  end,
  borderWidth,
  borderRadius = 0,
  style,
  innerStyle,
  ...viewProps
}: GradientBorderViewProps) {
  const inner = { margin: borderWidth, borderRadius: Math.max(0, borderRadius - borderWidth) };
  return (
    <View style={[styles.outer, style, { borderRadius }]}>
      <LinearGradient colors={colors} end={end} start={start} style={StyleSheet.absoluteFill} />
      <View {...viewProps} style={[styles.inner, innerStyle, inner]} />
    </View>
  );
}
