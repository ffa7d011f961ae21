import { useEffect, useReducer } from 'react';

import { isFontLoaded, loadFonts } from '@/platform/fonts';
import { runAfterInteractions } from '../buttons/runAfterInteractions';
import { ICON_FONTS, type IconFont } from './iconFonts';

/** Loads an icon font when the first icon needs it. False until it is there. */
export function useIconFont(font: IconFont): boolean {
  const { family, file } = ICON_FONTS[font];
  const isReady = isFontLoaded(family);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (isReady) return;
    // These fonts are large, and what the icons stand beside can be read without them. Until then an
    // icon is an empty box of its size. After a failure the next one to mount tries again.
    runAfterInteractions(() => {
      loadFonts({ [family]: file }).then(redraw, () => undefined);
    });
  }, [isReady, family, file]);
  return isReady;
}
