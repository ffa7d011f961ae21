import { HeaderShownContext } from '@react-navigation/elements';
import type { FlashListRef, ListRenderItem } from '@shopify/flash-list';
import type { InfiniteData } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import useLatestCallback from 'use-latest-callback';

import { IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Part } from '@/frame/navigation/parts';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { hairline } from '@/kit/layout/hairline';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { StickyListWrapper } from '@/kit/lists/StickyListWrapper';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Topbar } from '@/kit/topbar/Topbar';
import { MText } from '@/kit/typography/MText';
import { useStores } from '@/models/stores/useStores';
import type { FeedPage } from '@/network/queries/fetchFeedPage';
import { keepFirstPage } from '@/network/queries/keepFirstPage';
import { queryClient } from '@/network/queries/queryClient';
import { useInfiniteFeedQuery } from '@/network/queries/useInfiniteFeedQuery';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';
import { pushInteractionsScreen } from '@/posts/single/pushInteractionsScreen';
import { readOn } from '../data/readOn';
import { EmptyList } from './EmptyList';
import { fetchNotificationsPage, getQueryKey, RETENTION } from './fetchNotificationsPage';
import type { FilterId, NotificationsFilter } from './filters';
import { NotificationItem } from './NotificationItem';
import type { NotificationModel } from './NotificationModel';
import { NotificationsFilterBar } from './NotificationsFilterBar';
import { PrefetchNotifications } from './PrefetchNotifications';
import { useSectionVisits } from './useSectionVisits';
import { useSeenNotifications } from './useSeenNotifications';

const OTHER_FILTERS: readonly FilterId[] = [
  'comments',
  'revelms',
  'subscriptions',
  'tags',
  'votes',
];

/** So early that a quick reader does not get to the end, and new rows are drawn one after the other. */
const SCREENS_AHEAD = 2;

type Pages = InfiniteData<FeedPage<NotificationModel>, string>;

const styles = themedStyleSheet({
  screen: ['flexContainer', 'bgPrimaryBackground'],
  failed: ['colorSecondaryText', 'textCenter', 'fontL', 'marginVertical4x'],
  tryAgain: ['colorLink'],
});

/** What has happened around the member, the latest first. */
function NotificationsScreen({ navigation }: RouteScreenProps<'Notifications'>) {
  const { notifications: store } = useStores();
  const { filter } = store;
  const { top } = useSafeAreaInsets();
  const isBelowHeader = useContext(HeaderShownContext);
  const list = useRef<FlashListRef<NotificationModel>>(null);
  const [refreshed, setRefreshed] = useState<NotificationsFilter>();
  const isRefreshing = refreshed === filter;

  const queryKey = getQueryKey(filter);
  const [query, rows] = useInfiniteFeedQuery(
    queryKey,
    (offset) => fetchNotificationsPage(offset, filter),
    { gcTime: RETENTION },
  );
  const { isFetching } = query;
  const viewReports = useSeenNotifications(list, rows, navigation, store);

  const refresh = useLatestCallback(async () => {
    // One that is pulled down is at its top, and an iPhone would move the spinner out of sight.
    if (list.current && list.current.getAbsoluteLastScrollOffset() > 0) {
      list.current.scrollToOffset({ offset: 0, animated: true });
    }
    setRefreshed(filter);
    // The list begins anew: its further pages come when the member gets there.
    queryClient.setQueryData<Pages>(queryKey, (data) => data && keepFirstPage(data));
    await query.refetch();
    setRefreshed(undefined);
    store.setUnread(0);
  });
  useSectionVisits(navigation, {
    onReturn: () => store.unread > 0 && refresh(),
    onPress: refresh,
  });

  // The list would rather keep what was at the top in its place, with the news out of sight above it.
  const isRenewing = isRefreshing && query.isRefetching;
  const wasRenewing = useRef(false);
  useEffect(() => {
    if (wasRenewing.current) list.current?.scrollToOffset({ offset: 0, animated: false });
    wasRenewing.current = isRenewing;
  }, [rows, isRenewing]);

  useEffect(() => {
    if (navigation.isFocused()) store.setUnread(0);
  }, [navigation, store, filter, isFetching]);

  const renderItem = useCallback<ListRenderItem<NotificationModel>>(
    ({ item }) => (
      <ErrorBoundary
        containerStyle={hairline.bottom}
        message="Can't show this notification"
        recyclingKey={item}
      >
        <NotificationItem notification={item} onShowSubscribers={showSubscribers} />
      </ErrorBoundary>
    ),
    [],
  );

  return (
    <View style={[styles.screen, { paddingTop: isBelowHeader ? 0 : top && top - 5 }]}>
      <PrefetchNotifications tabs={OTHER_FILTERS} />
      <StickyListWrapper
        header={
          <>
            <Topbar navigation={navigation} noInsets title="Notifications" />
            <NotificationsFilterBar refresh={refresh} store={store} />
          </>
        }
        renderList={({ ListComponent, ...stickyProps }) => (
          <ListComponent
            {...stickyProps}
            ref={list}
            data={rows}
            keyExtractor={getKey}
            ListEmptyComponent={<Empty filter={filter} query={query} refresh={refresh} />}
            ListFooterComponent={
              // The list asks only once for what follows, and would seem to end here.
              query.isFetchNextPageError ? (
                <Unreachable isTrying={isFetching} tryAgain={() => void readOn(query)} />
              ) : null
            }
            onEndReached={() => void readOn(query)}
            onEndReachedThreshold={SCREENS_AHEAD}
            refreshControl={createRefreshControl(isRefreshing, () => void refresh())}
            renderItem={renderItem}
            scrollEnabled={!isRefreshing}
            viewabilityConfigCallbackPairs={viewReports}
          />
        )}
      />
      {!IS_IPAD && <Part name="CaptureFab" />}
    </View>
  );
}

export default observer(NotificationsScreen);

const getKey = ({ urn }: NotificationModel, index: number) => `${urn}-${index}`;

function showSubscribers(): void {
  pushInteractionsScreen({
    entity: serviceLocator.session.getUser(),
    interaction: 'subscribers',
  });
}

interface EmptyProps {
  filter: NotificationsFilter;
  query: { isFetching: boolean; isError: boolean };
  refresh: () => void;
}

function Empty({ filter, query, refresh }: EmptyProps) {
  const { isFetching, isError } = query;
  if (isFetching || isError) return <Unreachable isTrying={isFetching} tryAgain={refresh} />;
  return <EmptyList text={serviceLocator.i18n.t(`notification.empty.${filter || 'all'}`)} />;
}

interface UnreachableProps {
  isTrying: boolean;
  tryAgain: () => void;
}

function Unreachable({ isTrying, tryAgain }: UnreachableProps) {
  const { i18n } = serviceLocator;
  useRenewedSession(tryAgain);
  if (isTrying) return <CenteredLoading />;
  return (
    <MText accessibilityRole="button" onPress={tryAgain} style={styles.failed}>
      {`${i18n.t('cantReachServer')}\n`}
      <MText style={styles.tryAgain}>{i18n.t('tryAgain')}</MText>
    </MText>
  );
}
