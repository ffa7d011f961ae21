import type { Ref } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';

import { useIsDarkTheme } from '../layout/useIsDarkTheme';

export interface ThemedTextInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

const styles = StyleSheet.create({
  input: {
    fontFamily: FONT_FAMILY.regular,
    // The text cursor shows the focus, without the frame that browsers add.
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});

/** On a phone a field with several lines grows with its text; a browser has to be told. */
const growing = Platform.OS === 'web' ? ({ fieldSizing: 'content' } as TextStyle) : undefined;

/** A browser cannot give the focus to a field in a sheet that is still opening: the sheet does it then. */
const wantsFocus =
  Platform.OS === 'web' ? ({ dataSet: { wantsfocus: '' } } as TextInputProps) : undefined;

/** Where the next entry follows, the field keeps the focus; a browser knows only the older word for it. */
const keepsFocus = Platform.OS === 'web' ? { blurOnSubmit: false } : undefined;

/** The platform's text field. Its keyboard is as dark or light as the app. */
export function ThemedTextInput(props: ThemedTextInputProps) {
  return (
    <TextInput
      {...props}
      {...(props.autoFocus && wantsFocus)}
      {...(props.submitBehavior === 'submit' && keepsFocus)}
      keyboardAppearance={useIsDarkTheme() ? 'dark' : 'light'}
      // Above the keypads of an iPhone, which have no such key. By itself it would be English.
      inputAccessoryViewButtonLabel={serviceLocator.i18n.t('done')}
      style={[styles.input, props.multiline && growing, props.style]}
    />
  );
}
