/*
 * Draws the top line of a comment: who wrote it, when, and whether it is pinned, with room for the
 * caller's own controls at either end. The owner is derived from the comment on each render and
 * feeds the avatar, the name, the badges and the channel that a tap opens.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Avatar } from '@/kit/avatar/Avatar';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { openChannel } from '@/kit/channels/openChannel';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B3 } from '@/kit/typography/texts';

import { BadgeTooltip } from '../owner/BadgeTooltip';
import { ChannelBadges } from '../owner/ChannelBadges';
import { getCurrentOwner } from '../owner/getCurrentOwner';
import { OwnerName } from '../owner/OwnerName';
import type { CommentModel } from './CommentModel';

const styles = themedStyleSheet({
  row: [{ flexDirection: 'row', alignItems: 'center' }],
  names: ['flexContainer', { marginLeft: 10, alignItems: 'flex-start' }],
});

export interface CommentHeaderProps {
  entity: CommentModel;
  leftToolbar?: ReactNode;
  rightToolbar?: ReactNode;
}

/** Whose comment it is, and how old. */
export const CommentHeader = observer(function CommentHeader({
  entity,
  leftToolbar,
  rightToolbar,
}: CommentHeaderProps) {
  const { i18n, navigation, styles: theme } = serviceLocator;
  // The time counts in seconds and the date formatter is given milliseconds, so 1700000000 becomes
  // 1700000000000 below. `pinned` is turned into a boolean before it decides about the badge,
  // because React Native fails on a bare 0 or empty string outside a text element.
  const { time_created, pinned } = entity;
  const owner = getCurrentOwner(entity);
  // Avatar, name and date share this handler, so all three lead to the same channel. The owner
  // already at hand goes along with the guid.
  const onPress = useSingleTap(() => openChannel(navigation, { guid: owner.guid, entity: owner }));
  const link = theme.getColor('Link');
  return (
    <View style={styles.row}>
      {leftToolbar}
      <Avatar
        accessibilityLabel={owner.username}
        onPress={onPress}
        recyclingKey={owner.guid}
        size="tiny"
        source={owner.getAvatarSource()}
      />
      <View style={styles.names}>
        <OwnerName onPress={onPress} owner={owner} plainUsername />
        <B3 color="secondary" numberOfLines={1} onPress={onPress}>
          {i18n.date(Number(time_created) * 1000, 'friendly')}
        </B3>
      </View>
      <ChannelBadges channel={owner} left="XS" right="XS" />
      {!!pinned && (
        <BadgeTooltip color={link} label={i18n.t('pinned')}>
          <VectorIcon color={link} name="push-pin" size={15} type="material" />
        </BadgeTooltip>
      )}
      {rightToolbar}
    </View>
  );
});
