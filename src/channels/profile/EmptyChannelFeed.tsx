/*
 * Chooses what stands in an empty feed. The owner of an unsearched feed is invited to write a
 * first post; in the other cases a plain sentence appears, followed by recommended channels if the
 * viewer is not the owner.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ChannelRecommendation } from '@/feeds/recommendations/ChannelRecommendation';
import { Button } from '@/kit/buttons/Button';
import { Divider } from '@/kit/controls/Divider';
import { Empty } from '@/kit/status/Empty';
import { B1 } from '@/kit/typography/texts';
import type { UserModel } from '@/models/entities/UserModel';
import type { ChannelStore } from './createChannelStore';

export interface EmptyChannelFeedProps {
  channel: UserModel;
  /**
   * These are read inside the observer, so a change of filter or search swaps the text at once.
   */
  store: Pick<ChannelStore, 'filter' | 'isSearched' | 'showScheduled'>;
}

/** Invites the owner to post, and everybody else to look at other channels. */
export const EmptyChannelFeed = observer(function EmptyChannelFeed({
  channel,
  store: { filter, isSearched, showScheduled },
}: EmptyChannelFeedProps) {
  const { i18n, navigation, permissions } = serviceLocator;
  const isOwn = channel.isOwner();
  const isPart = isSearched || showScheduled;
  if (!isOwn || isPart) {
    // There may be others that do not fit.
    const isAll = !isPart && filter === 'all';
    // Only a visitor who sees everything is told that the member has not posted. With the filter
    // on images, or during a search, posts may exist, so the general sentence is used.
    return (
      <>
        <B1 align="center" color="secondary" vertical="XL2">
          {isAll
            ? i18n.t('channel.userHasntPostedYet', { username: channel.username })
            : i18n.t('emptyList')}
        </B1>
        {!isOwn && (
          <>
            <Divider />
            <ChannelRecommendation channel={channel} location="channel" />
          </>
        )}
      </>
    );
  }
  // The permission is asked for again on the press, not only when the button is drawn.
  const compose = () => {
    if (permissions.canCreatePost(true)) navigation.navigate('Compose');
  };
  // The owner keeps this invitation under a filter such as images; under blogs it comes without
  // the button.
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
});
