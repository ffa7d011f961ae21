/*
 * Holds `decodeText` to the results of the full decoder, whose work it does partly with a short
 * table.
 */
import { decode } from 'html-entities';

import { decodeText } from './decodeText';

test.each([
  'no entity',
  'Tom &amp; Jerry &lt;3 &quot;cheese&quot; &#39;here&#39; &#039;there&#039;',
  'once: &amp;lt; &amp;amp;',
  'caf&eacute; &#233; &#xE9; &hellip; &#x1F600; &copy &notit; &ampersand',
  'R&D, Q & A, &unknown; &; && &#;',
])('%s', (text) => {
  expect(decodeText(text)).toBe(decode(text));
});

test.each([2024, 0])('a text of digits alone comes as a number: %d', (text) => {
  // Zero is falsy, yet it must not become an empty text.
  expect(decodeText(text as never)).toBe(String(text));
});
