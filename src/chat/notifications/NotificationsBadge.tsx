import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { AlertDot } from '@/frame/navigation/tabs/dots';
import { useStores } from '@/models/stores/useStores';

/** Says that there are unread notifications, and has them counted. */
export default observer(function NotificationsBadge() {
  const { notifications } = useStores();
  useEffect(() => notifications.init(), [notifications]);
  return notifications.unread > 0 && <AlertDot />;
});
