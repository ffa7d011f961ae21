import { type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

/**
 * In browsers the navigators take covered screens out of the page's layout. Their lists would then
 * measure rows without any height, and forget how far the member had read.
 */
export function keepCoveredScreensInShape(): void {
  const style = document.createElement('style');
  style.textContent = `[aria-hidden="true"][style*="display: none"] {
    display: flex !important;
    visibility: hidden;
  }`;
  document.head.append(style);
}

/** Lets the keyboard pass over a screen while another covers it, and brings it back to where it was. */
export function useCovered(view: RefObject<View | null>, isCovered: boolean): void {
  useLayoutEffect(() => {
    // In a browser a view is its element.
    const element = view.current as unknown as HTMLElement;
    if (!isCovered) return undefined;
    const focused = document.activeElement as HTMLElement | null;
    element.inert = true;
    return () => {
      element.inert = false;
      focused?.focus({ preventScroll: true });
    };
  }, [view, isCovered]);
}
