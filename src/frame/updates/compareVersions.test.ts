/*
 * Runs compareVersions over versions of unequal length, with a suffix, and without a number. 4.9
 * is below 4.10 because 9 is less than 10, and x counts as 0.
 */
import { type Comparator, compareVersions } from './compareVersions';

test.each([
  ['4.30.0', '<', '4.31.0', true],
  ['4.9', '<', '4.10', true],
  ['4.30', '=', '4.30.0', true],
  ['4.30.0-rc2', '===', '4.30.0', true],
  ['4.30.1', '!=', '4.30', true],
  ['4.30.1', '<=', '4.30', false],
  ['5', '>=', '4.99.99', true],
  ['x', '>', '0', false],
] as const)('%s %s %s: %p', (a, comparator, b, holds) => {
  expect(compareVersions(a, comparator, b)).toBe(holds);
});

test('an unknown comparator is told', () => {
  expect(() => compareVersions('1', '~' as Comparator, '1')).toThrow('Invalid comparator. ~');
});
