import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { difference } from 'es-toolkit/array/difference';
import { type RefObject, useCallback, useEffect, useRef } from 'react';

import { ActivityModel } from '@/models/entities/ActivityModel';

/**
 * Lets the posts that are on the screen follow their votes, and only those.
 *
 * @returns takes the rows that the list reports as viewable
 */
export function useVisiblePosts<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  rows: readonly Row[],
): (viewable: readonly ViewToken<Row>[]) => void {
  const visible = useRef<readonly Row[]>([]);

  const show = useCallback((now: readonly Row[]) => {
    const before = visible.current;
    visible.current = now;
    for (const row of difference(before, now)) setVisible(row, false);
    for (const row of difference(now, before)) setVisible(row, true);
  }, []);
  useEffect(() => () => show([]), [show]);

  useEffect(() => {
    // The list itself reports other places on the screen, but not other rows in the same places.
    show(visible.current.filter((row) => rows.includes(row)));
    list.current?.recomputeViewableItems();
  }, [list, rows, show]);

  return useCallback((viewable) => show(viewable.map(({ item }) => item)), [show]);
}

function setVisible(row: unknown, isVisible: boolean): void {
  if (row instanceof ActivityModel) row.setVisible(isVisible);
}
