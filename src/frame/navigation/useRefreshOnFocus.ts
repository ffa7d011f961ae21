import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import useLatestCallback from 'use-latest-callback';

/** Calls the function each time the member comes back to the screen. */
export function useRefreshOnFocus(refresh: () => unknown): void {
  const isFirst = useRef(true);
  const callLatest = useLatestCallback(refresh);
  useFocusEffect(
    useCallback(() => {
      if (!isFirst.current) callLatest();
      isFirst.current = false;
    }, [callLatest]),
  );
}
