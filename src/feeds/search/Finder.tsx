/*
 * Looks up channels or groups for a text and lists them under a title with a link to the full tab.
 * The list above the posts renders one finder for each kind, and only under the top tab. Pressing
 * the link therefore changes the tab in the shared store, which starts a new search and takes the
 * finders away.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ChannelRecommendationItem } from '@/kit/channels/ChannelRecommendationItem';
import { Divider } from '@/kit/controls/Divider';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { PressableText } from '@/kit/typography/PressableText';
import { UserModel } from '@/models/entities/UserModel';
import { NewsfeedHeader } from '@/posts/owner/NewsfeedHeader';

import { useDiscoveryV2SearchStore } from './DiscoveryV2SearchStoreContext';
import { useSearchQuery } from './useSearchQuery';

interface FinderProps {
  type: 'channel' | 'group';
  query: string;
}

/** The channels or groups that fit best, above the posts that were found. */
export function Finder({ type, query }: FinderProps) {
  const store = useDiscoveryV2SearchStore();
  const found = useSearchQuery(type, query);
  // Without a match the title and the divider go too, so no empty section stands above the posts.
  if (found.length === 0) return null;
  // The tab is the type with an "s": "channel" leads to "channels" and "group" to "groups".
  return (
    <>
      <NewsfeedHeader
        borderless
        endIcon={
          <PressableText color="link" onPress={() => store.setAlgorithm(`${type}s`)}>
            {serviceLocator.i18n.t('seeMore')}
          </PressableText>
        }
        small
        title={type === 'channel' ? 'Channels' : 'Groups'}
      />
      {found.map((entity) =>
        entity instanceof UserModel ? (
          <ChannelRecommendationItem key={entity.guid} channel={entity} />
        ) : (
          <GroupListItem key={entity.guid} group={entity} />
        ),
      )}
      <Divider />
    </>
  );
}
