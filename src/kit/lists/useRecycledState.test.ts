/*
 * Hands one hook from entity to entity, as a list does with its rows, and keeps the first setter
 * for later.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useRecycledState } from './useRecycledState';

test('each entity starts over, and late answers for the one before change nothing', () => {
  const { result, rerender } = renderHook(
    ({ guid }: { guid: string }) => useRecycledState('new', guid),
    { initialProps: { guid: '1' } },
  );
  const [, setFirst] = result.current;
  act(() => setFirst('failed'));
  expect(result.current[0]).toBe('failed');

  rerender({ guid: '2' });
  expect(result.current[0]).toBe('new');
  act(() => result.current[1]('loaded'));
  // This setter still carries guid 1, while the latest is 2, so it is dropped.
  act(() => setFirst('late'));
  expect(result.current[0]).toBe('loaded');
});
