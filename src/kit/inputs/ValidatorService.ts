import { serviceLocator } from '@/foundation/container/serviceLocator';

// The address syntax of RFC 5322, as far as it can be told by what stands next to the "@".
const ESCAPED = '\\\\[\\x01-\\x09\\x0b\\x0c\\x0e-\\x7f]';
const QUOTED = `"(?:[\\x01-\\x08\\x0b\\x0c\\x0e-\\x1f\\x21\\x23-\\x5b\\x5d-\\x7f]|${ESCAPED})*"`;
const LABEL = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';
const NUMBER = '(?:25[0-5]|2[0-4][0-9]|[01]?[0-9]?[0-9])';
// One way to read each text, so that a long one is not tried in all of them.
const CONTENT = '(?:[\\x01-\\x08\\x0b\\x0c\\x0e-\\x1f\\x21-\\x5b\\x5d-\\x7f]|\\\\[\\t ]?)+';
const LITERAL = `\\[(?:${NUMBER}\\.){3}(?:${NUMBER}|[a-z0-9-]*[a-z0-9]:${CONTENT})\\]`;

type Rule = 'email' | 'number';

/**
 * Checks what a member types into the forms of an account. It finds an address in any text around it, and
 * only in lower case: forms use `getEmailError`.
 */
export class ValidatorService {
  readonly rules: Record<Rule, RegExp> = {
    email: new RegExp(
      `(?:[a-z0-9!#$%&'*+\\-/=?^_\`{|}~]|${QUOTED})@(?:${LABEL}\\.[a-z0-9]|${LITERAL})`,
    ),
    number: /^[0-9]*\.?[0-9]*$/,
  };

  validate(rule: Rule, value: unknown): boolean {
    return this.rules[rule].test(String(value));
  }

  /** What to tell the member, or null when the value is fine. */
  validateMessage(rule: Rule, value: unknown): string | null {
    return this.validate(rule, value) ? null : serviceLocator.i18n.t(`validation.${rule}`);
  }

  email = (value: unknown) => this.validate('email', value);
  number = (value: unknown) => this.validate('number', value);
  emailMessage = (value: unknown) => this.validateMessage('email', value);
  numberMessage = (value: unknown) => this.validateMessage('number', value);
}

export default new ValidatorService();
