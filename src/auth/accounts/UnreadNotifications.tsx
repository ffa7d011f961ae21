import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';

const styles = themedStyleSheet({
  badge: [
    'bgSecondaryText_Light',
    'borderRadius15x',
    'paddingHorizontal2x',
    'centered',
    'marginRight',
    { paddingVertical: 2 },
  ],
  count: ['colorWhite', 'fontMedium'],
  expired: ['colorSecondaryText', 'centered', 'marginRight'],
});

/** How many notifications await an account that is not in use, and whether it has to sign in again. */
export const UnreadNotifications = observer(function UnreadNotifications({
  guid,
}: {
  guid: string;
}) {
  const { i18n, session } = serviceLocator;
  const count = useUnreadCount(guid);
  return (
    <>
      {count > 0 && (
        <View style={styles.badge}>
          <MText style={styles.count}>{count}</MText>
        </View>
      )}
      {session.getSessionForGuid(guid)?.sessionExpired && (
        <MText style={styles.expired}>{i18n.t('multiUser.sessionExpired')}</MText>
      )}
    </>
  );
});

function useUnreadCount(guid: string): number {
  const [count, setCount] = useState(0);
  useEffect(() => {
    fetchUnreadCount(guid).then(setCount, (failure: unknown) =>
      serviceLocator.log.exception('[UnreadNotifications] unread-count', failure),
    );
  }, [guid]);
  return count;
}

/** Asks in the name of the account itself, whichever is in use. */
async function fetchUnreadCount(guid: string): Promise<number> {
  const { session } = serviceLocator;
  const index = session.getIndexSessionFromGuid(guid);
  const client = index === false ? undefined : session.apiServiceInstances[index];
  const reply = await client?.get<{ count?: number }>('api/v3/notifications/unread-count');
  return reply?.count ?? 0;
}
