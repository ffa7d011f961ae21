/*
 * Pins down how amounts are written, both shortened for display and in full from a token's
 * smallest unit.
 */
import { formatAmount } from '@/kit/controls/formatAmount';
import { token } from '@/models/services/token';
import { toPlainText } from './shared/toPlainText';

// Text that isn't a number counts as 0, and -0.5 without decimals rounds away from zero to -1.
test.each([
  [0, '0', '0'],
  ['0', '0', '0'],
  [-0.5, '-0.5', '-1'],
  ['0.123456', '0.1235', '0'],
  [12.345, '12.35', '12'],
  [999.96, '1,000', '1,000'],
  [999_999.6, '1,000,000', '1,000,000'],
  [1_234_567, '1.23m', '1.23m'],
  [999_999_999, '1b', '1b'],
  ['nothing', '0', '0'],
])('%s is written as %s, or as %s without decimals', (value, text, whole) => {
  expect([formatAmount(value), formatAmount(value, false)]).toEqual([text, whole]);
});

// A token has 18 decimals: 3e21 / 10^18 = 3000. Tiny amounts must not turn into exponents such as
// -1.25e-7.
test.each([
  ['123456789123000000000000', '123456.789123'],
  [3e21, '3000'],
  ['-125000000000', '-0.000000125'],
  ['0', '0'],
])('%s of the smallest unit are %s tokens', (amount, text) => {
  expect(toPlainText(token(amount))).toBe(text);
});
