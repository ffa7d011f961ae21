import type { RefObject } from 'react';
import {
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import {
  type ButtonTab,
  TopBarButtonTabBarItem,
  type TopBarButtonTabBarItemProps,
} from './TopBarButtonTabBarItem';
import { useKeptOffset } from './useKeptOffset';

const styles = themedStyleSheet({
  container: ['rowJustifyStart', 'bgPrimaryBackground'],
  scrollContainer: ['paddingBottom', 'paddingLeft3x'],
});

export interface TopBarButtonTabBarProps<Id extends string> extends Pick<
  TopBarButtonTabBarItemProps<Id>,
  'buttonCmp' | 'current' | 'onChange'
> {
  tabs: readonly ButtonTab<Id>[];
  scrollViewContainerStyle?: StyleProp<ViewStyle>;
  /** How far the tabs are scrolled, in points: for a bar that is drawn anew with each tab. */
  offset?: RefObject<number>;
}

/** Tabs as pills, or as texts or icons with a line below, in a row that scrolls when it is too long. */
export function TopBarButtonTabBar<Id extends string>({
  tabs,
  scrollViewContainerStyle,
  offset,
  ...itemProps
}: TopBarButtonTabBarProps<Id>) {
  const scroll = useKeptOffset(offset);
  const window = useWindowDimensions();

  /** What a link or a notification has opened may lie beyond the end of the row. */
  const bringIntoView = ({ x, width }: LayoutRectangle) => {
    if (x + width <= (offset?.current ?? 0) + window.width) return;
    scroll.ref.current?.scrollTo({ x: x + (width - window.width) / 2, animated: false });
  };

  return (
    <View style={styles.container}>
      <ScrollView
        {...scroll}
        accessibilityRole="tablist"
        contentContainerStyle={[styles.scrollContainer, scrollViewContainerStyle]}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {tabs.map((tab) => (
          <TopBarButtonTabBarItem
            key={tab.id}
            {...itemProps}
            onLayout={({ nativeEvent }) => {
              if (tab.id === itemProps.current) bringIntoView(nativeEvent.layout);
            }}
            tab={tab}
          />
        ))}
      </ScrollView>
    </View>
  );
}
