import { useRef } from 'react';

import { useRemade } from '../layout/useRemade';

/** Two taps within this time, in milliseconds, are one. */
export const DOUBLE_TAP = 400;

/**
 * Makes a press handler ignore a quick second tap, and any tap while the promise it returned is
 * pending: for whatever sends, votes, pays or opens a screen.
 *
 * @param recyclerId what a row of a list shows: its button is free again when the row shows another
 */
export function useSingleTap<Arguments extends unknown[]>(
  onPress: (...args: Arguments) => unknown,
  recyclerId?: unknown,
): (...args: Arguments) => Promise<void> {
  const latest = useRef(onPress);
  latest.current = onPress;
  return useRemade(() => {
    let isBusy = false;
    let lastTap = -Infinity;
    return async (...args: Arguments) => {
      const now = Date.now();
      // The phone may have set its clock back since.
      if (isBusy || Math.abs(now - lastTap) < DOUBLE_TAP) return;
      lastTap = now;
      isBusy = true;
      try {
        await latest.current(...args);
      } finally {
        isBusy = false;
      }
    };
  }, [recyclerId]);
}
