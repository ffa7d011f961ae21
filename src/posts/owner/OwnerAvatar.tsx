/*
 * Draws the picture beside the names of a post, as a button that runs `onPress`. The owner comes
 * from `getCurrentOwner`, so viewers get their own present picture, and `isOwnerBlurred` then
 * decides between a blurred image and the usual avatar. With a group, the avatar takes the group's
 * picture as the main one and the owner's as the second.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { Avatar } from '@/kit/avatar/Avatar';
import { PressableScale } from '@/kit/buttons/PressableScale';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import { Image } from '@/platform/Image';

import { useChannelContext } from '../contexts/ChannelContext';
import { getCurrentOwner } from './getCurrentOwner';
import { isOwnerBlurred } from './isOwnerBlurred';

/**
 * The radius is half of 37, which turns the square into a circle.
 */
const styles = StyleSheet.create({ blurred: { width: 37, height: 37, borderRadius: 18.5 } });

/** An iPhone blurs the picture as it came, several times as large as it shows, and half as much as it is told. */
const BLUR = IS_IOS ? 40 : 7;

export interface OwnerAvatarProps {
  post: ActivityModel;
  /** Comes first, with the owner beside it. */
  group?: GroupModel | null;
  onPress: () => void;
}

export const OwnerAvatar = observer(function OwnerAvatar({
  post,
  group,
  onPress,
}: OwnerAvatarProps) {
  const { channel } = useChannelContext();
  const owner = getCurrentOwner(post);
  const picture = owner.getAvatarSource();
  const label = group?.name ?? owner.username;
  if (isOwnerBlurred(post, channel)) {
    return (
      <PressableScale accessibilityLabel={label} onPress={onPress}>
        <Image
          blurRadius={BLUR}
          recyclingKey={owner.guid}
          source={picture}
          style={styles.blurred}
        />
      </PressableScale>
    );
  }
  // The key takes in both guids, so another owner in the same group counts as another picture.
  return (
    <Avatar
      accessibilityLabel={label}
      onPress={onPress}
      recyclingKey={(group?.guid ?? '') + owner.guid}
      size="tiny"
      source={group ? group.getAvatar().source : picture}
      subAvatarSource={group ? picture : undefined}
    />
  );
});
