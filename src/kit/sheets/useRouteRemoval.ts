import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { removeRoute } from './removeRoute';

/**
 * Removes the route of this screen, wherever it stands in the stack by then, and tells once that it is
 * over: also when something else takes the route away, such as a logout.
 */
export function useRouteRemoval(onRemoved: (() => void) | undefined): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  const latestOnRemoved = useRef(onRemoved);
  latestOnRemoved.current = onRemoved;
  const isOver = useRef(false);

  const tellOnce = useCallback(() => {
    if (isOver.current) return;
    isOver.current = true;
    latestOnRemoved.current?.();
  }, []);
  useEffect(() => tellOnce, [tellOnce]);

  return useCallback(() => {
    try {
      tellOnce();
    } finally {
      removeRoute(navigation, key);
    }
  }, [navigation, key, tellOnce]);
}
