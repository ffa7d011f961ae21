import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ChannelRecommendation } from '@/feeds/recommendations/ChannelRecommendation';
import { Button } from '@/kit/buttons/Button';
import { Divider } from '@/kit/controls/Divider';
import { Empty } from '@/kit/status/Empty';
import { B1 } from '@/kit/typography/texts';
import type { UserModel } from '@/models/entities/UserModel';
import type { ChannelFeedType } from './createChannelStore';

export interface EmptyChannelFeedProps {
  channel: UserModel;
  filter: ChannelFeedType;
}

/** Invites the owner to post, and everybody else to look at other channels. */
export function EmptyChannelFeed({ channel, filter }: EmptyChannelFeedProps) {
  const { i18n, navigation, permissions } = serviceLocator;
  if (!channel.isOwner()) {
    return (
      <>
        <B1 align="center" color="secondary" vertical="XL2">
          {i18n.t('channel.userHasntPostedYet', { username: channel.username })}
        </B1>
        <Divider />
        <ChannelRecommendation channel={channel} location="channel" />
      </>
    );
  }
  const compose = () => {
    if (permissions.canCreatePost(true)) navigation.navigate('Compose');
  };
  return (
    <Empty
      subtitle={i18n.t('channel.createFirstPostSubTitle')}
      title={i18n.t('channel.createFirstPostTitle')}
    >
      {filter !== 'blogs' && !permissions.shouldHideCreatePost() && (
        <Button mode="solid" onPress={compose} size="large" type="action">
          {i18n.t('channel.createFirstPostAction')}
        </Button>
      )}
    </Empty>
  );
}
