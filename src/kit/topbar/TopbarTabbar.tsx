import type { ReactNode, RefObject } from 'react';
import { ScrollView, type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { B1, B2 } from '../typography/texts';
import { useTabScroll } from './useTabScroll';

const tab = ['paddingVertical2x', 'marginTop', 'marginHorizontal3x', 'borderBottom5x'] as const;

/** Up to the next tab: some titles are short. */
const BESIDE = { left: 12, right: 12 };

const styles = themedStyleSheet({
  container: ['rowJustifyStart', 'borderBottom', 'bcolorPrimaryBorder'],
  scrollContainer: ['marginHorizontal2x', 'paddingRight4x'],
  tabCurrent: [...tab, 'bcolorTabBorder'],
  tab: [...tab, 'bcolorTransparent'],
});

export interface TopbarTab<Id extends string = string> {
  id: Id;
  title: string;
  subtitle?: string;
  testID?: string;
}

export interface TopbarTabbarProps<Id extends string> {
  tabs: readonly TopbarTab<Id>[];
  /** The id of the tab that is open. */
  current: Id;
  /** Is also called for the tab that is open: some lists refresh then. */
  onChange: (id: Id) => void;
  containerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  /** Stands after the tabs. */
  right?: ReactNode;
  /** How far the tabs are scrolled, in points: for a bar that is drawn anew with each tab. */
  offset?: RefObject<number>;
}

/** Text tabs in a row that scrolls when it is too long. */
export function TopbarTabbar<Id extends string>({
  tabs,
  current,
  onChange,
  containerStyle,
  tabStyle,
  right,
  offset,
}: TopbarTabbarProps<Id>) {
  const { scrollProps, setPlace } = useTabScroll(current, offset);
  return (
    <View style={[styles.container, containerStyle]}>
      <ScrollView
        {...scrollProps}
        accessibilityRole="tablist"
        contentContainerStyle={styles.scrollContainer}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {tabs.map(({ id, title, subtitle, testID }) => (
          <TouchableOpacity
            key={id}
            accessibilityRole="tab"
            aria-selected={id === current}
            hitSlop={BESIDE}
            onLayout={({ nativeEvent }) => setPlace(id, nativeEvent.layout)}
            onPress={() => onChange(id)}
            style={[id === current ? styles.tabCurrent : styles.tab, tabStyle]}
            testID={testID}
          >
            <B1 color={id === current ? 'primary' : 'secondary'} font="medium">
              {title}
            </B1>
            {subtitle ? <B2 vertical="XXXS">{subtitle}</B2> : null}
          </TouchableOpacity>
        ))}
      </ScrollView>
      {right}
    </View>
  );
}
