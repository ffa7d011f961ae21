import { useCallback } from 'react';

/**
 * Keys for the rows of a feed. A list keeps the row that is being read in its place when others come in
 * above it. Who has refreshed the feed, or sees its top, wants to see those: then no row is found again.
 *
 * @param generation another number for that
 */
export function useGenerationKeys<Row>(
  getKey: (row: Row, index: number) => string,
  generation: number,
): (row: Row, index: number) => string {
  return useCallback((row, index) => `${generation}:${getKey(row, index)}`, [getKey, generation]);
}
