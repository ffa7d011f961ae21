/*
 * Runs fitRows and findRange, which work on plain numbers and keys, through tables of cases
 * without a browser. Ranges are written as pairs of first and end, where end is not included.
 */
import { RowHeights } from './RowHeights';
import { findRange, fitRows } from './rowRange';

const rows = Array.from({ length: 100 }, (_, index) => ({ index }));
const heights = new RowHeights();
// Only half of the rows are measured. The others take the average, also 300, so row n begins at
// listTop + 300 * n.
for (const row of rows.slice(0, 50)) heights.set(row, 300);

// After the jump, rows 0 to 4 end at -22,600, out of sight. Row 80 is the first to end below the
// upper edge: it begins at -100, and three rows reach 800, which gives [80, 83].
test.each([
  { case: 'fills the screen at once', shown: [0, 1], listTop: 100, needed: [0, 3] },
  { case: 'then draws what is ahead step by step', shown: [0, 3], listTop: 100, needed: [0, 4] },
  { case: 'and no further than it is told to', shown: [0, 5], listTop: 100, needed: [0, 5] },
  { case: 'lets go of what is far above', shown: [0, 9], listTop: -1300, needed: [1, 10] },
  { case: 'draws above too', shown: [4, 9], listTop: -1100, needed: [3, 9] },
  { case: 'lets go of what is far below', shown: [0, 12], listTop: 0, needed: [0, 6] },
  { case: 'closes a gap above at once', shown: [8, 13], listTop: -1900, needed: [6, 12] },
  { case: 'starts anew after a jump', shown: [0, 5], listTop: -24_100, needed: [80, 83] },
  { case: 'ends with the last row', shown: [97, 100], listTop: -29_200, needed: [96, 100] },
])('$case', ({ shown: [first = 0, end = 0], listTop, needed }) => {
  const view = { height: 800, ahead: 800, listTop };
  const { first: firstNeeded, end: endNeeded } = fitRows({ first, end }, rows, heights, view);
  expect([firstNeeded, endNeeded]).toEqual(needed);
});

test.each([
  { case: 'rows come above', first: 3, now: ['x', 'y', 'a', 'b', 'c', 'd', 'e'], found: [5, 7] },
  { case: 'rows go above', first: 3, now: ['c', 'd', 'e'], found: [1, 3] },
  { case: 'the first row in the page goes', first: 3, now: ['a', 'b', 'c', 'e'], found: [2, 4] },
  { case: 'all rows are others', first: 3, now: ['x', 'y', 'z', 'w', 'v'], found: [3, 5] },
  { case: 'the list is at its beginning', first: 0, now: ['x', 'a', 'b'], found: [0, 2] },
])('finds the rows in the page when $case', ({ first, now, found }) => {
  // Two rows are in the page: "d" and "e" when first is 3. If "d" goes, "e" is found at 3; less
  // its place, 1, the range begins at 2.
  const keys = ['a', 'b', 'c', 'd', 'e'].slice(first, first + 2);
  const range = findRange({ first, end: first + 2 }, keys, now, (row) => row);
  expect([range.first, range.end]).toEqual(found);
});
