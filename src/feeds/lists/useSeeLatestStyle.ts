import { useEffect, useState } from 'react';
import {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';

import { ScrollDirection, useScrollContext } from '@/kit/lists/ScrollContext';

/** What the button is first shown for, in milliseconds. Only then a reader who goes on hides it. */
const SHOWN_FOR = 5000;
const MOVE = { duration: 300 };
/** How far the button comes up with the list before it stays where it is, in points. */
const RIDE = 65;
const OUT_OF_SIGHT = -500;
/** Between what the list begins with and the button, in points. */
const GAP = 8;

/**
 * Where the button stands that announces new posts over a list: `top` points below the list's own top, or
 * lower, so that it does not cover what can be pressed there.
 *
 * @param listHeader the height of what the list begins with, in points
 */
export function useSeeLatestStyle(count: number, top = 163, listHeader?: SharedValue<number>) {
  const scroll = useScrollContext();
  const hasPosts = count > 0;
  const [canHide, setCanHide] = useState(false);

  useEffect(() => {
    if (!hasPosts) return;
    const timer = setTimeout(() => setCanHide(true), SHOWN_FOR);
    return () => {
      clearTimeout(timer);
      setCanHide(false);
    };
  }, [hasPosts]);

  // Apart from the style, so that scrolling sets the button in motion only when its place is another.
  const place = useDerivedValue(() => {
    const direction = scroll?.scrollDirection.value ?? ScrollDirection.neutral;
    const scrolled = scroll?.scrollY.value ?? 0;
    const start = Math.max(top, (scroll?.headerHeight ?? 0) + (listHeader?.value ?? 0) + GAP);
    const margin = start - RIDE;
    const offset = scrolled < margin ? scrolled : margin + (scroll?.translationY.value ?? 0);
    const isHidden = canHide && direction === ScrollDirection.down;
    return isHidden ? OUT_OF_SIGHT : start - offset;
  }, [canHide, top, listHeader, scroll]);
  return useAnimatedStyle(() => ({ top: withTiming(place.value, MOVE) }), [place]);
}
