import { useRef, useState } from 'react';
import { type FlatListProps, PixelRatio, Platform } from 'react-native';

type HeldPosition = Pick<
  FlatListProps<unknown>,
  'maintainVisibleContentPosition' | 'onContentSizeChange' | 'onLayout'
>;

/** For `autoscrollToTopThreshold`, which Android compares with pixels. */
export const toThreshold = (points: number): number =>
  Platform.OS === 'android' ? PixelRatio.getPixelSizeForLayoutSize(points) : points;

/**
 * For a `FlatList` that stays with what is being read while rows come in before it. After each of these it waits to
 * be scrolled, and until then neither reports what is in view nor draws more. Android never scrolls a list that has
 * no room for it: there the position is held only once there is one.
 */
export function useHeldPosition(
  config: HeldPosition['maintainVisibleContentPosition'],
): HeldPosition {
  const heights = useRef({ view: 0, content: 0 });
  const [canScroll, setCanScroll] = useState(false);
  const measure = (changed: Partial<typeof heights.current>) => {
    const { view, content } = Object.assign(heights.current, changed);
    setCanScroll(content > view);
  };
  return {
    maintainVisibleContentPosition: canScroll ? config : undefined,
    onContentSizeChange: (_width, content) => measure({ content }),
    onLayout: ({ nativeEvent }) => measure({ view: nativeEvent.layout.height }),
  };
}
