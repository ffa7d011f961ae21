/*
 * Checks where a text is cut. Lengths count UTF-16 units, of which the emoji takes two.
 */
import { excerpt } from './excerpt';

test.each<[string | null, number, string | null]>([
  ['First loaf', 10, 'First loaf'],
  ['First loaves', 10, 'First l...'],
  ['Bread 🍞 and butter', 10, 'Bread ...'],
  ['Bread 🍞 and butter', 11, 'Bread 🍞...'],
  [null, 10, null],
])('"%s" in %i characters', (text, limit, shown) => {
  expect(excerpt(text, limit)).toBe(shown);
});
