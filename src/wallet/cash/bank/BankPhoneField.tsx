/*
 * Sets a phone input in a labelled row that matches the form around it. The row is there for touch
 * alone: a press anywhere on it moves the focus to the input through a ref, and what is typed goes
 * to the store.
 */
import { useRef } from 'react';
import { Pressable } from 'react-native';

import type { InputControls } from '@/kit/inputs/Input';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { PhoneInput } from '@/kit/phone/PhoneInput';
import { MText } from '@/kit/typography/MText';
import type { BankFormProps } from './getFriendlyFormKeys';
import { allowedCountries } from './countries';

const styles = themedStyleSheet({
  row: [
    'paddingHorizontal4x',
    'paddingVertical2x',
    'bgPrimaryBackgroundHighlight',
    'borderTop',
    'bcolorPrimaryBorder',
  ],
  label: ['colorSecondaryText', 'fontL', 'textLeft'],
});

export function BankPhoneField({ localStore, friendlyFormKeys }: BankFormProps) {
  const input = useRef<InputControls>(null);
  const label = friendlyFormKeys.phoneNumber;
  // The row is neither an accessibility element nor a tab stop. As one, it could hide the input
  // inside it from a screen reader; the input therefore carries the label itself.
  return (
    <Pressable
      accessible={false}
      onPress={() => input.current?.focus()}
      style={styles.row}
      tabIndex={-1}
    >
      <MText style={styles.label}>{label}</MText>
      <PhoneInput
        ref={input}
        accessibilityLabel={label}
        countries={allowedCountries.allowedCountriesBankAccount}
        onChangeText={localStore.setPhoneNumber}
      />
    </Pressable>
  );
}
