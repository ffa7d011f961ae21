import { createContext, useContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

export enum ScrollDirection {
  neutral,
  up,
  down,
}

export interface ScrollState {
  /** How far the header is pushed out of sight, in points; negative while the list is pulled down. */
  translationY: SharedValue<number>;
  /** How far the list is scrolled, in points. */
  scrollY: SharedValue<number>;
  /** 0 until it is measured. */
  headerHeight: number;
  /** Of the last scroll that was more than a tremble. */
  scrollDirection: SharedValue<ScrollDirection>;
}

/** How the list under a sliding header is scrolled. */
export const ScrollContext = createContext<ScrollState | undefined>(undefined);

/** Nothing outside a `StickyListWrapper`. */
export function useScrollContext(): ScrollState | undefined {
  return useContext(ScrollContext);
}
