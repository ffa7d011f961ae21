import { useEffect, useState } from 'react';
import { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { ScrollDirection, useScrollContext } from '@/kit/lists/ScrollContext';

/** What the button is first shown for, in milliseconds. Only then a reader who goes on hides it. */
const SHOWN_FOR = 5000;
const MOVE = { duration: 300 };
/** How far the button comes up with the list before it stays where it is, in points. */
const RIDE = 65;
const OUT_OF_SIGHT = -500;

/** Where the button stands that announces new posts over a list: `top` points below the list's own top. */
export function useSeeLatestStyle(count: number, top = 163) {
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
    const margin = top - RIDE;
    const offset = scrolled < margin ? scrolled : margin + (scroll?.translationY.value ?? 0);
    const isHidden = canHide && direction === ScrollDirection.down;
    return isHidden ? OUT_OF_SIGHT : top - offset;
  }, [canHide, top, scroll]);
  return useAnimatedStyle(() => ({ top: withTiming(place.value, MOVE) }), [place]);
}
