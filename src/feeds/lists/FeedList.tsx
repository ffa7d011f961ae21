import {
  type FlashListProps,
  type FlashListRef,
  type ListRenderItem,
  type ViewToken,
} from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import {
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useRef,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { AnimatedFlashList } from '@/kit/lists/AnimatedFlashList';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { FeedRow } from '@/models/feeds/feedRows';
import type { FeedStore } from '@/models/feeds/FeedStore';
import { InjectItem } from '@/models/feeds/InjectItem';
import { Activity, type ActivityProps } from '@/posts/activity/Activity';
import { withFeedStoreProvider } from '@/posts/contexts/FeedStoreContext';

import { createRefreshControl } from './createRefreshControl';
import { FeedListEmpty } from './FeedListEmpty';
import { useDrawAhead } from './useDrawAhead';
import { useGenerationKeys } from './useGenerationKeys';
import { useUniqueRows } from './useUniqueRows';
import { useVisiblePosts } from './useVisiblePosts';

/** So early that a quick reader does not get to the end. */
const WINDOWS_AHEAD = 5;

const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 300 };

const layout = StyleSheet.create({ container: { flex: 1, overflow: 'hidden' } });

const styles = themedStyleSheet({
  row: ['alignSelfCenterMaxWidth'],
  failure: ['borderBottomHair', 'bcolorPrimaryBorder'],
});

export interface FeedListHandle {
  scrollToTop(animated?: boolean): void;
  scrollToOffset(target: { offset: number; animated?: boolean }): void;
}

type ListProps = Omit<FlashListProps<FeedRow>, 'data' | 'renderItem' | 'refreshing' | 'onRefresh'>;

export interface FeedListProps extends ListProps, Pick<ActivityProps, 'displayBoosts'> {
  feedStore: FeedStore;
  /** Of the screen. Without it a tap on a post opens nothing. */
  navigation?: AppNavigation;
  /** Stands above the first row, and scrolls with them. */
  header?: ReactElement | null;
  /** In the place of the rows until the store has loaded. */
  placeholder?: ReactElement | ComponentType;
  /** "Your newsfeed is empty" without it. */
  emptyMessage?: ReactNode;
  /** Leaves only the header. What the store holds is shown again at once. */
  hideContent?: boolean;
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
    onScroll,
    ref,
    ...listProps
  }: FeedListProps) {
    const drawAhead = useDrawAhead();
    const keyExtractor = useGenerationKeys(getKey, feedStore.generation);
    const list = useRef<FlashListRef<FeedRow>>(null);
    useImperativeHandle(ref, () => ({
      scrollToTop: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
      scrollToOffset: (target) => list.current?.scrollToOffset(target),
    }));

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
                entity={item}
                navigation={navigation}
              />
            )}
            {item instanceof InjectItem && item.component({ item, index })}
          </View>
        </ErrorBoundary>
      ),
      [navigation, displayBoosts],
    );

    const rows = useUniqueRows(hideContent ? NO_ROWS : feedStore.entities, getKey);
    const showVisible = useVisiblePosts(list, rows);
    // The list keeps the callback that it is first given.
    const reportViews = useCallback(
      ({ viewableItems }: { viewableItems: ViewToken<FeedRow>[] }) => {
        // The store counts each post once.
        for (const { item } of viewableItems) item.sendViewed();
        showVisible(viewableItems);
      },
      [showVisible],
    );

    const refresh = async () => {
      await (onRefresh ? onRefresh() : feedStore.refresh());
      afterRefresh?.();
    };

    return (
      <View style={layout.container}>
        <AnimatedFlashList
          ref={list}
          {...drawAhead}
          getItemType={getItemType}
          keyExtractor={keyExtractor}
          onEndReached={feedStore.ifNoErrorLoadMore}
          onEndReachedThreshold={WINDOWS_AHEAD}
          onViewableItemsChanged={reportViews}
          refreshControl={createRefreshControl(
            refreshing ?? feedStore.refreshing,
            () => void refresh(),
          )}
          renderItem={renderActivity ?? renderItem}
          scrollEventThrottle={16}
          viewabilityConfig={VIEWABILITY}
          ListEmptyComponent={
            hideContent || !feedStore.loaded || feedStore.refreshing ? null : (
              <FeedListEmpty emptyMessage={emptyMessage} />
            )
          }
          ListFooterComponent={hideContent ? null : getFooter(feedStore, placeholder)}
          ListHeaderComponent={header}
          data={rows}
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

const NO_ROWS: readonly FeedRow[] = [];

function getFooter(feedStore: FeedStore, placeholder: FeedListProps['placeholder']) {
  const { loaded, loading, refreshing, errorLoading, entities } = feedStore;
  if (errorLoading) {
    const message = entities.length > 0 ? 'cantLoadMore' : 'cantLoad';
    return (
      <ErrorLoading
        message={serviceLocator.i18n.t(message)}
        tryAgain={() => void feedStore.reload()}
      />
    );
  }
  if (placeholder && !loaded) return placeholder;
  return loading && !refreshing ? <CenteredLoading /> : null;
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
