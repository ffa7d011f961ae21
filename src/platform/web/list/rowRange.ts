import type { RowHeights } from './RowHeights';

/** The rows that are in the page: from `first` up to `end`, which is not. */
export interface RowRange {
  readonly first: number;
  readonly end: number;
}

/** What is drawn ahead at a time, as a part of the view's height. */
const STEP = 1 / 4;

/** What a member sees of a list, in points. */
export interface ListView {
  height: number;
  /** How far beyond its edges rows are wanted too. */
  ahead: number;
  /** Where the first of all rows begins, below the upper edge: negative once the list is scrolled. */
  listTop: number;
}

/**
 * The rows that a view needs. Those in sight come all at once, those ahead a few at a time, as drawing many
 * would hold up the scrolling.
 */
export function fitRows(
  { first, end }: RowRange,
  rows: readonly object[],
  heights: RowHeights,
  { height, ahead, listTop }: ListView,
): RowRange {
  const getHeight = (index: number) => heights.get(rows[index]!);
  let top = listTop + heights.sum(rows, 0, first);
  let bottom = top + heights.sum(rows, first, end);

  const isOutOfSight = bottom <= 0 || top >= height;
  if (isOutOfSight) {
    first = 0;
    top = listTop;
    while (first < rows.length - 1 && top + getHeight(first) <= 0) top += getHeight(first++);
    end = first;
    bottom = top;
  }
  const hadGap = (first > 0 && top > 0) || (end < rows.length && bottom < height);
  while (end < rows.length && bottom < height) bottom += getHeight(end++) || height;
  while (first > 0 && top > 0) top -= getHeight(--first);
  if (!hadGap) {
    const step = height * STEP;
    const lowest = Math.min(bottom + step, height + ahead);
    const highest = Math.max(top - step, -ahead);
    if (end < rows.length && bottom < lowest) {
      while (end < rows.length && bottom < lowest) bottom += getHeight(end++);
    } else {
      while (first > 0 && top > highest) top -= getHeight(--first);
    }
  }

  // What is drawn already stays for a screenful, also while nothing is wanted ahead.
  const kept = Math.max(ahead, height);
  while (end - first > 1 && top + getHeight(first) < -kept) top += getHeight(first++);
  while (end - first > 1 && bottom - getHeight(end - 1) > height + kept) {
    bottom -= getHeight(--end);
  }
  return { first, end };
}

/** Where rows stand that were in the page, so that what is being read stays when others come or go above it. */
export function findRange<Row>(
  { first, end }: RowRange,
  keys: readonly string[],
  rows: readonly Row[],
  getKey: (row: Row, index: number) => string,
): RowRange {
  // Who sees the beginning wants to see what is new there.
  if (first === 0) return { first, end };
  const isAt = (index: number, key: string) =>
    index < rows.length && getKey(rows[index]!, index) === key;
  for (const [place, key] of keys.entries()) {
    const index = isAt(first + place, key)
      ? first + place
      : rows.findIndex((_, at) => isAt(at, key));
    if (index >= 0) return { first: Math.max(index - place, 0), end: index - place + end - first };
  }
  return { first, end };
}
