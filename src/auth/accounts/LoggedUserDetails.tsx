import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Options } from './Options';
import { UnreadNotifications } from './UnreadNotifications';

const ACTIVE_MARK = '#38A169';

const styles = themedStyleSheet({
  container: ['rowJustifySpaceEvenly', 'alignCenter', 'marginRight2x'],
  mark: ['marginRight'],
});

export interface AccountProps {
  guid: string;
  username: string;
}

/** Whether the account is in use, or else what awaits its member there; and its menu. */
export const LoggedUserDetails = observer(function LoggedUserDetails(account: AccountProps) {
  const { session } = serviceLocator;
  const isActive = session.getSessionForIndex(session.activeIndex)?.user.guid === account.guid;
  return (
    <View style={styles.container}>
      {isActive ? (
        <View style={styles.mark}>
          <VectorIcon color={ACTIVE_MARK} name="check-circle" type="material" />
        </View>
      ) : (
        <UnreadNotifications guid={account.guid} />
      )}
      <Options {...account} isActive={isActive} />
    </View>
  );
});
