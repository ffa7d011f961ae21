/*
 * Stands in for a blocked channel and offers to lift the block. While it is mounted it follows
 * changes to the channel made elsewhere, and the function that `followChanges` returns serves as
 * the effect's cleanup when the channel changes or the page goes.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { shieldApp } from '@/kit/buttons/AppShield';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Link } from '@/kit/text/Link';
import { MText } from '@/kit/typography/MText';
import type { UserModel } from '@/models/entities/UserModel';
import { followChanges } from '@/models/entities/viewerChanges';

const styles = themedStyleSheet({
  page: ['bgTertiaryBackground', 'centered', { width: '100%', flex: 1, gap: 16 }],
  name: ['fontXXL', 'textCenter'],
  title: ['fontXXXL', 'textCenter'],
});

export interface BlockedChannelProps {
  channel: UserModel;
  /**
   * Without it there is no link to go back.
   */
  onPressBack?: () => void;
}

/** In the place of a channel that the viewer has blocked. */
export function BlockedChannel({ channel, onPressBack }: BlockedChannelProps) {
  const { i18n, styles: theme } = serviceLocator;
  // It may be unblocked in the settings.
  useEffect(() => followChanges(channel), [channel]);
  const unblock = async () => {
    shieldApp();
    // The wait keeps the order: the channel is asked for only after the block has been lifted. If
    // `toggleBlock` rejects, that request is not made.
    await channel.toggleBlock(false);
    // The block has ended the subscriptions on both sides.
    serviceLocator.resolve('channels').getFromEntity(channel.guid, channel);
  };
  return (
    <View style={styles.page}>
      <MText style={styles.name}>@{channel.username}</MText>
      <VectorIcon
        color={theme.getColor('PrimaryText')}
        name="cancel"
        size={60}
        type="material-community"
      />
      <MText style={styles.title}>{i18n.t('channel.blocked')}</MText>
      <Link onPress={unblock}>{i18n.t('channel.unblock')}</Link>
      {onPressBack && <Link onPress={onPressBack}>{i18n.t('goback')}</Link>}
    </View>
  );
}
