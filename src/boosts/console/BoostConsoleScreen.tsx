/*
 * Shows the member's own boosts or the feed of boosts across the network, as `store.filter` says.
 * The screen creates one store and hands it down by context, where the list reads it. Route
 * parameters set the filter and start the first load; after that, scrolling, pulling down and new
 * boosts drive the store. The tab bar is the list header in both views, so it scrolls with the
 * rows.
 */
import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useModelEvent } from '@/feeds/useModelEvent';
import { FeedListFooter } from '@/feeds/lists/FeedListFooter';
import { OnboardingOverlay } from '@/frame/explainer/OnboardingOverlay';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { IconButton } from '@/kit/icons/IconButton';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { B1 } from '@/kit/typography/texts';
import { BaseModel } from '@/models/entities/BaseModel';
import { useTranslation } from '../useTranslation';
import { Boost } from './Boost';
import {
  BoostConsoleStore,
  BoostConsoleStoreContext,
  useBoostConsoleStore,
} from './BoostConsoleStore';
import { BoostFeed } from './BoostFeed';
import type { BoostModel } from './BoostModel';
import { BoostTabBar } from './BoostTabBar';

/** The boosts of the member, and those that run across the network. */
export default observer(function BoostConsoleScreen({
  navigation,
  route,
}: RouteScreenProps<'BoostConsole'>) {
  const t = useTranslation();
  const { params } = route;
  // The initializer runs once per mounted screen, so filter and pages survive redraws and are not
  // shared with another console.
  const [store] = useState(() => new BoostConsoleStore());

  // The same link leads to the same place again, also when the console is open already.
  useEffect(() => {
    // A link with both `location` and `filter` follows `location`.
    const first = params?.location ?? params?.filter;
    if (first) store.setFilter(first);
    // Needed for a link that names no place. After `setFilter` a load is already running, so this
    // call returns at once and sends no second request.
    void store.loadList();
  }, [store, params]);
  useEffect(() => {
    // The single boost opens on top of the console, so going back from it leads here.
    const guid = params?.boostGuid;
    if (guid) navigation.navigate('SingleBoostConsole', { guid });
  }, [navigation, params]);

  useModelEvent(BaseModel, 'newBoost', () => void store.refresh());

  const openSettings = useSingleTap(() => navigation.navigate('BoostSettingsScreen'));
  return (
    <BoostConsoleStoreContext value={store}>
      <Screen onlyTopEdge safe>
        <ScreenHeader
          back
          extra={
            <IconButton
              accessibilityLabel={serviceLocator.i18n.t('settings.accountOptions.8')}
              name="cog"
              onPress={openSettings}
            />
          }
          title={t('Boost Console')}
        />
        {store.filter === 'explore' ? (
          <BoostFeed ListHeaderComponent={BoostTabBar} />
        ) : (
          <OwnBoosts />
        )}
        <OnboardingOverlay type="boost" />
      </Screen>
    </BoostConsoleStoreContext>
  );
});

const OwnBoosts = observer(function OwnBoosts() {
  const t = useTranslation();
  const store = useBoostConsoleStore();
  // The empty text waits for a finished load and shows just for the status filter "all": with
  // "rejected" chosen, an empty list does not mean that the member has no boosts.
  const { list, loading, feedFilter } = store;
  const { entities, loaded, refreshing, errorLoading } = list;
  return (
    <FlashList
      ListEmptyComponent={
        loaded && !refreshing && feedFilter === 'all' ? (
          <B1 align="center" color="secondary" top="XXXL2">
            {t('No boosts')}
          </B1>
        ) : null
      }
      ListFooterComponent={
        <FeedListFooter
          error={errorLoading}
          loading={loading}
          reload={() => void store.loadList()}
        />
      }
      ListHeaderComponent={BoostTabBar}
      data={entities}
      keyExtractor={getKey}
      // After a failure only the member asks again.
      onEndReached={() => !errorLoading && void store.loadList()}
      onEndReachedThreshold={0}
      refreshControl={createRefreshControl(refreshing, () => void store.refresh(), 0)}
      renderItem={renderBoost}
    />
  );
});

/**
 * A boost that moved to the next page between two loads stands in the list twice, and its guid
 * alone would give two rows the same key.
 */
const getKey = ({ rowKey, guid }: BoostModel) => rowKey ?? guid;

/**
 * FlashList reuses row views for other items, so the boundary is told which boost it holds now.
 */
const renderBoost: ListRenderItem<BoostModel> = ({ item }) => (
  <ErrorBoundary recyclingKey={item}>
    <Boost boost={item} />
  </ErrorBoundary>
);
