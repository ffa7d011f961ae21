import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Platform, type ScrollViewProps, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { measureHeight } from '@/platform/measureHeight';

import { AnimatedFlashList } from './AnimatedFlashList';
import { BELOW_BUTTON } from './BELOW_BUTTON';
import { ScrollContext, ScrollDirection } from './ScrollContext';
import { settleHeader, slideHeader } from './slidingHeader';

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});

/** A browser does not tell a finger from a fling: there, the header follows both. */
const ALWAYS_DRAGGING = Platform.OS === 'web';

interface StickyListProps extends Pick<
  ScrollViewProps,
  'onScroll' | 'contentContainerStyle' | 'scrollEventThrottle'
> {
  ListComponent: typeof AnimatedFlashList;
}

export interface StickyListHandle {
  /** How far the list is scrolled, in points. */
  getScrollPosition(): number;
}

export type StickyListWrapperProps<ListProps extends object> = ListProps & {
  /** Slides out of sight while the list is scrolled down, and back while it is scrolled up. */
  header?: ReactNode;
  /** Gets what is not meant for the wrapper, and what ties the list to the header. */
  renderList: (props: ListProps & StickyListProps) => ReactElement;
  /** Lies over the list and the header. */
  bottomComponent?: ReactNode;
  ref?: Ref<StickyListHandle>;
};

export function StickyListWrapper<ListProps extends object = object>({
  header,
  renderList,
  bottomComponent,
  ref,
  ...listProps
}: StickyListWrapperProps<ListProps>) {
  const [headerHeight, setHeaderHeight] = useState(0);
  const translationY = useSharedValue(0);
  const scrollY = useSharedValue(0);
  const scrollDirection = useSharedValue(ScrollDirection.neutral);
  const isDragging = useSharedValue(ALWAYS_DRAGGING);

  const settle = (y: number) => {
    'worklet';
    const rest = settleHeader(translationY.value, y, headerHeight);
    if (rest !== translationY.value) translationY.value = withTiming(rest);
  };
  const onScroll = useAnimatedScrollHandler(
    {
      onScroll: ({ contentOffset }) => {
        const before = {
          translationY: translationY.value,
          scrollY: scrollY.value,
          scrollDirection: scrollDirection.value,
        };
        const now = slideHeader(before, contentOffset.y, headerHeight, isDragging.value);
        // Whatever is assigned ends the header's way to its rest.
        if (now.translationY !== before.translationY) translationY.value = now.translationY;
        scrollY.value = now.scrollY;
        scrollDirection.value = now.scrollDirection;
      },
      onBeginDrag: () => {
        isDragging.value = true;
      },
      onEndDrag: ({ contentOffset }) => {
        isDragging.value = false;
        settle(contentOffset.y);
      },
      // A fling from the top may leave it half-way.
      onMomentumEnd: ({ contentOffset }) => settle(contentOffset.y),
    },
    [headerHeight],
  );
  const headerStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -translationY.value }],
  }));
  const scrollState = useMemo(
    () => ({ translationY, scrollY, headerHeight, scrollDirection }),
    [translationY, scrollY, headerHeight, scrollDirection],
  );
  const contentContainerStyle = useMemo(
    () => ({ ...BELOW_BUTTON, paddingTop: headerHeight }),
    [headerHeight],
  );

  // Before the first frame, so that no row jumps out from under the header.
  const headerView = useRef<View>(null);
  useLayoutEffect(() => {
    if (headerView.current) measureHeight(headerView.current, setHeaderHeight);
  }, []);

  useImperativeHandle(ref, () => ({ getScrollPosition: () => scrollY.value }), [scrollY]);

  return (
    <ScrollContext value={scrollState}>
      <View style={styles.container}>
        {/* First, as it is read and reached first; it lies on top by its style. */}
        <Animated.View
          ref={headerView}
          // From the keyboard: what has the focus must be in sight.
          onFocus={() => {
            translationY.value = withTiming(0);
          }}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
          style={[styles.header, headerStyle]}
        >
          {header}
        </Animated.View>
        {renderList({
          ...(listProps as unknown as ListProps),
          ListComponent: AnimatedFlashList,
          scrollEventThrottle: 16,
          onScroll,
          contentContainerStyle,
        })}
        {bottomComponent}
      </View>
    </ScrollContext>
  );
}
