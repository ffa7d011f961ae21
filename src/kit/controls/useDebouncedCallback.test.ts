/*
 * Checks on a fake clock when debounced and throttled functions run, and when the hooks hand out a
 * new one.
 */
import { renderHook } from '@testing-library/react-native';

import { useDebouncedCallback, useThrottledCallback } from './useDebouncedCallback';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('runs a debounced function once, with the last arguments, through redraws', () => {
  const search = jest.fn();
  const { result, rerender } = renderHook(() => useDebouncedCallback(search, 300, []));
  // Calls fall at 0, 100 and 200 ms, each followed by a redraw. If a redraw made a new function,
  // the earlier timers would live on and search for "a" and "ad" too.
  for (const text of ['a', 'ad', 'ada']) {
    result.current(text);
    rerender({});
    jest.advanceTimersByTime(100);
  }
  // The clock stands at 300 here; the run is due at 500, which is 300 ms after the last call.
  jest.advanceTimersByTime(199);
  expect(search).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(search.mock.calls).toEqual([['ada']]);
});

it('runs a throttled function at the start of each window only', () => {
  const refetch = jest.fn();
  const { result } = renderHook(() => useThrottledCallback(refetch, 300, []));
  result.current(0);
  jest.advanceTimersByTime(100);
  result.current(100);
  jest.advanceTimersByTime(300);
  result.current(400);
  // Time enough for a late run of the call at 100, which must not come.
  jest.advanceTimersByTime(1000);
  expect(refetch.mock.calls).toEqual([[0], [400]]);
});

it('makes a new function when a dependency changes', () => {
  // The callback is a new one at each draw, but only the query decides.
  const { result, rerender } = renderHook(
    ({ query }: { query: string }) => useDebouncedCallback(() => undefined, 300, [query]),
    { initialProps: { query: 'a' } },
  );
  const first = result.current;
  rerender({ query: 'a' });
  expect(result.current).toBe(first);
  rerender({ query: 'b' });
  expect(result.current).not.toBe(first);
});
