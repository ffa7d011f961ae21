/*
 * Checks how injected items and posts share one list when pages are appended, a post is put in
 * front or a row is removed. Rows are written as strings, such as "0abc4de": `read` makes rows of
 * them and `show` turns rows back, checking on the way that each post knows its place.
 */
import { ActivityModel } from '../entities/ActivityModel';
import { appendRows, prependRow, removeRow, type FeedRow } from './feedRows';
import { InjectItem } from './InjectItem';

const post = (guid: string) => ActivityModel.create({ guid });
const inject = (place: number) => new InjectItem(place, String(place), () => null);

/** A post for every letter, an injected item for every number. */
const read = (names: string) =>
  [...names].map((name) => (name >= 'a' ? post(name) : inject(Number(name))));

/** The other way round. Posts must know their places. */
function show(rows: readonly FeedRow[]): string {
  return rows
    .map((row, index) => {
      if (row instanceof InjectItem) return row.type;
      expect(row.position).toBe(index + 1);
      return row.guid;
    })
    .join('');
}

test.each([
  ['a header and a recommendation', [0, 4], '0abc4de'],
  ['two that follow each other', [2, 3], 'ab23cde'],
  ['two for one place', [4, 4], 'abcd4e'],
  ['one behind the end', [5], 'abcde'],
])('%s find their places', (_what, places, expected) => {
  const items = places.map(inject);
  // Two pages show that places count over the whole list: with 0 and 4, the first page gives
  // "0ab", and the 4 comes up after "c". Items are looked for only before a post, so a 5 behind
  // five posts stays out.
  const firstPage = appendRows([], ['a', 'b'].map(post), items);
  expect(show(appendRows(firstPage, ['c', 'd', 'e'].map(post), items))).toBe(expected);
});

test('an injected item that has moved up does not come again', () => {
  const items = [inject(3)];
  const rows = appendRows([], ['a', 'b', 'c', 'd'].map(post), items);
  // Without "d" and "a" the item stands at index 2 of three rows. Its place 3 is then the next to
  // be filled, and only the check for items already in the list keeps it from coming twice.
  const left = removeRow(removeRow(rows, 4), 0);
  expect(show(left)).toBe('bc3');
  expect(show(appendRows(left, ['e', 'f'].map(post), items))).toBe('bc3ef');
});

test.each([
  ['0abc4de', '0xab4cde', '0bcd4e'],
  ['ab23cde', 'xa23bcde', 'bc23de'],
  ['abcd4', 'xabc4d', 'bcd4'],
  ['0', '0x', '0'],
])('in %s injected items keep their places', (rows, prepended, removed) => {
  expect(show(prependRow(read(rows), post('x')))).toBe(prepended);
  // The first post is removed, behind any header. A list without posts has nothing to remove and
  // is compared as it is.
  const first = rows.search(/[a-z]/);
  expect(show(first < 0 ? read(rows) : removeRow(read(rows), first))).toBe(removed);
});
