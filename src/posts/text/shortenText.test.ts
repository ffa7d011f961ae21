/*
 * Checks where a long text is cut, with a limit of 400.5 that counts as 400.
 */
import { shortenText } from './shortenText';

const letters = (count: number) => 'a'.repeat(count);
const lines = (count: number) => Array.from({ length: count }, (_, line) => line).join('\n');

// 403 letters stay whole because 400 and three dots would be no shorter; 404 is the first length
// that gains. The link in the table spans 391 to 414, across the cut, and is kept to its end.
test.each([
  ['as long as the limit', letters(400), letters(400)],
  ['no longer than its beginning with dots', letters(403), letters(403)],
  ['longer', letters(404), `${letters(400)}...`],
  ['of too many lines', lines(25), `${lines(20)}...`],
  ['with an emoji at the limit', `${letters(399)}👋${letters(9)}`, `${letters(399)}...`],
  [
    'with a link at the limit',
    `${letters(390)} https://example.com/a/b ${letters(99)}`,
    `${letters(390)} https://example.com/a/b...`,
  ],
  [
    'with a mention at the limit',
    `${letters(396)} @grace ${letters(9)}`,
    `${letters(396)} @grace...`,
  ],
  ['with a link further up', `@ada ${letters(500)}`, `@ada ${letters(395)}...`],
])('a text %s', (_which, text, shortened) => {
  expect(shortenText(text, 400.5)).toBe(shortened);
});
