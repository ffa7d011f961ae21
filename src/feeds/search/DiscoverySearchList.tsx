/*
 * Draws the rows of the search store's feed, with finders for groups and channels above them. A
 * change of text or tab makes the store outdated at once, which hides the rows and puts a loading
 * header in their place. When the search starts, `searched` catches up with the field and the list
 * shows again.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { BELOW_BUTTON } from '@/kit/lists/BELOW_BUTTON';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { AnimatedHeight } from '@/kit/status/AnimatedHeight';
import type { FeedRow } from '@/models/feeds/feedRows';

import { FeedList } from '../lists/FeedList';
import { useDiscoveryV2SearchStore } from './DiscoveryV2SearchStoreContext';
import { Finder } from './Finder';
import { SearchResult } from './SearchResult';

/** What was found. Nothing stays there that belongs to another text than that in the field. */
export const DiscoverySearchList = observer(function DiscoverySearchList({
  navigation,
}: {
  navigation: AppNavigation;
}) {
  const { listStore, searched, isOutdated, refreshing } = useDiscoveryV2SearchStore();
  const renderResult = useCallback<ListRenderItem<FeedRow>>(
    ({ item }) => <SearchResult entity={item} navigation={navigation} />,
    [navigation],
  );
  // The finders take their text from `searched`, not from the field, so it changes with a search
  // and not at each key. Under another tab this is false, and the header becomes null.
  const finders = searched?.algorithm === 'top' && (
    <AnimatedHeight>
      <Finder query={searched.q} type="group" />
      <Finder query={searched.q} type="channel" />
    </AnimatedHeight>
  );
  // `isOutdated` ends when the request starts, not when it is answered. From there `refreshing`
  // holds back the message about an empty feed.
  return (
    <FeedList
      contentContainerStyle={BELOW_BUTTON}
      emptyMessage={refreshing ? <></> : serviceLocator.i18n.t('discovery.nothingToSee')}
      feedStore={listStore}
      header={isOutdated ? <CenteredLoading /> : finders || null}
      hideContent={isOutdated}
      navigation={navigation}
      renderActivity={renderResult}
    />
  );
});
