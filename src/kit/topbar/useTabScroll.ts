import { type RefObject, useLayoutEffect, useRef } from 'react';
import {
  type LayoutRectangle,
  type ScrollView,
  type ScrollViewProps,
  useWindowDimensions,
} from 'react-native';

interface TabScroll {
  scrollProps: Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> & {
    ref: RefObject<ScrollView | null>;
  };
  /** Takes where the open tab lies: one that a link or a notification has opened may be out of sight. */
  bringIntoView: (tab: LayoutRectangle) => void;
}

/** For a row of tabs that scrolls sideways: begins where another one was, and remembers where it is. */
export function useTabScroll(offset?: RefObject<number>): TabScroll {
  const ref = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  useLayoutEffect(() => {
    if (offset?.current) ref.current?.scrollTo({ x: offset.current, animated: false });
  }, [offset]);
  return {
    scrollProps: {
      ref,
      onScroll: ({ nativeEvent }) => {
        if (offset) offset.current = nativeEvent.contentOffset.x;
      },
      scrollEventThrottle: 16,
    },
    bringIntoView: ({ x, width }) => {
      if (x + width <= (offset?.current ?? 0) + window.width) return;
      ref.current?.scrollTo({ x: x + (width - window.width) / 2, animated: false });
    },
  };
}
