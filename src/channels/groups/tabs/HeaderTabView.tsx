import { type ReactElement, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { type Route, TabView, type TabViewProps } from 'react-native-tab-view';

import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { measureHeight } from '@/platform/measureHeight';

import { type ScrollTarget, TabPageContext } from './TabPageContext';
import type { HeaderTabs } from './useHeaderTabs';

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  // Where it holds nothing to press, a finger scrolls the page below.
  passive: { pointerEvents: 'box-none' },
});

interface HeaderTabViewProps extends Required<
  Pick<TabViewProps<Route>, 'navigationState' | 'onIndexChange' | 'renderScene' | 'renderTabBar'>
> {
  /** Of `useHeaderTabs`. */
  tabs: HeaderTabs;
  /** Stands above the tabs, and moves up as far as it may when a page is scrolled. */
  header: ReactElement;
  /** What stays of the header, in points. */
  minHeaderHeight: number;
  /** Of the page in view. */
  isRefreshing: boolean;
  /** The page in view was pulled down. */
  onStartRefresh: () => void;
}

/** Pages side by side under one header. Each scrolls in a `TabListScrollView`. */
export function HeaderTabView({
  tabs: { offsets, page, collapsibleHeight, headerPosition },
  header,
  minHeaderHeight,
  navigationState,
  onIndexChange,
  renderScene,
  renderTabBar,
  isRefreshing,
  onStartRefresh,
}: HeaderTabViewProps) {
  const [headerHeight, setHeaderHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);
  const way = Math.max(0, headerHeight - minHeaderHeight);
  useLayoutEffect(() => {
    collapsibleHeight.value = way;
  }, [collapsibleHeight, way]);

  // The first page is drawn when the place where it begins is known.
  const headerView = useRef<View>(null);
  const barView = useRef<View>(null);
  useLayoutEffect(() => {
    if (headerView.current) measureHeight(headerView.current, setHeaderHeight);
    if (barView.current) measureHeight(barView.current, setBarHeight);
  }, []);

  const views = useRef<(ScrollTarget | null)[]>([]);
  const [connect] = useState(() =>
    offsets.map((offset, index) => (view: ScrollTarget | null) => {
      views.current[index] = view;
      view?.scrollTo({ y: offset.value, animated: false });
    }),
  );
  /** Scrolls the other pages to where the header stands, so that it stays there when one of them comes. */
  const alignPages = () => {
    const moved = -headerPosition.value;
    offsets.forEach((offset, index) => {
      const y = moved < way ? moved : Math.max(offset.value, way);
      if (index === page.value || y === offset.value) return;
      offset.value = y;
      views.current[index]?.scrollTo({ y, animated: false });
    });
  };

  useLayoutEffect(() => {
    if (page.value === navigationState.index) return;
    alignPages();
    page.value = navigationState.index;
  });

  const motion = useAnimatedStyle(() => ({ transform: [{ translateY: headerPosition.value }] }));
  return (
    <TabView
      lazy
      navigationState={navigationState}
      onIndexChange={onIndexChange}
      onSwipeStart={alignPages}
      renderScene={(scene) => {
        const index = navigationState.routes.indexOf(scene.route);
        const isCurrent = index === navigationState.index;
        const top = headerHeight + barHeight;
        return (
          barHeight > 0 && (
            <TabPageContext
              value={{
                offset: offsets[index]!,
                headerHeight: top,
                minHeight: scene.layout.height + way,
                refreshControl: createRefreshControl(
                  isCurrent && isRefreshing,
                  onStartRefresh,
                  top,
                ),
                onScrollView: connect[index]!,
              }}
            >
              {renderScene(scene)}
            </TabPageContext>
          )
        );
      }}
      renderTabBar={(bar) => (
        <Animated.View pointerEvents="box-none" style={[styles.header, motion]}>
          <View
            ref={headerView}
            onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
            style={styles.passive}
          >
            {header}
          </View>
          <View
            ref={barView}
            onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
          >
            {renderTabBar(bar)}
          </View>
        </Animated.View>
      )}
    />
  );
}
