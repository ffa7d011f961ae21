import { useCallback, useRef } from 'react';

/** Two taps within this time, in milliseconds, are one. */
const DOUBLE_TAP = 400;

/**
 * Makes a press handler ignore a quick second tap, and any tap while the promise it returned is
 * pending: for whatever sends, votes, pays or opens a screen.
 */
export function useSingleTap<Arguments extends unknown[]>(
  onPress: (...args: Arguments) => unknown,
): (...args: Arguments) => Promise<void> {
  const latest = useRef(onPress);
  latest.current = onPress;
  const isBusy = useRef(false);
  const lastTap = useRef(-Infinity);

  return useCallback(async (...args: Arguments) => {
    const now = Date.now();
    if (isBusy.current || now - lastTap.current < DOUBLE_TAP) return;
    lastTap.current = now;
    isBusy.current = true;
    try {
      await latest.current(...args);
    } finally {
      isBusy.current = false;
    }
  }, []);
}
