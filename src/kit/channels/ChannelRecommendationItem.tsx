import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import type { AppNavigation } from '@/frame/navigation/routes';
import type { UserModel } from '@/models/entities/UserModel';

import { MenuItem } from '../menus/MenuItem';
import { B2 } from '../typography/texts';
import { BoostedLabel } from './BoostedLabel';
import { openChannel } from './openChannel';
import { Subscribe } from './Subscribe';

export interface ChannelRecommendationItemProps {
  channel: UserModel;
  /** Gets the channel just before a subscription starts. */
  onSubscribed?: (channel: UserModel) => void;
  /** A tap on the row opens nothing. */
  disableNavigation?: boolean;
}

/** The row of a channel that the member may like to follow. */
export const ChannelRecommendationItem = observer(function ChannelRecommendationItem({
  channel,
  onSubscribed,
  disableNavigation,
}: ChannelRecommendationItemProps) {
  const navigation = useNavigation<AppNavigation>();
  const description = decodeText(channel.briefdescription).trim();
  // Among the channels that a search finds may be the member's own.
  const isOwn = channel.isOwner();
  return (
    <MenuItem
      // A button must not hold another, and in what is read as one thing a phone finds none.
      accessibilityRole={isOwn ? 'button' : 'none'}
      accessible={isOwn}
      alignTop
      avatar={channel.getAvatarSource('medium')}
      borderless
      icon={<Subscribe channel={channel} mini onSubscribed={onSubscribed} />}
      isRightIconButton
      noIcon={isOwn}
      onPress={
        disableNavigation
          ? undefined
          : () => openChannel(navigation, { guid: channel.guid, entity: channel })
      }
      title={channel.shownName}
    >
      {description !== '' && (
        <B2 color="secondary" numberOfLines={2}>
          {description}
        </B2>
      )}
      {!!channel.boosted && (
        <BoostedLabel>{serviceLocator.i18n.t('boosts.boostedChannel')}</BoostedLabel>
      )}
    </MenuItem>
  );
});
