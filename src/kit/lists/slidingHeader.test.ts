/*
 * Feeds scroll steps to the header's two pure functions: `slideHeader` while the list moves,
 * `settleHeader` once it is let go.
 */
import { ScrollDirection } from './ScrollContext';
import { settleHeader, slideHeader } from './slidingHeader';

const HEIGHT = 100;
const { neutral, up, down } = ScrollDirection;

// Dragged from 500 to 460, a header hidden by 100 comes back by 40, to 60. Flung to 20, it would
// stand at -380 and is held at 0.
test.each<[string, number, number, number, boolean, number, ScrollDirection]>([
  ['pulled past the top', 0, 0, -30, true, -30, up],
  ['dragged down near the top', 0, 0, 40, true, 40, down],
  ['dragged down far below', 0, 500, 700, true, HEIGHT, down],
  ['dragged up far below', HEIGHT, 500, 460, true, 60, up],
  ['flung far below', 0, 500, 700, false, 0, down],
  ['flung from the top', 50, 50, 180, false, HEIGHT, down],
  ['flung back to the top', HEIGHT, 500, 20, false, 0, up],
  ['moved by a tremble', 0, 500, 503, true, 3, neutral],
])('a list %s', (_, translationY, scrollY, y, isDragging, expected, direction) => {
  const before = { translationY, scrollY, scrollDirection: neutral };
  expect(slideHeader(before, y, HEIGHT, isDragging)).toEqual({
    translationY: expected,
    scrollY: y,
    scrollDirection: direction,
  });
});

// Half of the height, 50, decides between 0 and 100. At a `y` of 80, within the header's height,
// 60 stays.
test.each([
  [40, 500, 0],
  [60, 500, HEIGHT],
  [60, 80, 60],
  [-10, 500, -10],
])('a header hidden by %i comes to rest at %i', (translationY, y, expected) =>
  expect(settleHeader(translationY, y, HEIGHT)).toBe(expected),
);
