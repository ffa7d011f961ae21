/*
 * Draws one row of the search feed according to the class of its entity: a channel, a group or a
 * post. The three checks stand side by side, and a row of another class leaves the boundary empty.
 * An error while drawing stays within its row, so the rest of the list remains usable.
 */
import type { AppNavigation } from '@/frame/navigation/routes';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import type { FeedRow } from '@/models/feeds/feedRows';
import { useStores } from '@/models/stores/useStores';
import { Activity } from '@/posts/activity/Activity';

const styles = themedStyleSheet({ failure: ['borderBottomHair', 'bcolorPrimaryBorder'] });

interface SearchResultProps {
  entity: FeedRow;
  navigation: AppNavigation;
}

/** Whatever a search has found. Channels that are opened from here stand in the search history. */
export function SearchResult({ entity, navigation }: SearchResultProps) {
  // The tap goes to the member's store directly. The search bar's own `searchBarItemTap` would
  // also empty its `search` and toggle searching, which belongs to the other screen. While `user`
  // is null, nothing is recorded.
  const { searchBar } = useStores();
  // The list reuses its row components for other entities, so the boundary is told which entity it
  // now holds.
  return (
    <ErrorBoundary containerStyle={styles.failure} message="Could not load" recyclingKey={entity}>
      {entity instanceof UserModel && (
        <ChannelListItem
          borderless
          channel={entity}
          navigation={navigation}
          onUserTap={(channel) => searchBar.user?.searchBarItemTap(channel)}
        />
      )}
      {entity instanceof GroupModel && <GroupListItem group={entity} />}
      {entity instanceof ActivityModel && (
        <Activity autoHeight={false} entity={entity} navigation={navigation} storeUserTap />
      )}
    </ErrorBoundary>
  );
}
