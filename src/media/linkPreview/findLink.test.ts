/*
 * Pins down which part of a text counts as its first link, and that long runs of dots or brackets
 * are searched quickly.
 */
import { measureWork } from '../../../testing/measureWork';
import { findLink } from './findLink';

// Without a scheme or "www", a slash must follow the host: `a.example` has none, so `b.org/12` is
// the first link.
test.each([
  ['See https://a.example/b.', 'https://a.example/b'],
  ['(www.a.example/b)', 'www.a.example/b'],
  ['(https://a.example/x_(y))!', 'https://a.example/x_(y)'],
  ['https://a.example/x_(y_(z))', 'https://a.example/x_(y_(z))'],
  ['a.example or b.org/12, c.org/34', 'b.org/12'],
  ['<HTTPS://A.example>', 'HTTPS://A.example'],
  ['“www2.a.example/ü”', 'www2.a.example/ü'],
  ['no link, ann@a.example', undefined],
  ['www.', undefined],
])('finds the link in %j', (text, link) => {
  expect(findLink(text)).toBe(link);
});

test.each([
  'www.' + '.'.repeat(1500),
  'www.' + '(a'.repeat(750),
  'a.'.repeat(750),
  'www.('.repeat(300),
])('is not held up by long text %#', (text) => {
  expect(measureWork(() => findLink(text))).toBeLessThan(200);
});
