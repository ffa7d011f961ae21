import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';

import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { ChannelListItem, type ChannelListItemProps } from '@/kit/channels/ChannelListItem';
import { IconButton } from '@/kit/icons/IconButton';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import type { UserModel } from '@/models/entities/UserModel';

interface GroupMemberListItemProps extends Omit<ChannelListItemProps, 'renderRight'> {
  onMenuPress: (member: UserModel) => void;
  /** What the viewer is in the group. */
  isOwner: boolean;
  isModerator: boolean;
  /** The guids of those about whom the server is being asked. */
  moderated: ReadonlySet<string>;
}

/** A member in the list of a group, with a menu for those who look after the group. */
export const GroupMemberListItem = observer(function GroupMemberListItem({
  onMenuPress,
  isOwner,
  isModerator,
  moderated,
  ...rowProps
}: GroupMemberListItemProps) {
  const { channel } = rowProps;
  const hasMenu = !channel.isOwner() && (isOwner || (isModerator && !channel['is:owner']));
  const openMenu = useSingleTap(() => onMenuPress(channel), channel);
  const isBusy = moderated.has(channel.guid);
  const Menu = useCallback(
    () =>
      isBusy ? (
        <ActivityIndicator />
      ) : (
        <IconButton
          accessibilityLabel={`@${channel.username}`}
          color="SecondaryText"
          name="more"
          onPress={openMenu}
        />
      ),
    [channel, isBusy, openMenu],
  );
  return <ChannelListItem {...rowProps} hideButtons renderRight={hasMenu ? Menu : undefined} />;
});
