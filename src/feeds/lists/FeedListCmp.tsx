import { useNavigation } from '@react-navigation/native';
import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ListRenderItem,
  type ViewToken,
} from '@shopify/flash-list';
import {
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';

import type { AppNavigation } from '@/frame/navigation/routes';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { useUniqueRows } from '@/kit/lists/useUniqueRows';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { Activity, type ActivityProps } from '@/posts/activity/Activity';

import type { InFeedNode, NewsfeedItem } from './mapModels';
import { getRowKey, nameRows } from './readingPlace';
import { useDrawAhead, WITH_SPARE_ROWS } from './useDrawAhead';
import { useGenerationKeys } from './useGenerationKeys';
import { NOTHING, useKeptPlace } from './useKeptPlace';
import { useVisiblePosts } from './useVisiblePosts';

/** So early that a quick reader does not get to the end. */
const WINDOWS_AHEAD = 5;

const VISIBLE = { itemVisiblePercentThreshold: 50, minimumViewTime: 500 };

/** What the screen happens to open with was not looked at yet. */
const VIEWED = { ...VISIBLE, waitForInteraction: true };

type ListProps = Omit<FlashListProps<NewsfeedItem>, 'data' | 'renderItem' | 'refreshing'>;

export interface FeedListCmpProps
  extends ListProps, Pick<ActivityProps, 'displayBoosts' | 'emphasizeGroup'> {
  /** In the order in which they are shown. */
  data: readonly NewsfeedItem[];
  /** Another number lets new posts take the place of those that are shown. */
  generation?: number;
  refreshing?: boolean;
  /** Called near the end, unless `onEndReached` takes its place. */
  loadMore?: () => void;
  /** Called for whatever is on the screen, each time that changes. */
  onItemViewed?: (item: NewsfeedItem, index: number) => void;
  /** Draws what is no post. Define it outside of the component, or every row is drawn anew each time. */
  renderInFeedItems?: (row: { item: InFeedNode; index: number }) => ReactNode;
  /** For a list that moves other things while it scrolls. */
  ListComponent?: typeof FlashList;
  ref?: Ref<FlashListRef<NewsfeedItem>>;
}

/** A feed whose items, pages and state are its caller's. */
export function FeedListCmp({
  data,
  generation = 0,
  displayBoosts,
  emphasizeGroup,
  refreshing = false,
  onRefresh,
  loadMore,
  onItemViewed,
  renderInFeedItems,
  keyExtractor: getItemKey = getRowKey,
  ListComponent = FlashList,
  ref,
  ...listProps
}: FeedListCmpProps) {
  const list = useRef<FlashListRef<NewsfeedItem>>(null);
  useImperativeHandle(ref, () => list.current!);
  const navigation = useNavigation<AppNavigation>();
  const drawAhead = useDrawAhead(WITH_SPARE_ROWS);
  const named = useMemo(() => nameRows(data), [data]);
  const rows = useKeptPlace(useUniqueRows(named, getItemKey));
  const showVisible = useVisiblePosts(list, rows);
  const viewReports = useViewReports(showVisible, onItemViewed);
  const keyExtractor = useGenerationKeys(getItemKey, generation);

  const renderItem = useCallback<ListRenderItem<NewsfeedItem>>(
    ({ item, index }) => (
      <ErrorBoundary recyclingKey={item}>
        {item instanceof ActivityModel ? (
          <Activity
            autoHeight={false}
            displayBoosts={displayBoosts}
            emphasizeGroup={emphasizeGroup}
            entity={item}
            navigation={navigation}
          />
        ) : (
          item !== NOTHING && renderInFeedItems?.({ item, index })
        )}
      </ErrorBoundary>
    ),
    [navigation, displayBoosts, emphasizeGroup, renderInFeedItems],
  );

  return (
    <ListComponent
      ref={list}
      {...drawAhead}
      data={rows}
      getItemType={getItemType}
      keyExtractor={keyExtractor}
      onEndReached={loadMore}
      onEndReachedThreshold={WINDOWS_AHEAD}
      onTouchStart={() => list.current?.recordInteraction()}
      refreshControl={createRefreshControl(refreshing, onRefresh ?? undefined)}
      renderItem={renderItem}
      viewabilityConfigCallbackPairs={viewReports}
      {...listProps}
    />
  );
}

interface ViewableChange {
  viewableItems: ViewToken<NewsfeedItem>[];
}

/** The list keeps what it is first given. */
function useViewReports(
  showVisible: (viewable: ViewToken<NewsfeedItem>[]) => void,
  onItemViewed: FeedListCmpProps['onItemViewed'],
) {
  const latest = useRef(onItemViewed);
  useLayoutEffect(() => {
    latest.current = onItemViewed;
  });
  const [reports] = useState(() => [
    {
      viewabilityConfig: VISIBLE,
      // From the first moment on, so that the votes of others show.
      onViewableItemsChanged: ({ viewableItems }: ViewableChange) => showVisible(viewableItems),
    },
    {
      viewabilityConfig: VIEWED,
      onViewableItemsChanged({ viewableItems }: ViewableChange) {
        for (const { item, index } of viewableItems) {
          if (item !== NOTHING) latest.current?.(item, index ?? 0);
        }
      },
    },
  ]);
  return reports;
}

function getItemType(item: NewsfeedItem): string | number {
  if (!(item instanceof ActivityModel)) return item.__typename;
  if (item.hasVideo()) return 2;
  return item.hasImage() ? 1 : 0;
}
