import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import {
  type ButtonTab,
  TopBarButtonTabBarItem,
  type TopBarButtonTabBarItemProps,
} from './TopBarButtonTabBarItem';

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
}

/** Tabs as pills, or as texts or icons with a line below, in a row that scrolls when it is too long. */
export function TopBarButtonTabBar<Id extends string>({
  tabs,
  scrollViewContainerStyle,
  ...itemProps
}: TopBarButtonTabBarProps<Id>) {
  return (
    <View style={styles.container}>
      <ScrollView
        accessibilityRole="tablist"
        contentContainerStyle={[styles.scrollContainer, scrollViewContainerStyle]}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {tabs.map((tab) => (
          <TopBarButtonTabBarItem key={tab.id} {...itemProps} tab={tab} />
        ))}
      </ScrollView>
    </View>
  );
}
