import { debounce } from 'es-toolkit/function/debounce';
import { throttle } from 'es-toolkit/function/throttle';
import type { DependencyList } from 'react';

import { useRemade } from '../layout/useRemade';

/**
 * The function, run with the last arguments once it has not been called for the wait, in milliseconds.
 * It stays the same until the wait or a dependency changes.
 */
export function useDebouncedCallback<Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  wait = 300,
  dependencies: DependencyList,
): (...args: Arguments) => void {
  return useRemade(() => debounce(callback, wait), [wait, ...dependencies]);
}

/** The function, run at once, but not again within the wait, in milliseconds. */
export function useThrottledCallback<Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  wait = 300,
  dependencies: DependencyList,
): (...args: Arguments) => void {
  return useRemade(() => throttle(callback, wait, { edges: ['leading'] }), [wait, ...dependencies]);
}
