/*
 * Tests looking up a size's points and its name.
 */
import { ICON_SIZES } from '@/foundation/styles/tokens';

import { getNamedSize, getNumericSize } from './sizes';

// 34 is 6 away from both 28 and 40, and the smaller wins. An unknown name gets the default's
// points but stays as given.
test.each([
  [18, 16, 'tiny'],
  [34, 28, 'large'],
  [48, 40, 'huge'],
  ['small', 20, 'small'],
  [undefined, 24, 'medium'],
  ['xl', 24, 'xl'],
] as const)('a size of %s is %s points and called %s', (size, points, name) => {
  const given = size as keyof typeof ICON_SIZES | number | undefined;
  expect(getNumericSize(given, ICON_SIZES, 'medium')).toBe(points);
  expect(getNamedSize(given, ICON_SIZES, 'medium')).toBe(name);
});
