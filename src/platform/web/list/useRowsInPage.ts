import {
  type RefObject,
  startTransition,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';

import { fitRows, type RowRange } from './fitRows';
import { RowHeights } from './RowHeights';

/** Most often they fill the screen. */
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
  const [shown, setShown] = useState<Shown<Row>>({ rows, range: FIRST_ROWS, above: 0, below: 0 });

  let { range } = shown;
  if (rows !== shown.rows) {
    range = findAgain(shown, rows, getKey);
    setShown({ ...shown, rows, range, firstKey: getFirstKey(rows, range, getKey) });
  }
  const first = Math.min(range.first, rows.length);
  const end = Math.min(range.end, rows.length);

  const fit = useEffectEvent(() => {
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
    setShown({ rows, range: fitting, firstKey: getFirstKey(rows, fitting, getKey), above, below });
  });

  useLayoutEffect(() => {
    // Before the new rows are painted.
    if (rows.length > 0) fit();
  }, [rows]);

  useEffect(() => {
    const gaps = new IntersectionObserver(
      (changes) => {
        if (changes.some(({ isIntersecting }) => isIntersecting)) startTransition(fit);
      },
      { root: view.current, rootMargin: `${drawDistance}px 0px` },
    );
    gaps.observe(block.current!.firstElementChild!);
    gaps.observe(block.current!.lastElementChild!);
    return () => gaps.disconnect();
  }, [view, shown, drawDistance]);

  return { block, first, end, above: shown.above, below: shown.below };
}

interface Shown<Row> {
  rows: readonly Row[];
  range: RowRange;
  /** Of the first row in the page. */
  firstKey?: string;
  /** The room of the rows that are not in the page, in points. */
  above: number;
  below: number;
}

const getFirstKey = <Row>(rows: readonly Row[], { first }: RowRange, getKey: GetKey<Row>) =>
  rows[first] && getKey(rows[first], first);
/** What is being read stays where it is when rows come or go above it. */
function findAgain<Row>(
  { range, firstKey }: Shown<Row>,
  rows: readonly Row[],
  getKey: GetKey<Row>,
): RowRange {
  const { first, end } = range;
  const row = rows[first];
  if (first === 0 || (row && getKey(row, first) === firstKey)) return range;
  const place = rows.findIndex((other, index) => getKey(other, index) === firstKey);
  return place < 0 ? range : { first: place, end: place + end - first };
}
