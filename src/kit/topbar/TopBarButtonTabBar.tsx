import type { RefObject } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import {
  type ButtonTab,
  TopBarButtonTabBarItem,
  type TopBarButtonTabBarItemProps,
} from './TopBarButtonTabBarItem';
import { useTabScroll } from './useTabScroll';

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
  const { scrollProps, setPlace } = useTabScroll(itemProps.current, offset);
  return (
    <View style={styles.container}>
      <ScrollView
        {...scrollProps}
        accessibilityRole="tablist"
        contentContainerStyle={[styles.scrollContainer, scrollViewContainerStyle]}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {tabs.map((tab) => (
          <TopBarButtonTabBarItem
            key={tab.id}
            {...itemProps}
            onLayout={({ nativeEvent }) => setPlace(tab.id, nativeEvent.layout)}
            tab={tab}
          />
        ))}
      </ScrollView>
    </View>
  );
}
