import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import type { LayoutRectangle, ScrollView, ScrollViewProps } from 'react-native';
import useLatestCallback from 'use-latest-callback';

import { shieldApp } from '../buttons/AppShield';

interface TabScroll {
  scrollProps: ScrollViewProps & { ref: RefObject<ScrollView | null> };
  /** Takes where each tab lies. */
  setPlace: (id: string, place: LayoutRectangle) => void;
}

/**
 * For a row of tabs that scrolls sideways: begins where another one was, remembers where it is, and brings
 * the open tab into view, which a link or a notification may have opened.
 */
export function useTabScroll(current: string, keptOffset?: RefObject<number>): TabScroll {
  const ref = useRef<ScrollView>(null);
  // The row before this one may still be there, and scroll.
  const offset = useRef(0);
  const visibleWidth = useRef(0);
  const places = useRef(new Map<string, LayoutRectangle>());

  const showCurrent = useLatestCallback((animated: boolean) => {
    const place = places.current.get(current);
    if (!place || !visibleWidth.current) return;
    const { x, width } = place;
    const end = offset.current + visibleWidth.current;
    if (x >= offset.current && x + width <= end) return;
    // The second of two quick taps would choose the tab that comes into the place of the first.
    shieldApp();
    ref.current?.scrollTo({ x: Math.max(0, x + (width - visibleWidth.current) / 2), animated });
  });

  useLayoutEffect(() => {
    if (keptOffset) offset.current = keptOffset.current;
    if (offset.current) ref.current?.scrollTo({ x: offset.current, animated: false });
  }, [keptOffset]);
  useEffect(() => showCurrent(true), [showCurrent, current]);

  return {
    scrollProps: {
      ref,
      onLayout: ({ nativeEvent }) => {
        visibleWidth.current = nativeEvent.layout.width;
        showCurrent(false);
      },
      onScroll: ({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.x;
        if (keptOffset) keptOffset.current = offset.current;
      },
      // The first tap opens a tab, also while somebody types in a field beside them.
      keyboardShouldPersistTaps: 'handled',
      scrollEventThrottle: 16,
      // A tap on an iPhone's clock moves nothing where more than one view would scroll to its top.
      scrollsToTop: false,
    },
    setPlace: (id, place) => {
      places.current.set(id, place);
      if (id === current) showCurrent(false);
    },
  };
}
