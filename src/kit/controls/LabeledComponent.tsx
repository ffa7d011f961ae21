/*
 * Puts a label above a control, with a margin around the two. The label is plain text and is not
 * tied to the control, so a control that needs a name for screen readers has to bring its own.
 */
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';

const styles = themedStyleSheet({
  wrapper: [{ marginTop: 10, marginBottom: 10 }],
  label: ['colorSecondaryText', { fontSize: 16, marginBottom: 4 }],
});

export interface LabeledComponentProps {
  label: string;
  /** The control. */
  children: ReactNode;
  /**
   * Applied after the default margins, so it wins over them.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

export function LabeledComponent({
  label,
  children,
  wrapperStyle,
  labelStyle,
}: LabeledComponentProps) {
  return (
    <View style={[styles.wrapper, wrapperStyle]}>
      <MText style={[styles.label, labelStyle]}>{label}</MText>
      {children}
    </View>
  );
}
