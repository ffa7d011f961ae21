import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { useIsDarkTheme } from '../layout/useIsDarkTheme';

export interface ThemedTextInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The text cursor shows the focus, without the frame that browsers add. */
const styles = StyleSheet.create({ input: { outlineWidth: 0, outlineStyle: 'solid' } });

/** The platform's text field. Its keyboard is as dark or light as the app. */
export function ThemedTextInput(props: ThemedTextInputProps) {
  return (
    <TextInput
      {...props}
      keyboardAppearance={useIsDarkTheme() ? 'dark' : 'light'}
      style={[styles.input, props.style]}
    />
  );
}
