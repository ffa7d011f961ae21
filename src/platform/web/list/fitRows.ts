import type { RowHeights } from './RowHeights';

/** The rows that are in the page: from `first` up to `end`, which is not. */
export interface RowRange {
  readonly first: number;
  readonly end: number;
}

/** What a member sees of a list, in points. */
export interface ListView {
  height: number;
  /** How far beyond its edges rows are wanted too. */
  ahead: number;
  /** Where the first of all rows begins, below the upper edge: negative once the list is scrolled. */
  listTop: number;
}

/**
 * The rows that a view needs. Those in sight come all at once, those ahead one at a time, as drawing several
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
  const isFilled = top <= 0 && bottom >= height;
  while (end < rows.length && bottom < height) bottom += getHeight(end++) || height;
  while (first > 0 && top > 0) top -= getHeight(--first);
  if (isFilled) {
    if (end < rows.length && bottom < height + ahead) bottom += getHeight(end++);
    else if (first > 0 && top > -ahead) top -= getHeight(--first);
  }

  while (end - first > 1 && top + getHeight(first) < -ahead) top += getHeight(first++);
  while (end - first > 1 && bottom - getHeight(end - 1) > height + ahead) {
    bottom -= getHeight(--end);
  }
  return { first, end };
}
