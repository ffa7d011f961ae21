/*
 * Lists the channels that the member has blocked, out of one feed store that lives as long as the
 * screen. The store loads when the screen mounts, and each channel gets a row with its own button.
 * After an unblock the row leaves the store, which then fetches again.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { useCallback, useEffect, useState } from 'react';

import { FeedList } from '@/feeds/lists/FeedList';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { B1 } from '@/kit/typography/texts';
import { UserModel } from '@/models/entities/UserModel';
import type { FeedRow } from '@/models/feeds/feedRows';
import { FeedStore } from '@/models/feeds/FeedStore';
import { BlockedChannelItem } from './BlockedChannelItem';

/** Whom the member has blocked, to be unblocked. */
export default function BlockedChannelsScreen({ navigation }: RouteScreenProps<'BlockedChannels'>) {
  // The initialiser runs on the first render alone, so later renders keep the store and its rows.
  const [feedStore] = useState(() =>
    new FeedStore(true).setEndpoint('api/v1/block').setAsActivities(false).setLimit(12).noSync(),
  );
  // `void` matters here, because React would take a returned promise for a cleanup function.
  useEffect(() => void feedStore.fetchRemoteOrLocal(), [feedStore]);
  const renderItem = useCallback<ListRenderItem<FeedRow>>(
    ({ item, index }) =>
      item instanceof UserModel ? (
        <BlockedChannelItem
          channel={item}
          onUnblocked={() => {
            // Removed before the fetch, so that the row is gone even if the fetch fails.
            feedStore.remove(item);
            // The list as the device has it still names the channel.
            return feedStore.fetch(false, true);
          }}
          testID={`blockedChannel${index}`}
        />
      ) : null,
    [feedStore],
  );
  return (
    <Screen>
      <FeedList
        emptyMessage={
          <B1 align="center" horizontal="L" top="XXL">
            {serviceLocator.i18n.t('settings.noBlockedChannels')}
          </B1>
        }
        feedStore={feedStore}
        navigation={navigation}
        renderActivity={renderItem}
      />
    </Screen>
  );
}
