import type { FlashListProps, FlashListRef, ListRenderItem, ViewToken } from '@shopify/flash-list';
import { type RefObject, useCallback, useEffect } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useUniqueRows } from '@/kit/lists/useUniqueRows';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';
import type { FeedRow } from '@/models/feeds/feedRows';
import type { FeedStore } from '@/models/feeds/FeedStore';
import { InjectItem } from '@/models/feeds/InjectItem';
import { Activity, type ActivityProps } from '@/posts/activity/Activity';

import { useModelEvent } from '../useModelEvent';
import { useDrawAhead } from './useDrawAhead';
import { useGenerationKeys } from './useGenerationKeys';
import { useUnblocked } from './useUnblocked';
import { useVisiblePosts } from './useVisiblePosts';

/** So early that a quick reader does not get to the end. */
const WINDOWS_AHEAD = 5;

const NO_ROWS: readonly FeedRow[] = [];

const styles = themedStyleSheet({
  row: ['alignSelfCenterMaxWidth'],
  failure: ['borderBottomHair', 'bcolorPrimaryBorder'],
});

export interface StoreRowsProps extends Pick<ActivityProps, 'displayBoosts' | 'emphasizeGroup'> {
  feedStore: FeedStore;
  /** Leaves out the rows. What the store holds is shown again at once. */
  hideContent?: boolean;
}

/** For a list whose rows are those of a store: which they are, how they look, and who hears of them. */
export function useStoreRows(
  list: RefObject<FlashListRef<FeedRow> | null>,
  { feedStore, hideContent, displayBoosts, emphasizeGroup }: StoreRowsProps,
  navigation?: AppNavigation,
) {
  const drawAhead = useDrawAhead();
  const unblocked = useUnblocked(feedStore.entities);
  const data = useUniqueRows(hideContent ? NO_ROWS : unblocked, getKey);
  const showVisible = useVisiblePosts(list, data);
  useEffect(() => {
    feedStore.setTopInView(() => {
      const shown = list.current;
      return !shown || shown.getAbsoluteLastScrollOffset() <= shown.getFirstItemOffset();
    });
  }, [feedStore, list]);
  // The member may have done it where another model stands for the post. A boosted one may stand here often.
  const removeAll = (post: BaseModel) => {
    const isSame = (row: FeedRow) => row instanceof BaseModel && row.guid === post.guid;
    do feedStore.remove(post);
    while (feedStore.entities.some(isSame));
  };
  useModelEvent(BaseModel, 'deleteEntity', removeAll);
  useModelEvent(BaseModel, 'hideEntity', removeAll);
  // The post itself stays where it is shown as its owner's, or for the repost of somebody else.
  useModelEvent(BaseModel, 'deleteRevelm', ({ guid }) => {
    const isRevelm = (row: FeedRow): row is ActivityModel =>
      row instanceof ActivityModel && row.guid === guid && row.canUndoRevelm();
    const revelm = feedStore.entities.find(isRevelm);
    if (revelm) feedStore.remove(revelm);
  });

  const renderItem = useCallback<ListRenderItem<FeedRow>>(
    ({ item, index }) => (
      <ErrorBoundary
        containerStyle={styles.failure}
        message={serviceLocator.i18n.t('errorShowActivity')}
        recyclingKey={item}
      >
        <View style={styles.row}>
          {item instanceof ActivityModel && (
            <Activity
              autoHeight={false}
              displayBoosts={displayBoosts}
              emphasizeGroup={emphasizeGroup}
              entity={item}
              navigation={navigation}
            />
          )}
          {item instanceof InjectItem && item.component({ item, index })}
        </View>
      </ErrorBoundary>
    ),
    [navigation, displayBoosts, emphasizeGroup],
  );

  // The list keeps the callback that it is first given.
  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<FeedRow>[] }) => {
      // The store counts each post once.
      for (const { item } of viewableItems) item.sendViewed();
      showVisible(viewableItems);
    },
    [showVisible],
  );

  return {
    ...drawAhead,
    data,
    getItemType,
    keyExtractor: useGenerationKeys(getKey, feedStore.generation),
    // An empty list is always at its end.
    onEndReached: hideContent ? undefined : feedStore.ifNoErrorLoadMore,
    onEndReachedThreshold: WINDOWS_AHEAD,
    onViewableItemsChanged,
    renderItem,
  } satisfies Partial<FlashListProps<FeedRow>>;
}

function getItemType(item: FeedRow): string {
  if (item instanceof InjectItem) return item.type;
  if (!(item instanceof ActivityModel)) return 'row';
  if (item.hasVideo()) return 'video';
  return item.hasImage() ? 'image' : 'row';
}

/** The same post may be boosted in several places of a feed. */
function getKey(item: FeedRow, index: number): string {
  if (item instanceof InjectItem) return `${item.type}${index}`;
  return item.boosted ? `${item.urn}:${index}` : item.urn;
}
