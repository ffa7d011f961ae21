import { type PropsWithChildren, useEffect, useState } from 'react';

import { isFontLoaded, loadFonts } from '@/platform/fonts';
import { TEXT_FACES } from './textFaces';

/** To be called as early as possible: the first screen waits for its letters. */
export function loadTextFonts(): void {
  // The component below hears of a failure.
  loadFonts(TEXT_FACES).catch(() => undefined);
}

/** Keeps the app back until its letters are there. One that cannot be had is drawn in the system's own. */
export function FontsLoader({ children }: PropsWithChildren) {
  const [isDone, setDone] = useState(() => Object.keys(TEXT_FACES).every(isFontLoaded));
  useEffect(() => {
    const finish = () => setDone(true);
    loadFonts(TEXT_FACES).then(finish, finish);
  }, []);
  return isDone && children;
}
