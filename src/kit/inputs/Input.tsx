import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, type TextInput, type TextStyle, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { ErrorBoundary } from '../errors/ErrorBoundary';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { LiveText } from '../typography/LiveText';
import { MText } from '../typography/MText';
import { DatePickerInput, type DatePickerInputProps } from './DatePickerInput';
import { InfoPopup } from './InfoPopup';
import { ThemedTextInput, type ThemedTextInputProps } from './ThemedTextInput';
import { getUtcDay } from './utcDays';

/** A screen that slides in should be there before its keyboard, in milliseconds. */
const AUTOFOCUS_DELAY = 300;

/** In many countries these have a comma, and no decimal point, or the digits of the member's language. */
const KEYPADS: unknown[] = ['decimal-pad', 'numeric', 'number-pad'];

const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९๐๑๒๓๔๕๖๗๘๙';
const toPlainNumber = (text: string) =>
  text
    .replace(/[,٫]/, '.')
    .replace(/[٠-٩۰-۹०-९๐-๙]/g, (digit) => String(DIGITS.indexOf(digit) % 10));

/** How often a member or a timer has put the focus into a field. */
let focusCount = 0;

const styles = themedStyleSheet({
  field: [{ paddingTop: 5, paddingBottom: 10 }],
  label: [
    'colorSecondaryText',
    { fontSize: 16, fontWeight: '400', fontFamily: 'Roboto_400Regular', marginBottom: 0 },
  ],
  hint: ['flexContainer', 'fontL', 'colorSecondaryText', 'textRight', { lineHeight: 18 }],
  errorBox: [{ flexGrow: 1, flexShrink: 1, alignItems: 'flex-end', paddingLeft: 8 }],
  error: ['colorAlert', 'fontL', 'textRight'],
  optional: ['colorSecondaryText', { fontSize: 14, fontFamily: 'Roboto_400Regular_Italic' }],
  input: ['input'],
  row: ['rowStretch'],
});

export interface InputControls {
  focus(): void;
}

export interface InputProps
  extends
    Omit<ThemedTextInputProps, 'value' | 'ref'>,
    Pick<DatePickerInputProps, 'minimumDate' | 'maximumDate'> {
  /** The label above the field. */
  placeholder?: string;
  /** The grey text in the empty field. */
  placeholderText?: string;
  /** A field for a day takes a date too. */
  value?: string | Date;
  onChangeText?: (text: string) => void;
  inputType?: 'textInput' | 'dateInput' | 'number';
  /** How a day is handed on: "ISOString" is "YYYY-MM-DD". By default as the device writes dates. */
  dateFormat?: 'ISOString';
  /** Beside the label while there is no error. */
  hint?: string;
  /** An explanation, behind an icon beside the label. */
  info?: string;
  error?: string;
  optional?: boolean;
  /** Focuses the field once its screen has slid in. */
  autofocus?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  ref?: Ref<InputControls>;
}

/** A field with its label, hint and error. The value is the caller's. */
export const Input = (props: InputProps) => (
  <ErrorBoundary>
    <Field {...props} />
  </ErrorBoundary>
);

function Field({
  placeholder,
  placeholderText,
  value,
  onChangeText,
  inputType,
  dateFormat,
  minimumDate,
  maximumDate,
  hint,
  info,
  error,
  optional,
  autofocus,
  labelStyle,
  style,
  onFocus,
  keyboardType,
  ref,
  ...inputProps
}: InputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));

  useEffect(() => {
    if (!autofocus) return;
    const countBefore = focusCount;
    const timer = setTimeout(() => {
      // Whoever has tapped another field meanwhile stays there.
      if (focusCount === countBefore) input.current?.focus();
    }, AUTOFOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [autofocus]);

  const changeText = (text: string) => {
    if (inputType === 'number') onChangeText?.(toPlainNumber(text).replace(/[^0-9]/g, ''));
    else onChangeText?.(KEYPADS.includes(keyboardType) ? toPlainNumber(text) : text);
  };
  const changeDay = (date: Date) =>
    onChangeText?.(
      dateFormat === 'ISOString'
        ? getUtcDay(date)!
        : date.toLocaleDateString(undefined, { timeZone: 'UTC' }),
    );

  return (
    <View style={styles.field}>
      <View style={styles.row}>
        <MText style={[styles.label, labelStyle]}>{placeholder}</MText>
        {!!hint && !error && <MText style={styles.hint}>{hint}</MText>}
        {!!info && <InfoPopup info={info} />}
        {!!error && (
          <View style={styles.errorBox}>
            <LiveText>
              <MText style={styles.error}>{error}</MText>
            </LiveText>
          </View>
        )}
      </View>
      {optional && <MText style={styles.optional}>Optional</MText>}
      {inputType === 'dateInput' ? (
        <DatePickerInput
          date={value}
          hideTitle
          maximumDate={maximumDate}
          minimumDate={minimumDate}
          noHorizontal
          onConfirm={changeDay}
          spacing="S"
          testID={inputProps.testID}
        />
      ) : (
        <ThemedTextInput
          accessibilityLabel={placeholder}
          returnKeyType={inputProps.multiline ? 'default' : 'done'}
          {...inputProps}
          ref={input}
          autoCapitalize="none"
          keyboardType={keyboardType}
          onChangeText={changeText}
          onFocus={(event) => {
            focusCount += 1;
            onFocus?.(event);
          }}
          placeholder={placeholderText}
          placeholderTextColor={serviceLocator.styles.getColor('TertiaryText')}
          style={[styles.input, style]}
          underlineColorAndroid="transparent"
          value={value instanceof Date ? undefined : value}
        />
      )}
    </View>
  );
}
