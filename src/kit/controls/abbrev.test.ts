/*
 * Checks the short forms of numbers and numeric texts at the edges of rounding and of the
 * suffixes.
 */
import { abbrev, abbrevWithUnit } from './abbrev';

// With two decimals 999_995 rounds to 1000k and so moves up to "1m", while 10 ** 15 has no higher
// suffix and stays "1000t".
it.each([
  [999, undefined, 999],
  [1000, undefined, '1k'],
  [1234, undefined, '1.23k'],
  [1234, 1, '1.2k'],
  [1500, 0, '2k'],
  [999_994, undefined, '999.99k'],
  [999_995, undefined, '1m'],
  [12_345_678, undefined, '12.35m'],
  [10 ** 15, undefined, '1000t'],
  [-5000, undefined, -5000],
  ['1234', undefined, '1.23k'],
  ['soon', undefined, 'soon'],
])('shortens %p with %p decimals to %p', (value, decimals, short) => {
  expect(abbrev(value, decimals)).toBe(short);
});

it('gives number and unit apart', () => {
  expect(abbrevWithUnit(1234)).toEqual({ number: 1.23, unit: 'k' });
  expect(abbrevWithUnit(12)).toEqual({ number: 12, unit: '' });
});
