/*
 * Wraps `FlashList` with what the chat lists share: keys, pull to refresh, a spinner for the first
 * load and reading on at the end. Callers own the data and its queries and supply the row.
 */
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import type { ReactElement } from 'react';

import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { FROM_TOP } from '@/kit/lists/FROM_TOP';
import { useUniqueRows } from '@/kit/lists/useUniqueRows';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';

import { useAskAgain } from '../useAskAgain';

/** How far before its end a list asks for more. */
const SCREENS_AHEAD = 0.5;

/**
 * The one thing a row must have: `node.id` is its identity in the list.
 */
interface Entry {
  node: { id: string };
}

interface ChatRoomListProps<Row extends Entry> extends Pick<
  FlashListProps<Row>,
  'renderItem' | 'ListHeaderComponent' | 'contentContainerStyle'
> {
  data: readonly Row[];
  refreshing: boolean;
  onRefresh: () => unknown;
  /**
   * Reached from two sides, the list's own end event and the scroll handler of `useAskAgain`, so
   * it has to bear being called repeatedly.
   */
  onEndReached: () => unknown;
  isLoading: boolean;
  /** In the place of a list without rows. */
  Empty?: ReactElement;
}

/** A list of conversations or of members. */
export function ChatRoomList<Row extends Entry>({
  data,
  refreshing,
  onRefresh,
  onEndReached,
  isLoading,
  Empty,
  ...listProps
}: ChatRoomListProps<Row>) {
  // The caller's props are spread first, so those set below win over them. `Empty` has to wait
  // until `isLoading` is false; before that an empty list shows the spinner.
  return (
    <FlashList
      {...listProps}
      ListEmptyComponent={isLoading ? <CenteredLoading /> : Empty}
      data={useUniqueRows(data, getKey)}
      keyExtractor={getKey}
      maintainVisibleContentPosition={FROM_TOP}
      onEndReached={() => void onEndReached()}
      onEndReachedThreshold={SCREENS_AHEAD}
      onScroll={useAskAgain(onEndReached, SCREENS_AHEAD)}
      refreshControl={createRefreshControl(refreshing, () => void onRefresh())}
    />
  );
}

/**
 * Both `useUniqueRows` and the list's `keyExtractor` use this, so they agree on which rows are the
 * same.
 */
const getKey = ({ node }: Entry) => node.id;
