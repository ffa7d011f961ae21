/*
 * Formats a phone number while it is typed and reports it in international form. Typing and
 * choosing a country both go through `format`, which settles the country and calls `onChangeText`;
 * its callers then decide what the field shows. The text and the country live here, so a parent
 * hears of the number but cannot set it.
 */
import { AsYouType, type CountryCode, getCountryCallingCode } from 'libphonenumber-js/max';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { MPressable } from '../buttons/MPressable';
import { Icon } from '../icons/Icon';
import type { InputControls } from '../inputs/Input';
import { ThemedTextInput, type ThemedTextInputProps } from '../inputs/ThemedTextInput';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { CountryPicker, type CountryPickerControls } from './CountryPicker';
import { getFlag } from './getFlag';

const { row, flag } = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  flag: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
});

const styles = themedStyleSheet({
  text: ['colorPrimaryText', 'fontXL'],
  input: ['colorPrimaryText', 'fontXL', 'flexContainer', { paddingVertical: 8, paddingLeft: 8 }],
});

export interface PhoneInputProps extends Pick<
  ThemedTextInputProps,
  'accessibilityLabel' | 'autoFocus' | 'onSubmitEditing' | 'testID'
> {
  /** Takes the number as "+12015550123", whatever way it was typed. */
  onChangeText: (phone: string) => void;
  /** The codes of those in the list; all by default. */
  countries?: readonly string[];
  ref?: Ref<InputControls>;
}

/** A field for a phone number with the flag of its country, which opens the list of countries. */
export function PhoneInput({ onChangeText, countries, ref, ...inputProps }: PhoneInputProps) {
  // National digits are read as a number of this country, until a typed "+" code or the picker
  // changes it.
  const [country, setCountry] = useState<CountryCode>('US');
  const [text, setText] = useState('');
  const input = useRef<TextInput>(null);
  // A parent gets `focus` alone, not the text input itself.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));
  const picker = useRef<CountryPickerControls>(null);
  // The text then holds its own calling code, so the one beside the flag is hidden.
  const isInternational = text.startsWith('+');
  const color = serviceLocator.styles.getColor('Link');

  const format = (typed: string, from: CountryCode) => {
    // A formatter adds each input to what it already has. The whole text comes in every time, so
    // each call needs a new one.
    const formatter = new AsYouType(from);
    const formatted = formatter.input(typed);
    // No country is known yet after a bare "+", for instance; the previous one then stays.
    setCountry(formatter.getCountry() ?? from);
    // Without digits there is no number, and the parent gets an empty string.
    onChangeText(formatter.getNumberValue() ?? '');
    return formatted;
  };
  const type = (typed: string) => {
    // Runs for deletions too, so that the parent and the flag keep up. From "(201) 555-0123" to
    // "(201" the text gets shorter and is shown as typed; text of equal length is also left alone.
    const formatted = format(typed, country);
    // Brackets that were just deleted must not come back.
    setText(typed.length > text.length ? formatted : typed);
  };
  // A "+" number carries the code of its old country, so the field is emptied and "" reported.
  // National digits stay and are formatted anew for the chosen country.
  const choose = (chosen: CountryCode) => setText(format(isInternational ? '' : text, chosen));

  return (
    <View style={row}>
      <MPressable
        accessibilityLabel={serviceLocator.i18n.t('wallet.bank.country')}
        hitSlop={10}
        onPress={() => picker.current?.show(country)}
        style={flag}
      >
        <MText style={styles.text}>{getFlag(country)}</MText>
        <Icon name="chevron-down" size="tiny" />
        {!isInternational && (
          <MText style={styles.text}>{`+${getCountryCallingCode(country)}`}</MText>
        )}
      </MPressable>
      <ThemedTextInput
        {...inputProps}
        ref={input}
        autoComplete="tel"
        cursorColor={color}
        keyboardType="phone-pad"
        onChangeText={type}
        placeholder=" "
        // Without it the keypad of an iPhone has nothing to close it.
        returnKeyType="done"
        selectionColor={color}
        style={styles.input}
        value={text}
      />
      <CountryPicker ref={picker} countries={countries} onSelect={choose} />
    </View>
  );
}
