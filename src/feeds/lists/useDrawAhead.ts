import { useCallback, useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { runAfterInteractions } from '@/platform/runAfterInteractions';

/**
 * Rows that have left the list are kept to become others: with fewer, every third post is built anew for want
 * of one of its kind. More of them only have to be laid out again.
 */
const SPARE_ROWS = 6;

/** In screens. By a row or two at a time, so that the list can be scrolled meanwhile. */
const DISTANCES = [0, 0.25, 0.5, 0.75, 1];

/**
 * For lists that hardly anybody leaves at their top. The rows furthest down are spare ones from the start: the first
 * that come into sight need not be built while the list scrolls. Each of them may load a video.
 */
export const WITH_SPARE_ROWS = [...DISTANCES, 1.25, 1.5, 1];

/**
 * How far beyond the screen a list draws its rows: another screen on each side, once those that the
 * member waits for are there.
 */
export function useDrawAhead(distances: readonly number[] = DISTANCES) {
  const { height } = useWindowDimensions();
  const [step, setStep] = useState(0);
  const onLoad = useCallback(() => runAfterInteractions(() => setStep(1)), []);
  useEffect(() => {
    if (step > 0 && step < distances.length - 1) runAfterInteractions(() => setStep(step + 1));
  }, [step, distances]);
  return { drawDistance: distances[step]! * height, maxItemsInRecyclePool: SPARE_ROWS, onLoad };
}
