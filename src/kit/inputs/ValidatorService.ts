import { serviceLocator } from '@/foundation/container/serviceLocator';

const WORD = "[a-z0-9!#$%&'*+\\-/=?^_`{|}~]+";
const ESCAPED = '\\\\[\\x01-\\x09\\x0b\\x0c\\x0e-\\x7f]';
const QUOTED = `"(?:[\\x01-\\x08\\x0b\\x0c\\x0e-\\x1f\\x21\\x23-\\x5b\\x5d-\\x7f]|${ESCAPED})*"`;
const LABEL = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';
const NUMBER = '(?:25[0-5]|2[0-4][0-9]|[01]?[0-9]?[0-9])';
const TAGGED = `[a-z0-9-]*[a-z0-9]:(?:[\\x01-\\x08\\x0b\\x0c\\x0e-\\x1f\\x21-\\x5a\\x5e-\\x7f]|${ESCAPED})+`;

/** The address syntax of RFC 5322. */
const EMAIL = new RegExp(
  `^(?:${WORD}(?:\\.${WORD})*|${QUOTED})@` +
    `(?:${LABEL}(?:\\.${LABEL})+|\\[(?:${NUMBER}\\.){3}(?:${NUMBER}|${TAGGED})\\])$`,
  'i',
);

type Rule = 'email' | 'number';

/** Checks what a member types into the forms of an account. */
export class ValidatorService {
  readonly rules: Record<Rule, RegExp> = {
    email: EMAIL,
    number: /^[0-9]*\.?[0-9]*$/,
  };

  validate(rule: Rule, value: unknown): boolean {
    const text = String(value);
    // Keyboards add a space after a word that they suggest.
    return this.rules[rule].test(rule === 'email' ? text.trim() : text);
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
