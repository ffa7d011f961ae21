/*
 * Runs the hook on a faked clock with handlers whose promises the test holds, so that the wait
 * between taps and the wait for the answer can be told apart.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useSingleTap } from './useSingleTap';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('ignores a quick second tap and taps while the first one works', async () => {
  let finish = () => {};
  const onPress = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  const { result } = renderHook(() => useSingleTap(onPress));
  const tapAfter = async (milliseconds: number) => {
    jest.advanceTimersByTime(milliseconds);
    await act(async () => void result.current());
  };

  await tapAfter(0);
  await tapAfter(100);
  await tapAfter(5000);
  expect(onPress).toHaveBeenCalledTimes(1);

  await act(async () => finish());
  await tapAfter(5000);
  expect(onPress).toHaveBeenCalledTimes(2);

  await act(async () => finish());
  // After this and the 5000 ms, the clock is 3,595,000 ms behind the last tap, a distance above
  // 400, so the tap counts.
  jest.setSystemTime(Date.now() - 3_600_000);
  await tapAfter(5000);
  expect(onPress).toHaveBeenCalledTimes(3);
});

test('the next entity in a recycled row does not wait for the one before', () => {
  // It stays pending for good, so a second call can come from a fresh guard alone.
  const onPress = jest.fn(() => new Promise(() => {}));
  const { result, rerender } = renderHook(
    ({ guid }: { guid: string }) => useSingleTap(onPress, guid),
    {
      initialProps: { guid: '1' },
    },
  );
  void result.current();
  rerender({ guid: '2' });
  void result.current();
  expect(onPress).toHaveBeenCalledTimes(2);
});
