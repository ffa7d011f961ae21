/*
 * Checks which tokens each pattern finds in a text, and that a match is wider than its token.
 */
import { regex } from './regex';

test.each<[keyof typeof regex, string, string[]]>([
  ['hash', 'Read #books, #Übung and #ไทย', ['books', 'Übung', 'ไทย']],
  ['hash', 'a word#glued', ['glued']],
  ['hash', 'no # tag', []],
  ['cash', '$VLM rose by $5', ['VLM']],
  ['url', 'See https://velms.example/a?b=1#c. Then', ['https://velms.example/a?b=1#c']],
  ['url', 'mailto:ada@example.com', []],
  ['shortUrl', 'at example.com/path now', ['example.com/path']],
  ['shortUrl', 'at example.com now', []],
  ['wwwUrl', 'www.example.com/path', ['www.example.com/path']],
  ['tag', '@ada said', ['ada']],
  ['tag', 'with @ada. Then', ['ada']],
  ['tag', 'to @ada@social.example.org now', ['ada@social.example.org']],
  ['tag', 'ada@example', []],
])('%s in "%s"', (name, text, tokens) => {
  // `matchAll` throws without the `g` flag, which some of the patterns lack. The flags given here
  // replace their own.
  const everywhere = new RegExp(regex[name], 'gim');
  expect([...text.matchAll(everywhere)].map((match) => match[2])).toEqual(tokens);
});

test('a match includes what stands before the token', () => {
  // The first group takes the space, so whoever replaces a whole match has to put it back.
  expect([...'my #cat'.matchAll(regex.hash)].map(([match]) => match)).toEqual([' #cat']);
});
