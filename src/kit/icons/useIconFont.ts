import { isLoaded, loadAsync } from 'expo-font';
import { useEffect, useReducer } from 'react';

import { ICON_FONTS, type IconFont } from './iconFonts';

/** Loads an icon font when the first icon needs it. False until it is there. */
export function useIconFont(font: IconFont): boolean {
  const { family, file } = ICON_FONTS[font];
  const isReady = isLoaded(family);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (isReady) return;
    // Without its font an icon stays an empty box of its size; the next one to mount tries again.
    loadAsync({ [family]: file }).then(redraw, () => undefined);
  }, [isReady, family, file]);
  return isReady;
}
