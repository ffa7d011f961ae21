/*
 * Checks grouping, rounding, the zeros that stay at the end, and what is refused.
 */
import { number } from './number';

// 1.115 is stored as slightly less, so it ends in 1.11, not 1.12.
test.each([
  [1234567.891, 0, 2, '1,234,567.89'],
  [1234.5, 2, 2, '1,234.50'],
  [12, 2, 2, '12.00'],
  [1000, 0, 4, '1,000'],
  [' 12.3400', 0, 4, '12.34'],
  [12.3, 2, 4, '12.30'],
  ['-1.5e3', undefined, undefined, '-1,500'],
  [999.999, 0, 2, '1,000'],
  [2.5, undefined, undefined, '3'],
  [-2.5, undefined, undefined, '-3'],
  [-1.5, 0, 2, '-1.5'],
  [1.005, 0, 2, '1'],
  [1.115, 0, 2, '1.11'],
  [-0.001, 0, 2, '0'],
  [Infinity, 0, 2, Infinity],
])('%p with %p to %p decimals is %p', (value, fewest, most, text) => {
  expect(number(value, fewest, most)).toBe(text);
});

// `Number` alone would turn the empty text into 0 and 0x10 into 16.
test.each(['', 'abc', '12 apples', '0x10', null])('%p is refused', (value) => {
  expect(() => number(value as string)).toThrow(new Error(`${value} is not a number`));
});
