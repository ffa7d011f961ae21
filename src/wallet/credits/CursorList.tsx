import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import { type ReactElement, useState } from 'react';

import { FeedListFooter } from '@/feeds/lists/FeedListFooter';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { FROM_TOP } from '@/kit/lists/FROM_TOP';
import type { CursorPages } from './useCursorPages';

const styles = themedStyleSheet({
  list: ['flexContainer', 'bgPrimaryBackground'],
  content: ['paddingBottom6x'],
});

interface CursorListProps<Edge> {
  pages: CursorPages<Edge>;
  /** By default in the order of the server. */
  edges?: Edge[];
  /** Further pages come above the rows that are there, which stay under the reader's eyes. */
  growsAbove?: boolean;
  getKey: (edge: Edge) => string;
  renderItem: ListRenderItem<Edge>;
  header: ReactElement;
  /** In the place of a list without entries. */
  empty?: ReactElement;
}

/** Draws what is read page by page, with what comes before and after it. */
export function CursorList<Edge>({
  pages,
  edges = pages.data,
  growsAbove,
  getKey,
  renderItem,
  header,
  empty,
}: CursorListProps<Edge>) {
  const { error, isLoading, isSuccess, loadMore, refetch, retry } = pages;
  // The list is fetched by itself as well, and then nothing spins above it.
  const [isPulled, setPulled] = useState(false);
  const refresh = async () => {
    setPulled(true);
    await refetch();
    setPulled(false);
  };
  return (
    <FlashList
      ListEmptyComponent={isSuccess ? empty : null}
      ListFooterComponent={<FeedListFooter error={error} loading={isLoading} reload={retry} />}
      ListHeaderComponent={header}
      contentContainerStyle={styles.content}
      data={edges}
      keyExtractor={getKey}
      maintainVisibleContentPosition={growsAbove ? undefined : FROM_TOP}
      onEndReached={loadMore}
      refreshControl={createRefreshControl(isPulled, () => void refresh(), 0)}
      renderItem={renderItem}
      style={styles.list}
    />
  );
}
