/*
 * Draws the push settings from the notifications store as toggles, the one for everything on top
 * and the others under a heading. Each toggle changes its own setting, and the observer redraws
 * the page. Loading and trying again are left to `NotificationSettings`.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useStores } from '@/models/stores/useStores';
import { MenuItemToggle } from './MenuItemToggle';
import { NotificationSettings, NotificationsHeading } from './NotificationSettings';

/** What reaches the member's devices. */
export default observer(function PushNotificationsSettings() {
  const { i18n } = serviceLocator;
  const { notifications } = useStores();
  const settings = notifications.pushNotificationsSettings;
  // Undefined if there is no such group; its toggle is then off and does nothing.
  const all = settings?.find((setting) => setting.notification_group === 'all');
  // The others are told apart by identity, so without an 'all' group each setting is listed.
  return (
    <NotificationSettings
      load={() => notifications.loadPushNotificationsSettings()}
      settings={settings}
    >
      <MenuItemToggle
        noBorderTop
        onChange={() => void all?.toggleEnabled()}
        title={i18n.t('notificationSettings.all')}
        value={all?.enabled}
      />
      <NotificationsHeading>
        {i18n.t('notificationSettings.related').toUpperCase()}
      </NotificationsHeading>
      {settings
        ?.filter((setting) => setting !== all)
        .map((setting, index) => (
          <MenuItemToggle
            key={setting.notification_group}
            noBorderTop={index > 0}
            onChange={() => void setting.toggleEnabled()}
            title={setting.notificationGroup}
            value={setting.enabled}
          />
        ))}
    </NotificationSettings>
  );
});
