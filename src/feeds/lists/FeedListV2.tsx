import { useNavigation } from '@react-navigation/native';
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import {
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
} from 'react';

import type { AppNavigation } from '@/frame/navigation/routes';
import { AnimatedFlashList } from '@/kit/lists/AnimatedFlashList';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import type { FeedRow } from '@/models/feeds/feedRows';
import { withFeedStoreProvider } from '@/posts/contexts/FeedStoreContext';

import { FeedListEmpty } from './FeedListEmpty';
import { getStoreFooter } from './getStoreFooter';
import { type StoreRowsProps, useStoreRows } from './useStoreRows';

const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 500 };

type ListProps = Omit<FlashListProps<FeedRow>, 'data' | 'renderItem' | 'refreshing' | 'onRefresh'>;

export interface FeedListV2Props extends ListProps, StoreRowsProps {
  /** "Your newsfeed is empty" without it. */
  emptyMessage?: ReactNode;
  /** In the place of the rows until the store has loaded. */
  placeholder?: ReactElement | ComponentType;
  /** Whether the list is being refreshed, where the store does not know. */
  refreshing?: boolean;
  /** Takes the place of the store's own refresh when the list is pulled down. */
  onRefresh?: () => unknown;
  afterRefresh?: () => void;
  /** For a list that moves other things while it scrolls. */
  ListComponent?: typeof AnimatedFlashList;
  ref?: Ref<FlashListRef<FeedRow>>;
}

/** A feed of a store for screens that place the list themselves, in a tab or under a sliding header. */
export const FeedListV2 = withFeedStoreProvider(
  observer(function FeedListV2({
    feedStore,
    hideContent,
    displayBoosts,
    emphasizeGroup,
    emptyMessage,
    placeholder,
    refreshing,
    onRefresh,
    afterRefresh,
    ListComponent = AnimatedFlashList,
    ref,
    ...listProps
  }: FeedListV2Props) {
    const list = useRef<FlashListRef<FeedRow>>(null);
    useImperativeHandle(ref, () => list.current!);
    const rows = useStoreRows(
      list,
      { feedStore, hideContent, displayBoosts, emphasizeGroup },
      useNavigation<AppNavigation>(),
    );

    const refresh = async () => {
      await (onRefresh ? onRefresh() : feedStore.refresh());
      afterRefresh?.();
    };

    const { loaded, loading, isEmpty } = feedStore;
    const empty =
      hideContent || !loaded || feedStore.refreshing ? null : (
        <FeedListEmpty emptyMessage={emptyMessage} />
      );
    return (
      <ListComponent
        ref={list}
        {...rows}
        refreshControl={createRefreshControl(
          refreshing ?? feedStore.refreshing,
          () => void refresh(),
        )}
        scrollEventThrottle={16}
        viewabilityConfig={VIEWABILITY}
        ListEmptyComponent={empty}
        ListFooterComponent={
          getStoreFooter(feedStore, loading, placeholder) ??
          // A header that the store has put above its posts is a row too.
          (isEmpty && rows.data.length > 0 ? empty : null)
        }
        {...listProps}
      />
    );
  }),
);
