import { useCallback, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { runAfterInteractions } from '@/platform/runAfterInteractions';

/**
 * How far beyond the screen a list draws its rows: another screen on each side, once those that the
 * member waits for are there.
 */
export function useDrawAhead(): { drawDistance: number; onLoad: () => void } {
  const { height } = useWindowDimensions();
  const [isShown, setShown] = useState(false);
  const onLoad = useCallback(() => runAfterInteractions(() => setShown(true)), []);
  return { drawDistance: isShown ? height : 0, onLoad };
}
