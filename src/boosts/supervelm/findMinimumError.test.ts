/*
 * Pins which error comes first: "ten" counts as 0 and so falls below the least before its form is
 * checked.
 */
import '@/registerServices';

import { findMinimumError } from './findMinimumError';

test.each([
  ['', 1, 'Required'],
  ['0.5', 1, 'Must be a minimum of 1'],
  ['ten', 10, 'Must be a minimum of 10'],
  ['12.345', 10, 'Must have less than 2 decimals'],
  ['12.34', 10, undefined],
  ['12,50', 10, 'Invalid amount'],
])('"%s" where the least is %i', (text, lowest, error) => {
  expect(findMinimumError(text, lowest)).toBe(error);
});
