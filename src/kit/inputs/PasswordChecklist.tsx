/*
 * Lists the rules for a password as read-only checkboxes. The password is checked anew on each
 * render, and the result is looked up by the name of each rule, so the marks follow the typing
 * without any state here.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { IconNext } from '../icons/IconNext';
import { Row } from '../layout/Row';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { checkPasswordRules } from './checkPasswordRules';

/**
 * Each pair holds a field of the result of `checkPasswordRules` and the key of its translation, in
 * the order on the screen. `as const` keeps the names literal, so that TypeScript can check the
 * lookup `result[rule]`.
 */
const RULES = [
  ['lengthCheck', 'settings.passwordFormatMinCharacters'],
  ['specialCharCheck', 'settings.passwordFormatSpecialCharacters'],
  ['mixedCaseCheck', 'settings.passwordFormatMixedCase'],
  ['numbersCheck', 'settings.passwordFormatNumber'],
  ['spacesCheck', 'settings.passwordFormatNoSpaces'],
] as const;

const styles = themedStyleSheet({ text: ['fontL', 'paddingLeft2x', { flexShrink: 1 }] });

export interface PasswordChecklistProps {
  password: string;
  textStyle?: StyleProp<TextStyle>;
}

/** The rules for a password, with a mark at those that it keeps. */
export function PasswordChecklist({ password, textStyle }: PasswordChecklistProps) {
  const result = checkPasswordRules(password);
  // The mark of a rule that is not kept is transparent rather than absent: it still takes its
  // room, and the text does not jump when the rule is met.
  return RULES.map(([rule, key]) => (
    <Row
      key={rule}
      accessibilityRole="checkbox"
      accessible
      align="centerStart"
      aria-checked={result[rule]}
    >
      <IconNext color={result[rule] ? 'Green' : 'Transparent'} name="md-checkmark" size={25} />
      <MText style={[styles.text, textStyle]}>{serviceLocator.i18n.t(key)}</MText>
    </Row>
  ));
}
