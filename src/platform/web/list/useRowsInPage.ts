import {
  type RefObject,
  startTransition,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import useLatestCallback from 'use-latest-callback';

import { RowHeights } from './RowHeights';
import { findRange, fitRows, type RowRange } from './rowRange';

/** Enough for most screens: a notice and a post. Otherwise more follow before anything is painted. */
const FIRST_ROWS: RowRange = { first: 0, end: 2 };

export type GetKey<Row> = (row: Row, index: number) => string;

/** Keeps as many rows in the page as the member's view of the list needs. */
export function useRowsInPage<Row extends object>(
  view: RefObject<HTMLElement | null>,
  rows: readonly Row[],
  getKey: GetKey<Row>,
  drawDistance: number,
) {
  const block = useRef<HTMLDivElement>(null);
  const [heights] = useState(() => new RowHeights());
  const [shown, setShown] = useState<Shown<Row>>({
    rows,
    range: FIRST_ROWS,
    keys: [],
    above: 0,
    below: 0,
  });

  let { range } = shown;
  if (rows !== shown.rows) {
    range = findRange(range, shown.keys, rows, getKey);
    setShown({ ...shown, rows, range, keys: getKeys(rows, range, getKey) });
  }
  const first = Math.min(range.first, rows.length);
  const end = Math.min(range.end, rows.length);

  const fit = useLatestCallback(() => {
    const { top, height } = view.current!.getBoundingClientRect();
    const isHidden = height === 0;
    if (isHidden) return;
    const [start, ...elements] = block.current!.children;
    for (let index = first; index < end; index++) {
      heights.set(rows[index]!, elements[index - first]!.getBoundingClientRect().height);
    }
    const listTop = start!.getBoundingClientRect().top - top;
    const fitting = fitRows({ first, end }, rows, heights, {
      height,
      ahead: drawDistance,
      listTop,
    });
    const above = heights.sum(rows, 0, fitting.first);
    const below = heights.sum(rows, fitting.end, rows.length);
    const isSame =
      fitting.first === first &&
      fitting.end === end &&
      above === shown.above &&
      below === shown.below;
    if (isSame) return;
    setShown({ rows, range: fitting, keys: getKeys(rows, fitting, getKey), above, below });
  });

  useLayoutEffect(() => {
    // Before the new rows are painted.
    if (rows.length > 0) fit();
  }, [rows, fit]);

  // The gaps that the other rows leave: what is still far is drawn between the frames of the scrolling, and
  // at once what a quick finger is about to reach.
  useGaps(view, block, `${drawDistance}px 0px`, shown, () => startTransition(fit));
  useGaps(view, block, '25% 0px', shown, fit);

  return { block, first, end, above: shown.above, below: shown.below };
}

/** Tells when one of the gaps around the rows in the page is near. */
function useGaps(
  view: RefObject<Element | null>,
  block: RefObject<Element | null>,
  rootMargin: string,
  shown: unknown,
  onNear: () => void,
): void {
  const report = useLatestCallback(onNear);
  useEffect(() => {
    const observer = new IntersectionObserver(
      (changes) => {
        if (changes.some(({ isIntersecting }) => isIntersecting)) report();
      },
      { root: view.current, rootMargin },
    );
    observer.observe(block.current!.firstElementChild!);
    observer.observe(block.current!.lastElementChild!);
    return () => observer.disconnect();
  }, [view, block, rootMargin, shown, report]);
}

interface Shown<Row> {
  rows: readonly Row[];
  range: RowRange;
  /** Of the rows in the page. */
  keys: string[];
  /** The room of the rows that are not in the page, in points. */
  above: number;
  below: number;
}

const getKeys = <Row>(rows: readonly Row[], { first, end }: RowRange, getKey: GetKey<Row>) =>
  rows.slice(first, end).map((row, place) => getKey(row, first + place));
