import { type Ref, useState } from 'react';
import { Platform, Pressable, type PressableProps, View } from 'react-native';
import { Keyframe } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Glyph } from '../icons/Glyph';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { useExiting } from '../layout/useExiting';
import type { InputControls } from './Input';
import { InputContainer, type InputContainerProps } from './InputContainer';
import { PasswordChecklist } from './PasswordChecklist';
import { Tooltip } from './Tooltip';

const HIDDEN = { opacity: 0, transform: [{ scale: 0.8 }] };
const SHOWN = { opacity: 1, transform: [{ scale: 1 }] };
const entering = new Keyframe({ from: HIDDEN, to: SHOWN }).duration(150);
/** Stays a moment, so that the last mark is seen. */
const createExit = () => new Keyframe({ from: SHOWN, to: HIDDEN }).duration(200).delay(700);

const styles = themedStyleSheet({
  bubble: ['paddingLeft2x'],
  rule: ['colorPrimaryText'],
  /** Ends before the eye. */
  input: [{ paddingRight: 32 }],
  /** On the line of the field, however much room the label takes. */
  eye: [{ position: 'absolute', right: 12, bottom: 24 }],
});

/** On a phone the eye leaves the focus in the field; a browser has to be told. */
const keepsFocus =
  Platform.OS === 'web'
    ? ({ onMouseDown: (event: Event) => event.preventDefault() } as PressableProps)
    : undefined;

export interface PasswordInputProps extends Omit<InputContainerProps, 'value'> {
  value?: string;
  /** Shows the rules for a new password above the field, and which of them are kept. */
  showValidator?: boolean;
  /** The colour value of the bubble with the rules. */
  tooltipBackground?: string;
  ref?: Ref<InputControls>;
}

/** A field for a password, with an eye to show it. */
export function PasswordInput({
  showValidator = false,
  tooltipBackground,
  ...inputProps
}: PasswordInputProps) {
  const { i18n, styles: theme } = serviceLocator;
  const [isShown, setShown] = useState(false);
  const exiting = useExiting(createExit);
  return (
    <View>
      {showValidator && (
        <Tooltip
          backgroundColor={tooltipBackground ?? theme.getColor('TertiaryBackground')}
          bottom={12}
          containerStyle={styles.bubble}
          entering={entering}
          exiting={exiting}
        >
          <PasswordChecklist password={inputProps.value ?? ''} textStyle={styles.rule} />
        </Tooltip>
      )}
      <InputContainer
        placeholder={i18n.t('auth.password')}
        {...inputProps}
        autoCorrect={false}
        multiline={false}
        secureTextEntry={!isShown}
        style={[styles.input, inputProps.style]}
      />
      <Pressable
        {...keepsFocus}
        accessibilityLabel={i18n.t('auth.password')}
        accessibilityRole="switch"
        aria-checked={isShown}
        hitSlop={10}
        onPress={() => setShown(!isShown)}
        style={styles.eye}
      >
        <Glyph
          color={theme.getColor('SecondaryText')}
          name={isShown ? 'eye' : 'eye_off'}
          size={25}
        />
      </Pressable>
    </View>
  );
}
