import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { AlertDot } from '@/frame/navigation/tabs/dots';
import { useStores } from '@/models/stores/useStores';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';
import type { FilterId } from './filters';
import { PrefetchNotifications } from './PrefetchNotifications';

const FIRST_LIST: readonly FilterId[] = ['all'];

/** Says that there are unread notifications, and has them counted. */
export default observer(function NotificationsBadge() {
  const { notifications } = useStores();
  useEffect(() => notifications.init(), [notifications]);
  useRenewedSession(() => void notifications.loadUnreadCount());
  return (
    <>
      <PrefetchNotifications tabs={FIRST_LIST} />
      {notifications.unread > 0 && <AlertDot />}
    </>
  );
});
