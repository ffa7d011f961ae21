import { createContext } from 'react';
import type { RefreshControlProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface TabPage {
  /** How far the page is scrolled, in points. */
  offset: SharedValue<number>;
  /** Of the header with the tabs, below which the page begins. */
  headerHeight: number;
  /** With less in it the page could not move the header all the way. */
  minHeight: number;
  refreshControl: React.ReactElement<RefreshControlProps>;
  /** Gets the scroll view when it is there, and nothing when it is gone. */
  onScrollView: (view: ScrollTarget | null) => void;
}

export interface ScrollTarget {
  scrollTo(target: { y: number; animated: boolean }): void;
}

/** What a page of a `HeaderTabView` has to know about the header that it moves. */
export const TabPageContext = createContext<TabPage | null>(null);
