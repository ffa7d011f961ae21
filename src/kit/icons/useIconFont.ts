import { useEffect, useReducer } from 'react';
import { Platform } from 'react-native';

import { isFontLoaded, loadFonts } from '@/platform/fonts';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { ICON_FONTS, type IconFont } from './iconFonts';

/** Those of the tabs, the bar above the posts and the posts themselves. Android has them from its configuration. */
const FIRST_FONTS = ['material', 'material-community', 'ionicon'] as const;

/** To be called before the letters are asked for: an iPhone then has these icons in the first frame, too. */
export function loadFirstIcons(): void {
  if (Platform.OS === 'web') return;
  for (const font of FIRST_FONTS) {
    const { family, file } = ICON_FONTS[font];
    // Each icon asks again.
    loadFonts({ [family]: file }).catch(() => undefined);
  }
}

/** Loads an icon font when the first icon needs it. False until it is there. */
export function useIconFont(font: IconFont): boolean {
  const { family, file } = ICON_FONTS[font];
  const isReady = isFontLoaded(family);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (isReady) return;
    // Until then an icon is an empty box of its size. After a failure the next one to mount tries again.
    const load = () => void loadFonts({ [family]: file }).then(redraw, () => undefined);
    // A phone has these fonts at hand. A page can be read before them, and they are large.
    if (Platform.OS === 'web') runAfterInteractions(load);
    else load();
  }, [isReady, family, file]);
  return isReady;
}
