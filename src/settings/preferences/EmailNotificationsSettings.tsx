/*
 * Shows the mail settings under one heading per campaign, each as a toggle or as a choice of
 * frequency. The notifications store holds the settings, and `NotificationSettings` loads them if
 * need be and decides when the rows appear. Each row translates the stored string for display and
 * writes a new one through its setting.
 */
import { observer } from 'mobx-react-lite';

import type { EmailNotificationsSettingModel } from '@/chat/notifications/EmailNotificationsSettingModel';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useStores } from '@/models/stores/useStores';
import { MenuItemSelect } from './MenuItemSelect';
import { MenuItemToggle } from './MenuItemToggle';
import { NotificationSettings, NotificationsHeading } from './NotificationSettings';

/**
 * The headings follow this order, and a setting of another campaign gets no row.
 */
const CAMPAIGNS = [
  { campaign: 'when', title: 'emailWhen' },
  { campaign: 'with', title: 'emailWith' },
  { campaign: 'global', title: 'emailUpdated' },
] as const;

/** How often something is written, where the others are written or not. */
const FREQUENCIES = ['never', 'periodically', 'daily', 'weekly'] as const;
/**
 * A topic named here gets the choice of frequency, any other a plain toggle.
 */
const FREQUENT_TOPICS = ['unread_notifications', 'top_posts'];

/** What the member is written about. */
export default observer(function EmailNotificationsSettings() {
  const { i18n } = serviceLocator;
  const { notifications } = useStores();
  const settings = notifications.mailsNotificationsSettings;
  return (
    <NotificationSettings
      load={() => notifications.loadMailNotificationsSettings()}
      settings={settings}
    >
      {CAMPAIGNS.flatMap(({ campaign, title }) => [
        <NotificationsHeading key={campaign}>
          {i18n.t(`notificationSettings.${title}`)}
        </NotificationsHeading>,
        settings
          ?.filter((setting) => setting.campaign === campaign)
          .map((setting, index) => (
            <EmailSettingRow key={setting.guid} noBorderTop={index > 0} setting={setting} />
          )),
      ])}
    </NotificationSettings>
  );
});

interface EmailSettingRowProps {
  setting: EmailNotificationsSettingModel;
  noBorderTop: boolean;
}

const EmailSettingRow = observer(function EmailSettingRow({
  setting,
  noBorderTop,
}: EmailSettingRowProps) {
  const { i18n } = serviceLocator;
  const { value } = setting;
  // Off can be stored in two ways, though the rows below write the empty one.
  const isOff = value === '' || value === '0';
  // Only an exact '1' is switched off: '0' becomes '1', while 'daily' is shown as on and becomes
  // '1' too.
  if (!FREQUENT_TOPICS.includes(setting._topic)) {
    return (
      <MenuItemToggle
        noBorderTop={noBorderTop}
        onChange={() => void setting.toggleValue(value === '1' ? '' : '1')}
        title={setting.topic}
        value={!isOff}
      />
    );
  }
  // A stored '1' has no entry among the frequencies, so it is shown as 'periodically'. 'never'
  // exists just for display and is written as an empty value.
  return (
    <MenuItemSelect
      data={FREQUENCIES}
      keyExtractor={(frequency) => frequency}
      noBorderTop={noBorderTop}
      onSelected={(frequency) => void setting.toggleValue(frequency === 'never' ? '' : frequency)}
      selected={isOff ? 'never' : value === '1' ? 'periodically' : value}
      selectTitle={i18n.t('notificationSettings.frecuency')}
      title={setting.topic}
      valueExtractor={(frequency) => i18n.t(`notificationSettings.${frequency}`)}
    />
  );
});
