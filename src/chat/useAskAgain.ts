import { throttle } from 'es-toolkit/function/throttle';
import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import useLatestCallback from 'use-latest-callback';

/** In milliseconds. */
const PATIENCE = 1000;

/**
 * A list itself asks for more once for each length, also when the answer was lost. This asks again whenever
 * the member scrolls near the end.
 *
 * @returns what the list is to tell of each scroll
 */
export function useAskAgain(loadMore: () => unknown, screensAhead: number) {
  const loadLatest = useLatestCallback(() => void loadMore());
  const [ask] = useState(() => throttle(loadLatest, PATIENCE));
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const ahead = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (ahead < layoutMeasurement.height * screensAhead) ask();
  };
}
