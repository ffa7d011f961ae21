/*
 * Checks how `splitTags` cuts a text into plain strings and tags, and that a hard text does not
 * slow it down. `read` turns the parts into one line with each tag in brackets, so that a case
 * shows order, kinds and tokens at once.
 */
import { measureWork } from '../../../testing/measureWork';
import { splitTags, type TagKind } from './splitTags';

/** The parts of a text as one line: "see [url https://example.com]". */
const read = (text: string) =>
  splitTags(text)
    .map((part) => (typeof part === 'string' ? part : `[${part.kind} ${part.token}]`))
    .join('');

test.each<[string, string]>([
  ['plain', 'plain'],
  ['', ''],
  ['at https://example.com/a#part and #tag', 'at [url https://example.com/a#part] and [hash tag]'],
  ['@ada, $VLM and ada@example.com', '[tag ada], [cash VLM] and ada@example.com'],
  // An address is whole, and the sentence around it is not part of it.
  ['see www.example.de, then', 'see [wwwUrl www.example.de], then'],
  ['example.com/a.html?b=1.', '[shortUrl example.com/a.html?b=1].'],
  ['(https://example.com/a_(b))', '([url https://example.com/a_(b)])'],
  ['www. is where it began', 'www. is where it began'],
  ['two\n@ada\n@grace', 'two\n[tag ada]\n[tag grace]'],
])('%j', (text, expected) => expect(read(text)).toBe(expected));

test('a text that looks like one long address takes no time', () => {
  // The `#tag` at the end matters: without it the text would be returned at once, with no pattern
  // tried on its 40,000 other characters.
  const text = `${'a.'.repeat(20_000)} #tag`;
  expect(measureWork(() => splitTags(text))).toBeLessThan(1000);
});

test.each<TagKind>(['hash', 'tag'])('a text with many of %s keeps its order', (kind) => {
  const text = Array.from({ length: 120 }, (_, index) => `${kind === 'hash' ? '#' : '@'}a${index}`);
  // `slice(1)` takes off the mark, which a token does not include: `#a0` is read as `[hash a0]`.
  expect(read(text.join(' '))).toBe(text.map((token) => `[${kind} ${token.slice(1)}]`).join(' '));
});
