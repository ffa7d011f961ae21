import { type RefObject, useEffect, useLayoutEffect, useReducer } from 'react';
import type { View } from 'react-native';

/** A screen freezes a moment after the one that takes its place has thawed, in milliseconds. */
const FREEZING_TIME = 100;

let drawAgain: (() => void) | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function calmSoon(): void {
  clearTimeout(timer);
  timer = setTimeout(() => drawAgain?.(), FREEZING_TIME);
}

/**
 * React tries frozen screens again after it has drawn. Where two have frozen one after the other, each try leaves
 * the other for the next, a thousand times a second and without an end. Once anything else is drawn, it tries both
 * at once and rests.
 */
export function FrozenScreensCalmer(): null {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    drawAgain = draw;
    return () => {
      drawAgain = undefined;
    };
  }, []);
  return null;
}

/** Phones leave the screens below the one in view as they are. */
export function keepCoveredScreensInShape(): void {}

/** Screen readers pass over what is covered, and the keyboard follows them. */
export function useCovered(_view: RefObject<View | null>, _isCovered: boolean): void {
  // A screen's layout effects end while it is frozen.
  useLayoutEffect(() => {
    calmSoon();
    return calmSoon;
  }, []);
}
