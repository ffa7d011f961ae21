import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

/** For a row that scrolls sideways: begins where another one was, and remembers where it is. */
export function useKeptOffset(offset?: RefObject<number>): Pick<
  ScrollViewProps,
  'onScroll' | 'scrollEventThrottle'
> & {
  ref: RefObject<ScrollView | null>;
} {
  const ref = useRef<ScrollView>(null);
  useLayoutEffect(() => {
    if (offset?.current) ref.current?.scrollTo({ x: offset.current, animated: false });
  }, [offset]);
  return {
    ref,
    onScroll: ({ nativeEvent }) => {
      if (offset) offset.current = nativeEvent.contentOffset.x;
    },
    scrollEventThrottle: 16,
  };
}
