import { uniqBy } from 'es-toolkit/array/uniqBy';
import { useMemo } from 'react';

/**
 * A feed in order of rank changes while it is read, and then its next page brings some posts again. They
 * stay where they are: two rows with one key would leave copies of themselves in the list.
 */
export function useUniqueRows<Row>(
  rows: readonly Row[],
  getKey: (row: Row, index: number) => string,
): readonly Row[] {
  return useMemo(() => uniqBy(rows, getKey), [rows, getKey]);
}
