import { useCallback, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { runAfterInteractions } from '@/platform/runAfterInteractions';

/**
 * Rows that have left the list are kept to become others: with fewer, every third post is built anew for want
 * of one of its kind. More of them only have to be laid out again.
 */
const SPARE_ROWS = 6;

/**
 * How far beyond the screen a list draws its rows: another screen on each side, once those that the
 * member waits for are there.
 */
export function useDrawAhead() {
  const { height } = useWindowDimensions();
  const [isShown, setShown] = useState(false);
  const onLoad = useCallback(() => runAfterInteractions(() => setShown(true)), []);
  return { drawDistance: isShown ? height : 0, maxItemsInRecyclePool: SPARE_ROWS, onLoad };
}
