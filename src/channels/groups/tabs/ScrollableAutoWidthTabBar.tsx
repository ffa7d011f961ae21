/*
 * Draws a scrollable row of tabs and an underline placed by the measured layouts of the tabs. Each
 * tab reports its layout into state, and the line appears when there is one for every route. From
 * then on the pager's animated position drives the line's shift and stretch, as it does the
 * opacity of the titles, so a swipe needs no render of this component to move them.
 */
import { useState } from 'react';
import { Animated, type LayoutRectangle, Pressable, ScrollView, View } from 'react-native';
import Reanimated, { FadeIn } from 'react-native-reanimated';
import type { NavigationState, Route, SceneRendererProps } from 'react-native-tab-view';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';

/** At both sides of a title, in points. */
const PADDING = 16;
/** Of the line under the tab, before it is stretched to the width of the title. */
const LINE_WIDTH = 100;

const styles = themedStyleSheet({
  bar: ['bgPrimaryBackground', 'borderBottomHair', 'bcolorPrimaryBorder'],
  tabs: ['alignSelfCenterMaxWidth'],
  tab: [{ paddingHorizontal: PADDING, paddingVertical: 12 }],
  lineLayer: [{ position: 'absolute', bottom: 0, left: 0 }],
  line: ['bgLink', { width: LINE_WIDTH, height: 5 }],
});

interface ScrollableAutoWidthTabBarProps extends Pick<SceneRendererProps, 'position' | 'jumpTo'> {
  navigationState: NavigationState<Route>;
}

/** Tabs as wide as their titles, with a line that follows the swipe from one to the next. */
export function ScrollableAutoWidthTabBar({
  navigationState: { routes, index: current },
  position,
  jumpTo,
}: ScrollableAutoWidthTabBarProps) {
  // By route key. Several tabs may report before the next render, so the setter builds on the
  // state before it; with a copy from the render they would overwrite each other.
  const [places, setPlaces] = useState<Record<string, LayoutRectangle>>({});
  // In the order of the routes, whatever the order in which the layouts came. A route without a
  // layout adds an empty array, which `flatMap` flattens away, so the length tells whether all are
  // measured.
  const measured = routes.flatMap(({ key }) => places[key] ?? []);
  // Takes one output for each tab, at the inputs 0, 1, 2 and so on. For the second of three titles
  // the opacities are 0.7, 1 and 0.7, so halfway from the first tab to the second it is 0.85. The
  // clamp holds the end values when the position runs past the first or last tab.
  const follow = (outputRange: number[]) =>
    position.interpolate({
      inputRange: outputRange.map((_, index) => index),
      outputRange,
      extrapolate: 'clamp',
    });

  // The line is centred on the tab and then scaled about its own centre. A tab at x 80 with a
  // width of 92 has a title of 60: the shift is 80 + (92 - 100) / 2 = 76 and the scale 0.6, so the
  // line covers 96 to 156, just as the title does. The shift stands before the scale in the
  // transform, or it would be scaled as well.
  return (
    <View style={styles.bar}>
      <View style={styles.tabs}>
        <ScrollView
          accessibilityRole="tablist"
          horizontal
          keyboardShouldPersistTaps="handled"
          // That is for the page below.
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
        >
          {routes.map(({ key, title }, index) => (
            <Pressable
              key={key}
              accessibilityRole="tab"
              aria-selected={index === current}
              onLayout={({ nativeEvent: { layout } }) =>
                setPlaces((before) => ({ ...before, [key]: layout }))
              }
              onPress={() => jumpTo(key)}
              style={styles.tab}
            >
              <Animated.View
                style={{ opacity: follow(routes.map((_, tab) => (tab === index ? 1 : 0.7))) }}
              >
                <B1 font="medium">{title}</B1>
              </Animated.View>
            </Pressable>
          ))}
          {measured.length === routes.length && (
            <Reanimated.View entering={FadeIn.duration(150)} style={styles.lineLayer}>
              <Animated.View
                style={[
                  styles.line,
                  {
                    transform: [
                      {
                        translateX: follow(
                          measured.map(({ x, width }) => x + (width - LINE_WIDTH) / 2),
                        ),
                      },
                      {
                        scaleX: follow(
                          measured.map(({ width }) => (width - 2 * PADDING) / LINE_WIDTH),
                        ),
                      },
                    ],
                  },
                ]}
              />
            </Reanimated.View>
          )}
        </ScrollView>
      </View>
    </View>
  );
}
