import { createFocusTrap, type FocusTrap } from 'focus-trap';
import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Shared, so that the view opened last has the focus and the one below gets it back. */
const trapStack: FocusTrap[] = [];

const EVENTS = ['focusin', 'keydown'] as const;

/**
 * Keeps the keyboard's focus inside the view while it is held, and gives it back afterwards. What the
 * view holds cannot be reached before.
 */
export function useHeldFocus(view: RefObject<View | null>, isHeld: boolean): void {
  // Read while drawing: a field in the view may take the focus before the effect runs.
  const opener = useRef<Element | null>(null);
  opener.current = isHeld ? (opener.current ?? document.activeElement) : null;

  useEffect(() => {
    // In the browser a view is its element.
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    element.inert = !isHeld;
    if (!isHeld) return;

    const previous = opener.current as HTMLElement | null;
    // Where the focus starts nothing can be pressed, so it needs no frame.
    element.style.outline = 'none';
    const trap = createFocusTrap(element, {
      // A field that took the focus for itself keeps it.
      initialFocus: () =>
        element.contains(document.activeElement)
          ? (document.activeElement as HTMLElement)
          : (element.querySelector<HTMLElement>('[data-wantsfocus]') ?? element),
      fallbackFocus: element,
      setReturnFocus: previous ?? false,
      allowOutsideClick: true,
      escapeDeactivates: false,
      // What slides in is still out of sight: scrolling to it would tear the page.
      preventScroll: true,
      trapStack,
    });
    trap.activate();

    // A screen that covers the view has the keyboard to itself: the trap would keep its events from it.
    const followCover = () => {
      if (element.closest('[inert]')) trap.pause();
      else trap.unpause();
    };
    // On the window they are heard before the trap hears them.
    EVENTS.forEach((event) => window.addEventListener(event, followCover, true));
    return () => {
      EVENTS.forEach((event) => window.removeEventListener(event, followCover, true));
      trap.deactivate();
    };
  }, [view, isHeld]);
}
