/*
 * Joins an amount with the texts of its unit. The type picks the decimals and texts from a table,
 * `number` writes the digits, and the mode decides which of the texts stay.
 */
import { number } from './number';

interface Unit {
  decimals: [fewest: number, most: number];
  before?: string;
  after?: string;
}

const DOLLARS: Unit = { decimals: [2, 2], before: '$ ', after: ' USD' };

const UNITS: Partial<Record<string, Unit>> = {
  usd: DOLLARS,
  money: DOLLARS,
  tokens: { decimals: [0, 4], after: ' tokens' },
  rewards: { decimals: [0, 4], after: ' rewards' },
};

/** Both sides, one of them, or the digits alone. */
export type CurrencyMode = true | 'prefix' | 'suffix' | false;

/** Writes an amount with its unit: "$ 1,234.50 USD", "$ 5.00", "3 tokens". */
export function currency(value: number | string, type: string, mode: CurrencyMode = true): string {
  // A type without an entry gets no text and no decimals.
  const { decimals, before = '', after = '' } = UNITS[type] ?? { decimals: [0, 0] };
  // Throws for a text that is no number.
  const digits = number(value, ...decimals);
  const hasPrefix = mode === true || mode === 'prefix';
  const hasSuffix = mode === true || mode === 'suffix';
  return `${hasPrefix ? before : ''}${digits}${hasSuffix ? after : ''}`;
}
