import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

/** In milliseconds. */
const DELAY = 100;

/** Whether the screen has been in view long enough for its content not to disturb how it slides in. */
export function useShowAfterNavigation(): boolean {
  const [isShown, show] = useState(false);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => show(true), DELAY);
      return () => {
        clearTimeout(timer);
        show(false);
      };
    }, []),
  );
  return isShown;
}
