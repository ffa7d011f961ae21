/*
 * Checks amounts with their unit in each mode, and a type that has no unit: 2.6 points are rounded
 * to 3 and stand alone.
 */
import { currency, type CurrencyMode } from './currency';

test.each<[number | string, string, CurrencyMode | undefined, string]>([
  [1234.5, 'usd', true, '$ 1,234.50 USD'],
  ['5', 'money', 'prefix', '$ 5.00'],
  [5, 'usd', 'suffix', '5.00 USD'],
  [5, 'usd', false, '5.00'],
  [3, 'tokens', 'suffix', '3 tokens'],
  [3, 'tokens', 'prefix', '3'],
  [0.25, 'tokens', undefined, '0.25 tokens'],
  [2.00001, 'tokens', undefined, '2 tokens'],
  [7, 'rewards', undefined, '7 rewards'],
  [2.6, 'points', undefined, '3'],
])('%p %s, %p: %s', (value, type, mode, text) => {
  expect(currency(value, type, mode)).toBe(text);
});
