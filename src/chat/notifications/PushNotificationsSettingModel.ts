import { serviceLocator } from '@/foundation/container/serviceLocator';
import { path } from '@/network/rest/path';
import { getSettingName } from './getSettingName';
import { ServerSetting } from './ServerSetting';

export interface PushSetting {
  /** "all" switches every group. */
  notification_group: string;
  enabled: boolean;
}

/** The reply is empty where the server has no settings for the member. */
export async function fetchPushSettings(): Promise<PushSetting[] | undefined> {
  const reply = await serviceLocator.api.get<{ settings?: PushSetting[] }>(
    'api/v3/notifications/push/settings',
  );
  return reply.settings;
}

/** Whether notifications of one group reach the member's devices. */
export class PushNotificationsSettingModel {
  readonly notification_group: string;
  private readonly setting: ServerSetting<boolean>;

  constructor({ notification_group, enabled }: PushSetting) {
    this.notification_group = notification_group;
    this.setting = new ServerSetting(enabled, {
      send: (isEnabled) =>
        serviceLocator.api.post(path`api/v3/notifications/push/settings/${notification_group}`, {
          enabled: isEnabled,
        }),
      fetch: async () =>
        (await fetchPushSettings())?.find(
          (setting) => setting.notification_group === notification_group,
        )?.enabled ?? enabled,
    });
  }

  get enabled(): boolean {
    return this.setting.value;
  }

  /** What the member reads. */
  get notificationGroup(): string {
    return getSettingName(this.notification_group);
  }

  readonly toggleEnabled = (): Promise<void> => this.setting.set(!this.enabled);
}
