import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { shieldApp } from '@/kit/buttons/AppShield';
import { ChannelRecommendationItem } from '@/kit/channels/ChannelRecommendationItem';
import { Divider } from '@/kit/controls/Divider';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { Row } from '@/kit/layout/Row';
import { PressableText } from '@/kit/typography/PressableText';
import type { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import { NewsfeedHeader } from '@/posts/owner/NewsfeedHeader';

import { useDismissible } from '../lists/useDismissible';
import { RemoveFromFeedButton } from '../RemoveFromFeedButton';

export type Recommended = UserModel | GroupModel;

export type RecommendationType = 'channel' | 'group';

export interface RecommendationListProps {
  type: RecommendationType;
  /** Where it stands: it can be removed from anywhere but a "channel". */
  location: string;
  /** Under which the removal is remembered. */
  dismissalKey?: string;
  entities: readonly Recommended[];
  /** The member has subscribed to the channel, or has joined or left the group. */
  onTaken: (entity: Recommended) => void;
}

/** Channels or groups that the member may like, under a header that leads to more of them. */
export const RecommendationList = observer(function RecommendationList({
  type,
  location,
  dismissalKey = `recommendation:${type}:${location}`,
  entities,
  onTaken,
}: RecommendationListProps) {
  const { i18n, navigation } = serviceLocator;
  const { isDismissed, dismiss } = useDismissible(dismissalKey);
  const isRemovable = location !== 'channel';
  const blockList = serviceLocator.resolve('blockList');
  if (isRemovable && isDismissed) return null;

  const takeChannel = (channel: UserModel) => {
    // The second of two quick taps is not meant for what comes into its place.
    shieldApp();
    onTaken(channel);
  };
  return (
    <>
      <NewsfeedHeader
        borderless
        endIcon={
          <Row align="centerStart">
            <PressableText
              color="link"
              onPress={() =>
                navigation.navigate(type === 'channel' ? 'SuggestedChannel' : 'GroupsDiscovery')
              }
              right="S"
            >
              {i18n.t('seeMore')}
            </PressableText>
            {isRemovable && <RemoveFromFeedButton onRemove={dismiss} />}
          </Row>
        }
        small
        title={i18n.t('recommendedForYou')}
      />
      {entities
        .filter(({ guid }) => !blockList.has(guid))
        .map((entity) =>
          entity instanceof UserModel ? (
            <ChannelRecommendationItem
              key={entity.guid}
              channel={entity}
              onSubscribed={takeChannel}
            />
          ) : (
            <GroupListItem key={entity.guid} group={entity} onPress={() => onTaken(entity)} />
          ),
        )}
      <Divider />
    </>
  );
});
