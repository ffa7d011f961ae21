/*
 * Connects the trending query to a feed list under a sticky header. The query supplies the rows,
 * the paging and the retry, and in turn learns from the sticky wrapper whether the list is at its
 * top. An error is left to the footer, which also offers the way to try again.
 */
import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';

import { StickyListWrapper } from '@/kit/lists/StickyListWrapper';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { useMetadataService } from '@/models/feeds/useMetadataService';

import { FeedListCmp } from '../lists/FeedListCmp';
import { FeedListEmpty } from '../lists/FeedListEmpty';
import { FeedListFooter } from '../lists/FeedListFooter';
import type { NewsfeedItem } from '../lists/mapModels';
import { NewsfeedPlaceholder } from '../lists/NewsfeedPlaceholder';
import { useStickyTop } from '../lists/useStickyTop';
import { renderInFeedNode } from '../newsfeed/renderInFeedNode';
import { useInfiniteTrendingQuery } from './useInfiniteTrendingQuery';

/** The top posts of the moment, with what the server puts in between. */
export const TrendingList = observer(function TrendingList({ header }: { header: ReactElement }) {
  const metadata = useMetadataService('feed/discovery/search', 'feed');
  const { wrapper, isAtTop } = useStickyTop();
  const trending = useInfiniteTrendingQuery(isAtTop);
  // `isFetchedAfterMount` turns true when the first fetch of this visit has ended, even if rows
  // from an earlier visit are already there. Until then an empty list shows placeholders and the
  // refresh spinner stays off. After an error the empty message gives way to the footer.
  const { isError, isFetching, isFetchedAfterMount } = trending;

  const reportView = (item: NewsfeedItem, index: number) => {
    // Rows that the server puts between the posts are not activities and have no view to track.
    if (!(item instanceof ActivityModel)) return;
    // Positions count from 1 while the index counts from 0, so the first row is reported as 1.
    // Rows in between count too.
    item.trackView(metadata.getClientMetadata(item, undefined, index + 1));
  };

  // `stickyProps` are spread first, so a prop of the same name set below would win over the
  // wrapper's own.
  return (
    <StickyListWrapper
      ref={wrapper}
      header={header}
      renderList={(stickyProps) => (
        <FeedListCmp
          {...stickyProps}
          ListEmptyComponent={
            isError ? null : (
              <FeedListEmpty
                Placeholder={<NewsfeedPlaceholder />}
                showPlaceholder={!isFetchedAfterMount}
              />
            )
          }
          ListFooterComponent={
            <FeedListFooter
              error={trending.error}
              loading={trending.isFetchingNextPage || (isError && isFetching)}
              reload={trending.retry}
            />
          }
          data={trending.entities}
          emphasizeGroup
          generation={trending.generation}
          loadMore={trending.loadMore}
          onItemViewed={reportView}
          onRefresh={trending.refresh}
          // Not for what is fetched again by itself: on iOS the spinner pushes the posts down.
          refreshing={isFetchedAfterMount && trending.isRefetching}
          renderInFeedItems={renderInFeedItem}
        />
      )}
    />
  );
});

/**
 * The list hands over an object with `item`, while `renderInFeedNode` takes the item itself.
 */
const renderInFeedItem = ({ item }: { item: Parameters<typeof renderInFeedNode>[0] }) =>
  renderInFeedNode(item);
