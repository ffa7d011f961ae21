/*
 * Puts an `Input` in a padded row and sends a press anywhere on that row to the field. A ref of
 * its own reaches the field, and the caller's ref gets a small handle built on it. Props that are
 * not for the row are passed on to `Input`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { Input, type InputControls, type InputProps } from './Input';

const styles = themedStyleSheet({
  row: [
    'paddingHorizontal4x',
    'paddingTop2x',
    'bgPrimaryBackgroundHighlight',
    'borderTop',
    'bcolorPrimaryBorder',
  ],
  bottomBorder: ['borderBottom'],
  input: [
    'paddingLeft0x',
    'fontXL',
    'colorPrimaryText',
    { paddingVertical: 6, paddingHorizontal: 0, marginBottom: 7, borderWidth: 0 },
  ],
  label: ['colorSecondaryText', 'fontL', 'paddingLeft0x'],
});

export interface InputContainerProps extends InputProps {
  /** For a row above another one: they share a line. */
  noBottomBorder?: boolean;
  /**
   * Goes to the row, while the inherited `style` and `labelStyle` go to the field; each comes last
   * and so overrides the defaults here.
   */
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<InputControls>;
}

/** A field in a row across the screen, which focuses it wherever it is tapped. */
export function InputContainer({
  noBottomBorder,
  containerStyle,
  labelStyle,
  style,
  ref,
  ...inputProps
}: InputContainerProps) {
  const input = useRef<InputControls>(null);
  const focus = () => input.current?.focus();
  // The caller's ref offers `focus` alone, not the whole field. It looks up `input.current` when
  // called, and does nothing while no field is mounted.
  useImperativeHandle(ref, () => ({ focus }));
  // The row is no stop for screen readers or the Tab key, so that they come to the field itself
  // and not to a wrapper first.
  return (
    <Pressable
      accessible={false}
      onPress={focus}
      style={[styles.row, !noBottomBorder && styles.bottomBorder, containerStyle]}
      tabIndex={-1}
    >
      <Input
        {...inputProps}
        ref={input}
        labelStyle={[styles.label, labelStyle]}
        style={[styles.input, style]}
      />
    </Pressable>
  );
}
