import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { Keyboard, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import type { UserModel } from '@/models/entities/UserModel';
import { FLAG_SUBSCRIBE, FLAG_VIEW } from '@/network/config/permissionFlags';
import { Image } from '@/platform/Image';

import { MPressable, type MPressableProps } from '../buttons/MPressable';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { type AnyNavigation, openChannel } from './openChannel';
import { Subscribe } from './Subscribe';

const styles = themedStyleSheet({
  row: [
    'paddingHorizontal4x',
    'bcolorPrimaryBorder',
    { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingVertical: 17 },
  ],
  border: ['borderBottom'],
  avatar: ['bgTertiaryBackground', { width: 40, height: 40, borderRadius: 20 }],
  names: ['flexContainer', 'paddingHorizontal2x', { justifyContent: 'center' }],
  name: ['fontL', { marginLeft: 8 }],
  username: ['fontS', 'colorSecondaryText', { marginLeft: 8, marginTop: 1 }],
});

export interface ChannelListItemProps extends Omit<MPressableProps, 'onPress' | 'style'> {
  channel: UserModel;
  /** Where a tap opens the channel; without it a tap opens nothing. */
  navigation?: AnyNavigation;
  /** Takes the place of everything else that a tap does. */
  onPress?: (channel: UserModel) => void;
  /** Hears of a tap before the channel opens. */
  onUserTap?: (channel: UserModel) => void;
  /** Stands at the right, in place of the subscribe button. */
  renderRight?: ComponentType;
  hideButtons?: boolean;
  borderless?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  /** The row's own looks win over these two. */
  nameStyles?: StyleProp<TextStyle>;
  usernameStyles?: StyleProp<TextStyle>;
}

/** The row of a channel in a list of people. */
export const ChannelListItem = observer(function ChannelListItem({
  channel,
  navigation,
  onPress,
  onUserTap,
  renderRight: Right,
  hideButtons = false,
  borderless = false,
  containerStyles,
  nameStyles,
  usernameStyles,
  ...pressableProps
}: ChannelListItemProps) {
  const canSubscribe =
    !hideButtons && !channel.isOwner() && !(channel.isOpen() && !channel.can(FLAG_SUBSCRIBE));

  const press = () => {
    if (onPress) {
      onPress(channel);
      return;
    }
    Keyboard.dismiss();
    onUserTap?.(channel);
    if (!navigation || (channel.isOpen() && !channel.can(FLAG_VIEW, true))) return;
    openChannel(navigation, { guid: channel.guid, entity: channel });
  };

  const hasButton = Boolean(Right) || canSubscribe;
  return (
    <MPressable
      // A button must not hold another, and in what is read as one thing a phone finds none.
      accessibilityRole={hasButton ? 'none' : 'button'}
      accessible={!hasButton}
      {...pressableProps}
      onPress={(onPress ?? onUserTap ?? navigation) && press}
      style={[styles.row, !borderless && styles.border, containerStyles]}
    >
      <Image
        recyclingKey={channel.guid}
        source={channel.getAvatarSource('medium')}
        style={styles.avatar}
      />
      <View style={styles.names}>
        <MText numberOfLines={1} style={[nameStyles, styles.name]}>
          {channel.name}
        </MText>
        <MText numberOfLines={1} style={[usernameStyles, styles.username]}>
          @{channel.username}
        </MText>
      </View>
      {Right ? <Right /> : canSubscribe && <Subscribe channel={channel} mini />}
    </MPressable>
  );
});
