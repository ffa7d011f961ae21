import { useRef, useState } from 'react';
import { PixelRatio, Platform, type FlatListProps } from 'react-native';

type HeldPosition = Pick<
  FlatListProps<unknown>,
  'maintainVisibleContentPosition' | 'onContentSizeChange' | 'onLayout'
>;

type Config = { minIndexForVisible: number; autoscrollToTopThreshold: number };

/** Android compares the threshold with pixels, though it is given in points as everywhere. */
const inNativeUnits = (config: Config): Config =>
  Platform.OS === 'android'
    ? {
        ...config,
        autoscrollToTopThreshold: PixelRatio.getPixelSizeForLayoutSize(
          config.autoscrollToTopThreshold,
        ),
      }
    : config;

/**
 * For a `FlatList` that stays with what is being read while rows come in before it. After each of these it waits to
 * be scrolled, and until then neither reports what is in view nor draws more. Android never scrolls a list that has
 * no room for it: there the position is held only once there is one.
 */
export function useHeldPosition(config: Config | undefined): HeldPosition {
  const heights = useRef({ view: 0, content: 0 });
  const [canScroll, setCanScroll] = useState(false);
  const measure = (changed: Partial<typeof heights.current>) => {
    const { view, content } = Object.assign(heights.current, changed);
    setCanScroll(content > view);
  };
  return {
    maintainVisibleContentPosition: canScroll && config ? inNativeUnits(config) : undefined,
    onContentSizeChange: (_width, content) => measure({ content }),
    onLayout: ({ nativeEvent }) => measure({ view: nativeEvent.layout.height }),
  };
}
