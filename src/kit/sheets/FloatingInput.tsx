/*
 * Shows a text field in a layer over the window when its owner calls `show` through the ref, and
 * draws nothing until then. Whether it is open is the component's own state, while the text and
 * its submission belong to the caller through the input props and `children`. Leaving by the
 * backdrop, the back button or Escape hides the field and then reports `onCancel`; `hide` reports
 * nothing.
 */
import { memo, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Dimensions, Keyboard, Pressable, type TextInput, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { DoubleTapShield } from '../buttons/DoubleTapShield';
import { ThemedTextInput, type ThemedTextInputProps } from '../inputs/ThemedTextInput';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { DotSpinner } from '../status/DotSpinner';
import { H3 } from '../typography/texts';
import { Overlay } from './Overlay';

/**
 * The field's greatest height is worked out once, when the module loads: a window 800 high gives
 * 320, and a later rotation does not change it.
 */
const styles = themedStyleSheet({
  layer: ['flexContainer'],
  backdrop: ['flexContainer', { backgroundColor: 'rgba(0, 0, 0, 0.5)' }],
  panel: [
    'bgSecondaryBackground',
    {
      width: '100%',
      borderTopLeftRadius: 15,
      borderTopRightRadius: 15,
      paddingTop: 12,
      paddingBottom: 70,
      shadowColor: 'black',
      shadowOffset: { width: 0, height: -4 },
      shadowOpacity: 0.1,
      shadowRadius: 3,
      elevation: 16,
    },
  ],
  title: [{ paddingHorizontal: 16, marginBottom: 12 }],
  row: [{ flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: 16 }],
  field: ['flexContainer'],
  input: [
    'colorPrimaryText',
    'bcolorPrimaryBorder',
    {
      fontSize: 16,
      lineHeight: 18,
      width: '100%',
      borderWidth: 1,
      borderRadius: 3,
      paddingHorizontal: 8,
      minHeight: 35,
      maxHeight: Dimensions.get('window').height * 0.4,
    },
  ],
  spinner: ['centered'],
});

export interface FloatingInputControls {
  show(): void;
  /**
   * For use after submitting: it does not call `onCancel`.
   */
  hide(): void;
}

/**
 * `ref` and `style` are left out because the field's own are set here; the other input props go
 * through to it.
 */
export interface FloatingInputProps extends Omit<ThemedTextInputProps, 'ref' | 'style'> {
  /**
   * Also the accessibility label of the layer and, unless the input props bring their own, of the
   * field.
   */
  title?: string;
  /** What submits the text. It is up to the caller to hide the input then. */
  children?: ReactNode;
  /** Puts the submit control under the field instead of beside it. */
  submitNewRow?: boolean;
  /** Shows a spinner in place of the submit control. */
  progress?: boolean;
  /** The member left without submitting. */
  onCancel?: () => void;
  /** Hides the keyboard of the screen below first. */
  hideKeyboard?: boolean;
  ref?: Ref<FloatingInputControls>;
}

/** One text field above everything, at the bottom of the window. */
export const FloatingInput = memo(function FloatingInput({
  title,
  children,
  submitNewRow,
  progress,
  onCancel,
  hideKeyboard,
  ref,
  ...inputProps
}: FloatingInputProps) {
  // Lives here and not in `Overlay`, so the field comes back when a screen that was covered gets
  // the focus again.
  const [isVisible, setVisible] = useState(false);
  const input = useRef<TextInput>(null);
  const hide = () => setVisible(false);
  // Hides first, so the field is on its way out whatever the caller does in `onCancel`.
  const cancel = () => {
    hide();
    onCancel?.();
  };
  // Without a dependency list the handle is made anew at each render, so `show` sees the current
  // `hideKeyboard`.
  useImperativeHandle(ref, () => ({
    show: () => {
      // Has to come before the field is shown: later it could close the field's own keyboard.
      if (hideKeyboard) Keyboard.dismiss();
      setVisible(true);
    },
    hide,
  }));
  // Stays below the hooks, which must run in the same order at each render. Hiding unmounts the
  // field, so text that the caller does not hold is lost.
  if (!isVisible) return null;

  const { i18n, styles: theme } = serviceLocator;
  // With `progress` the spinner takes the place of `children`, so the control cannot be pressed a
  // second time meanwhile.
  const submit = progress ? (
    <View style={styles.spinner}>
      <DotSpinner color={theme.getColor('PrimaryText')} />
    </View>
  ) : (
    children
  );
  return (
    // Android opens no keyboard for a field that takes the focus before its window is there.
    <Overlay accessibilityLabel={title} onClose={cancel} onShow={() => input.current?.focus()}>
      <KeyboardAvoidingView behavior="padding" style={styles.layer}>
        <Pressable
          accessibilityLabel={i18n.t('cancel')}
          accessibilityRole="button"
          onPress={cancel}
          style={styles.backdrop}
        />
        <DoubleTapShield />
        <View style={styles.panel}>
          {!!title && (
            <H3 accessibilityRole="header" align="center" font="medium" style={styles.title}>
              {title}
            </H3>
          )}
          <View style={styles.row}>
            <View style={styles.field}>
              <ThemedTextInput
                accessibilityLabel={title}
                autoFocus
                placeholderTextColor={theme.getColor('TertiaryText')}
                underlineColorAndroid="transparent"
                {...inputProps}
                ref={input}
                style={styles.input}
              />
            </View>
            {!submitNewRow && submit}
          </View>
          {submitNewRow && submit}
        </View>
      </KeyboardAvoidingView>
    </Overlay>
  );
});
