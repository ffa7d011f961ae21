import { useEffect, useReducer } from 'react';

import { isFontLoaded, loadFonts } from '@/platform/fonts';
import { ICON_FONTS, type IconFont } from './iconFonts';

/** Loads an icon font when the first icon needs it. False until it is there. */
export function useIconFont(font: IconFont): boolean {
  const { family, file } = ICON_FONTS[font];
  const isReady = isFontLoaded(family);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (isReady) return;
    // Without its font an icon stays an empty box of its size; the next one to mount tries again.
    loadFonts({ [family]: file }).then(redraw, () => undefined);
  }, [isReady, family, file]);
  return isReady;
}
