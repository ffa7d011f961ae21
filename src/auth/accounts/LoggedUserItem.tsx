import { useCallback, useMemo } from 'react';

import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { UserModel } from '@/models/entities/UserModel';
import type { UserRecord } from '@/network/sessions/Session';
import { LoggedUserDetails } from './LoggedUserDetails';
import { switchAccount } from './switchAccount';

const styles = themedStyleSheet({
  row: ['bgPrimaryBackgroundHighlight', 'paddingLeft3x'],
  name: ['bold', 'fontXL'],
  username: ['fontMedium', 'fontM'],
});

/** An account of this device. A tap switches to it. */
export function LoggedUserItem({ user }: { user: UserRecord }) {
  const { guid, username } = user;
  const channel = useMemo(() => UserModel.checkOrCreate(user), [user]);
  const Details = useCallback(
    () => <LoggedUserDetails guid={guid} username={username} />,
    [guid, username],
  );
  return (
    <ChannelListItem
      channel={channel}
      containerStyles={styles.row}
      nameStyles={styles.name}
      onPress={() => switchAccount(guid)}
      renderRight={Details}
      usernameStyles={styles.username}
    />
  );
}
