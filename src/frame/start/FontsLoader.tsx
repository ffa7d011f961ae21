import { loadAsync, useFonts } from 'expo-font';
import type { PropsWithChildren } from 'react';

import { TEXT_FACES } from '@/kit/typography/textFaces';

/** To be called as early as possible: the first screen waits for its letters. */
export function loadFonts(): void {
  // The component below hears of a failure.
  loadAsync(TEXT_FACES).catch(() => undefined);
}

/** Keeps the app back until its letters are there. One that cannot be had is drawn in the system's own. */
export function FontsLoader({ children }: PropsWithChildren) {
  const [areLoaded, failure] = useFonts(TEXT_FACES);
  return areLoaded || failure ? children : null;
}
