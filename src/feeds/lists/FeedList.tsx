import type { FlashListProps, FlashListRef, ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import {
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
} from 'react';
import { StyleSheet, View } from 'react-native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { AnimatedFlashList } from '@/kit/lists/AnimatedFlashList';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import type { FeedRow } from '@/models/feeds/feedRows';
import { withFeedStoreProvider } from '@/posts/contexts/FeedStoreContext';

import { FeedListEmpty } from './FeedListEmpty';
import { getStoreFooter } from './getStoreFooter';
import { type StoreRowsProps, useStoreRows } from './useStoreRows';

const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 300 };

const layout = StyleSheet.create({ container: { flex: 1, overflow: 'hidden' } });

export interface FeedListHandle {
  scrollToTop(animated?: boolean): void;
  scrollToOffset(target: { offset: number; animated?: boolean }): void;
}

type ListProps = Omit<FlashListProps<FeedRow>, 'data' | 'renderItem' | 'refreshing' | 'onRefresh'>;

export interface FeedListProps extends ListProps, Omit<StoreRowsProps, 'emphasizeGroup'> {
  /** Of the screen. Without it a tap on a post opens nothing. */
  navigation?: AppNavigation;
  /** Stands above the first row, and scrolls with them. */
  header?: ReactElement | null;
  /** In the place of the rows until the store has loaded. */
  placeholder?: ReactElement | ComponentType;
  /** "Your newsfeed is empty" without it. */
  emptyMessage?: ReactNode;
  /** Draws a row, in the place of the post. Define it outside of the component, or all are drawn anew. */
  renderActivity?: ListRenderItem<FeedRow>;
  /** Takes the place of the store's own refresh when the list is pulled down. */
  onRefresh?: () => unknown;
  afterRefresh?: () => void;
  /** Whether the list is being refreshed, where the store does not know. */
  refreshing?: boolean;
  /** Lies over the list. */
  bottomComponent?: ReactNode;
  ref?: Ref<FeedListHandle>;
}

/** A feed whose items, pages and state are those of a store. */
export const FeedList = withFeedStoreProvider(
  observer(function FeedList({
    feedStore,
    navigation,
    header,
    placeholder,
    emptyMessage,
    hideContent = false,
    renderActivity,
    displayBoosts,
    onRefresh,
    afterRefresh,
    refreshing,
    bottomComponent,
    progressViewOffset,
    onScroll,
    ref,
    ...listProps
  }: FeedListProps) {
    const list = useRef<FlashListRef<FeedRow>>(null);
    const rows = useStoreRows(list, { feedStore, hideContent, displayBoosts }, navigation);
    useImperativeHandle(ref, () => ({
      scrollToTop: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
      scrollToOffset: (target) => list.current?.scrollToOffset(target),
    }));

    const refresh = async () => {
      await (onRefresh ? onRefresh() : feedStore.refresh());
      afterRefresh?.();
    };

    return (
      <View style={layout.container}>
        <AnimatedFlashList
          ref={list}
          {...rows}
          refreshControl={createRefreshControl(
            refreshing ?? feedStore.refreshing,
            () => void refresh(),
            progressViewOffset,
          )}
          renderItem={renderActivity ?? rows.renderItem}
          scrollEventThrottle={16}
          viewabilityConfig={VIEWABILITY}
          ListEmptyComponent={
            hideContent || !feedStore.loaded || feedStore.refreshing ? null : (
              <FeedListEmpty emptyMessage={emptyMessage} />
            )
          }
          ListFooterComponent={
            hideContent
              ? null
              : getStoreFooter(feedStore, feedStore.loading && !feedStore.refreshing, placeholder)
          }
          ListHeaderComponent={header}
          {...listProps}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          onScroll={onScroll}
        />
        {bottomComponent}
      </View>
    );
  }),
);
