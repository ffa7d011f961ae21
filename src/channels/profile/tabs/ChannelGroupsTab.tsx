/*
 * Loads the groups of a channel into a feed store of its own, apart from the store of the posts,
 * and draws them as plain rows. An effect points that store at the channel's address and fetches;
 * the observer then follows its state through error, loading, rows or the empty notice.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Empty } from '@/kit/status/Empty';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { GroupModel } from '@/models/entities/GroupModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { path } from '@/network/rest/path';
import type { ChannelStore } from '../createChannelStore';

const MOST_SHOWN = 120;

/** The groups that a channel is a member of. */
export const ChannelGroupsTab = withErrorBoundary(
  observer(function ChannelGroupsTab({ store }: { store: ChannelStore }) {
    // The initialiser function runs on the first render only, so later renders keep the same
    // store.
    const [feedStore] = useState(() => new FeedStore());
    const guid = store.channel?.guid;
    useEffect(() => {
      if (!guid) return;
      feedStore
        .clear()
        .setEndpoint(path`api/v3/channel/${guid}/groups`)
        .setParams({ nsfw: [] })
        .setLimit(MOST_SHOWN)
        .setInjectBoost(false)
        .setAsActivities(true);
      void feedStore.fetchRemoteOrLocal();
      // Runs when the guid changes or the tab is left, so the rows of one channel do not linger
      // under another.
      return () => void feedStore.clear();
    }, [feedStore, guid]);

    // Comes before the `loaded` check, so a first load that fails offers a retry instead of a
    // spinner.
    if (feedStore.errorLoading) {
      return (
        <ErrorLoading
          message={serviceLocator.i18n.t('cantLoad')}
          tryAgain={() => void feedStore.reload()}
        />
      );
    }
    if (!feedStore.loaded) return <CenteredLoading />;
    const groups = feedStore.entities.filter((row) => row instanceof GroupModel);
    return groups.length > 0 ? (
      groups.map((group) => <GroupListItem key={group.guid} group={group} />)
    ) : (
      <Empty />
    );
  }),
);
