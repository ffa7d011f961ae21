/*
 * Ties a scroll view to the header above it through the page context: the scroll offset goes out
 * into a shared value, and the header's height comes in as padding. Without that context it
 * throws.
 */
import { type Ref, useContext, useImperativeHandle, useLayoutEffect } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';

import { TabPageContext } from './TabPageContext';

interface TabListScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** The scroll view of a page of a `HeaderTabView`: lists take it as their `renderScrollComponent`. */
export function TabListScrollView({
  ref,
  contentContainerStyle,
  ...props
}: TabListScrollViewProps) {
  const page = useContext(TabPageContext);
  if (!page) throw new Error('A TabListScrollView belongs into a HeaderTabView');
  const { offset, headerHeight, minHeight, onScrollView, refreshControl } = page;
  const view = useAnimatedRef<ScrollView>();
  // The animated ref holds the view, so the caller's ref is given the same instance through a
  // handle.
  useImperativeHandle(ref, () => view.current!, [view]);

  useLayoutEffect(() => {
    // `HeaderTabView` answers this by scrolling the view to the offset stored for its page.
    onScrollView(view.current);
    // After this no alignment of the pages reaches a view that is gone.
    return () => onScrollView(null);
  }, [view, onScrollView]);

  // The spread comes first, so a list cannot replace the padding, the refresh control or the
  // offset.
  return (
    <Animated.ScrollView
      {...props}
      ref={view}
      contentContainerStyle={[contentContainerStyle, { paddingTop: headerHeight, minHeight }]}
      refreshControl={refreshControl}
      scrollViewOffset={offset}
    />
  );
}
