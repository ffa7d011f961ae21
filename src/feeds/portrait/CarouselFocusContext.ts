import { createContext, useContext, useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

/** Whether the page around is the one that the carousel shows. */
export const CarouselFocusContext = createContext(false);

/** Whether a finger is turning the carousel. */
export const CarouselHeldContext = createContext(false);

export function useCarouselFocus(): boolean {
  return useContext(CarouselFocusContext);
}

/** Runs each time the page around becomes the one that the carousel shows. */
export function useCarouselFocusEffect(onFocus: () => void): void {
  const isFocused = useCarouselFocus();
  const run = useLatestCallback(onFocus);
  useEffect(() => {
    if (isFocused) run();
  }, [isFocused, run]);
}
