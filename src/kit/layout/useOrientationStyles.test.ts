/*
 * Turns a simulated window and checks that the hook resolves its `portrait` values anew, both in
 * plain records and inside lists.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';

import '@/registerServices';

import { portrait, useOrientationStyles } from './useOrientationStyles';

const turnTo = (width: number, height: number) =>
  act(() => Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } }));

test('values follow the orientation, in records, in lists and in the records of lists', () => {
  turnTo(400, 800);
  const { result } = renderHook(() =>
    useOrientationStyles({
      record: { width: portrait(10, 20), height: 5 },
      list: ['flexContainer', portrait('paddingTop2x'), { margin: portrait(1, 2) }],
    }),
  );
  const flatten = () => ({
    record: StyleSheet.flatten(result.current.record),
    list: StyleSheet.flatten(result.current.list),
  });

  expect(flatten()).toEqual({
    record: { width: 10, height: 5 },
    list: { flex: 1, paddingTop: 8, margin: 1 },
  });
  // A square window is not taller than wide, so the second values count: width 20 and margin 2.
  // The padding was given none and drops out of the list.
  turnTo(800, 800);
  expect(flatten()).toEqual({ record: { width: 20, height: 5 }, list: { flex: 1, margin: 2 } });
});
