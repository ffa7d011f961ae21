/*
 * Shows the newsfeed of the chosen type and ties the list, its query and the stores together. The
 * rows come from useInfiniteNewsfeed, which in turn can ask whether the list is at its top and
 * where the member is reading. The scroll position is not kept in state: handlers ask the two refs
 * at the moment they run. As an observer the screen renders again when the store's feed type
 * changes, and so asks for the other feed.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import useLatestCallback from 'use-latest-callback';

import { IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Part } from '@/frame/navigation/parts';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { preloadScreen } from '@/frame/navigation/screens';
import { StickyListWrapper } from '@/kit/lists/StickyListWrapper';
import { Screen } from '@/kit/screens/Screen';
import { Topbar } from '@/kit/topbar/Topbar';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { useLegacyStores } from '@/models/stores/getStores';
import { useStores } from '@/models/stores/useStores';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { FeedListCmp } from '../lists/FeedListCmp';
import { FeedListEmpty } from '../lists/FeedListEmpty';
import { FeedListFooter } from '../lists/FeedListFooter';
import type { InFeedNode, NewsfeedItem } from '../lists/mapModels';
import { NewsfeedPlaceholder } from '../lists/NewsfeedPlaceholder';
import { findReadingPlace } from '../lists/readingPlace';
import { useStickyTop } from '../lists/useStickyTop';
import { useModelEvent } from '../useModelEvent';
import { useOwnTabPress } from '../useOwnTabPress';
import { NewsfeedListHeader } from './NewsfeedListHeader';
import { renderInFeedNode } from './renderInFeedNode';
import { SeeLatestPostsButton } from './SeeLatestPostsButton';
import { SeeMoreTopPostsButton } from './SeeMoreTopPostsButton';
import { useInfiniteNewsfeed } from './useInfiniteNewsfeed';

/** What the list needs to get back to its top, in milliseconds. */
const SCROLL_TIME = 500;

/** What the member reads every day. */
function NewsfeedScreen({ navigation }: RouteScreenProps<'MainFeed'>) {
  const { newsfeed } = useLegacyStores();
  const { portrait } = useStores();
  const { feedType } = newsfeed;
  const { wrapper, isAtTop } = useStickyTop();
  const list = useRef<FlashListRef<NewsfeedItem>>(null);
  // Both callbacks read their refs when they are called, not now: during the first render neither
  // the list nor its wrapper exists yet.
  const feed = useInfiniteNewsfeed(feedType, isAtTop, () => findReadingPlace(list.current));
  const { query, entities } = feed;
  // Height of the list's header, written when it is laid out and read by the button that floats
  // over the feed. As a shared value it changes without rendering the screen.
  const listHeader = useSharedValue(0);

  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: true });

  const refresh = () => {
    void feed.refresh();
    void portrait.load();
  };
  // Always the same, so that a new page of posts leaves the bar alone.
  const scrollOrRefresh = useLatestCallback(() => {
    // The first press takes the member up, the next one refreshes. At 10 points or less the list
    // counts as being at its top, so an offset of 8 refreshes and one of 300 scrolls.
    if (isAtTop()) refresh();
    else scrollToTop();
  });
  // The row that has brought the end in sight is drawn first.
  const readOn = () => runAfterInteractions(feed.loadMore);
  // Unlike a press on the logo this does both at once, wherever the list stands: the refresh does
  // not wait for the scrolling to end.
  const showLatest = () => {
    scrollToTop();
    refresh();
  };
  useOwnTabPress(navigation, scrollOrRefresh);
  const { isFetched } = feed;
  // Waits for the feed, so that preparing the next screen does not compete with the first posts.
  useEffect(() => {
    // What a tap on a post opens.
    if (isFetched) runAfterInteractions(() => preloadScreen('Activity'));
  }, [isFetched]);
  // Puts a post that is announced by this event into the feed without fetching it again.
  useModelEvent(ActivityModel, 'newPost', feed.prepend);

  // Keeps its identity while the store is the same, so the rows have no new prop to render for.
  // That is why it scrolls through the ref itself: scrollToTop is a new function at each render
  // and would have to be a dependency.
  const renderInFeedItem = useCallback(
    ({ item }: { item: InFeedNode }) => {
      // This footer is the one node that needs the list and the store of this screen; the others
      // are drawn without them.
      if (item.__typename !== 'FeedHighlightsFooter') return renderInFeedNode(item);
      const openTopFeed = () => {
        list.current?.scrollToOffset({ offset: 0, animated: true });
        setTimeout(() => {
          // From far down it may still be on its way, and the other feed would begin in the middle.
          list.current?.scrollToOffset({ offset: 0, animated: false });
          newsfeed.changeFeedType('top');
        }, SCROLL_TIME);
      };
      return <SeeMoreTopPostsButton onSeeTopFeedPress={openTopFeed} />;
    },
    [newsfeed],
  );

  // Pulling down does more than the other ways to refresh: it also updates the configuration. The
  // three run side by side, and none waits for another.
  const refreshAll = () => {
    void feed.refresh();
    const { config, log } = serviceLocator;
    // Nobody awaits this promise, so its failure is caught here. It ends in the log and leaves the
    // feed and the portraits alone.
    config
      .update()
      .catch((failure: unknown) => log.exception('[NewsfeedScreen] configuration', failure));
    void portrait.load();
  };

  // The button for newer posts is left out while the first page or a refetch is under way, as the
  // time it counts from is about to change. On an error the empty state gives way to the footer,
  // which shows the error and a way to retry; it also shows loading while that retry runs. Only
  // 'for-you' takes its keys from the place in the list, since a repeated post would otherwise
  // repeat its key.
  return (
    <Screen safe>
      <StickyListWrapper
        ref={wrapper}
        bottomComponent={
          feedType === 'latest' &&
          !query.isPending &&
          !query.isRefetching && (
            <SeeLatestPostsButton
              countEndpoint="api/v3/newsfeed/subscribed/latest/count"
              lastFetch={feed.lastFetchAt}
              listHeader={listHeader}
              onPress={showLatest}
            />
          )
        }
        header={<Topbar navigation={navigation} noInsets onLogoPress={scrollOrRefresh} />}
        renderList={(stickyProps) => (
          <FeedListCmp
            {...stickyProps}
            ref={list}
            ListEmptyComponent={
              query.isError ? null : (
                <FeedListEmpty
                  Placeholder={<NewsfeedPlaceholder />}
                  showPlaceholder={!feed.isFetched}
                />
              )
            }
            ListFooterComponent={
              <FeedListFooter
                error={query.error}
                loading={query.isFetchingNextPage || (query.isError && query.isFetching)}
                reload={feed.retry}
              />
            }
            ListHeaderComponent={
              <View onLayout={({ nativeEvent }) => (listHeader.value = nativeEvent.layout.height)}>
                <NewsfeedListHeader newsfeed={newsfeed} />
              </View>
            }
            data={entities}
            emphasizeGroup
            extraData={feedType}
            generation={feed.generation}
            keyExtractor={feedType === 'for-you' ? getPlace : undefined}
            onEndReached={readOn}
            onItemViewed={reportView}
            onRefresh={refreshAll}
            refreshing={feed.isRefreshing}
            renderInFeedItems={renderInFeedItem}
          />
        )}
      />
      {!IS_IPAD && <Part name="CaptureFab" />}
    </Screen>
  );

  // Positions are sent counting from 1, and rows that are not posts take up a place too: with such
  // a row at index 0, the post at index 1 is reported at position 2.
  function reportView(item: NewsfeedItem, index: number): void {
    if (!(item instanceof ActivityModel)) return;
    item.trackView(newsfeed.meta.getClientMetadata(item, undefined, index + 1));
  }
}

/**
 * The constant below is read only when the screen renders, after the module has run to its end, so
 * it may stand after its use.
 */
export default observer(NewsfeedScreen);

/** This feed may show a post again and again. */
const getPlace = (_: NewsfeedItem, index: number) => String(index);
