import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { removeRoute } from '@/kit/sheets/removeRoute';

/**
 * Closes this screen, whatever lies on top of it by then. Answers false when it is gone already: what was
 * waited for comes too late, and no other screen is closed in its place.
 */
export function useCloseOnce(): () => boolean {
  const navigation = useNavigation();
  const { key } = useRoute();
  // A stack that is gone as a whole still names the screens that it had.
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return useCallback(() => !isGone.current && removeRoute(navigation, key), [navigation, key]);
}
