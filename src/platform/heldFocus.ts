import { type RefObject, useEffect } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Brings the screen reader into a view that opens above the others. */
export function useHeldFocus(view: RefObject<View | null>, isHeld: boolean): void {
  useEffect(() => {
    if (isHeld && view.current) AccessibilityInfo.sendAccessibilityEvent(view.current, 'focus');
  }, [view, isHeld]);
}
