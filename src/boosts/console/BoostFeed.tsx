/*
 * Shows the boosted posts of the network as an endless feed. The query hook supplies the pages and
 * their state; this component decides when to ask for more, what to show at the end of the list
 * and which views to report. Props from the caller are spread last and win over those set here.
 */
import { observer } from 'mobx-react-lite';

import { FeedListCmp, type FeedListCmpProps } from '@/feeds/lists/FeedListCmp';
import { FeedListEmpty } from '@/feeds/lists/FeedListEmpty';
import { FeedListFooter } from '@/feeds/lists/FeedListFooter';
import type { NewsfeedItem } from '@/feeds/lists/mapModels';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { useMetadataService } from '@/models/feeds/useMetadataService';
import { BoostTargetLocation } from '../boostEnums';
import { useInfiniteBoostFeed } from './useInfiniteBoostFeed';

/** The posts that are boosted across the network at the moment. */
export const BoostFeed = observer(function BoostFeed(listProps: Partial<FeedListCmpProps>) {
  const metadata = useMetadataService('feed/boosts', 'featured-content');
  const { query, refresh, entities } = useInfiniteBoostFeed(BoostTargetLocation.newsfeed);
  // `isFetchedAfterMount` keeps the empty message back until this visit has had its own answer.
  const { error, fetchNextPage, hasNextPage, isFetchedAfterMount, isFetching, refetch } = query;

  const loadMore = () => {
    // After an error scrolling asks no more. The footer's reload does: it repeats just the next
    // page if that one failed, otherwise the whole query.
    if (hasNextPage && !isFetching && !error) void fetchNextPage();
  };
  const reportView = (item: NewsfeedItem, index: number) => {
    // The list can hold other items than posts, and those are not reported.
    if (!(item instanceof ActivityModel)) return;
    item.trackView(metadata.getClientMetadata(item, undefined, index));
  };
  return (
    <FeedListCmp
      ListEmptyComponent={isFetchedAfterMount && !isFetching && !error ? <FeedListEmpty /> : null}
      ListFooterComponent={
        <FeedListFooter
          error={error}
          loading={isFetching}
          reload={() => void (query.isFetchNextPageError ? fetchNextPage() : refetch())}
        />
      }
      data={entities}
      emphasizeGroup
      loadMore={loadMore}
      onItemViewed={reportView}
      onRefresh={refresh}
      // Not for what is fetched again by itself: on iOS the spinner pushes the posts down.
      refreshing={isFetchedAfterMount && query.isRefetching}
      {...listProps}
    />
  );
});
