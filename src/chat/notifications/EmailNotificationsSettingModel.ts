import { serviceLocator } from '@/foundation/container/serviceLocator';
import { getSettingName } from './getSettingName';
import { ServerSetting } from './ServerSetting';

export interface EmailSetting {
  guid: string;
  user_guid: string;
  /** Where it stands among the others. */
  campaign: 'when' | 'with' | 'global';
  topic: string;
  /** "1", or how often: "periodically", "daily" or "weekly". Empty or "0" for never. */
  value: string;
}

const PATH = 'api/v2/settings/emails';

/** The reply is empty where the server has no settings for the member. */
export async function fetchEmailSettings(): Promise<EmailSetting[] | undefined> {
  const reply = await serviceLocator.api.get<{ notifications?: EmailSetting[] }>(PATH);
  return reply.notifications;
}

/** Whether, or how often, the member is written to about one topic. */
export class EmailNotificationsSettingModel {
  readonly guid: string;
  readonly user_guid: string;
  readonly campaign: EmailSetting['campaign'];
  readonly _topic: string;
  private readonly setting: ServerSetting<string>;

  constructor({ guid, user_guid, campaign, topic, value }: EmailSetting) {
    this.guid = guid;
    this.user_guid = user_guid;
    this.campaign = campaign;
    this._topic = topic;
    this.setting = new ServerSetting(value, {
      send: (chosen) =>
        serviceLocator.api.post(PATH, { notifications: { [campaign]: { [topic]: chosen } } }),
      fetch: async () =>
        (await fetchEmailSettings())?.find((setting) => setting.guid === guid)?.value ?? value,
    });
  }

  get value(): string {
    return this.setting.value;
  }

  /** What the member reads. */
  get topic(): string {
    return getSettingName(this._topic);
  }

  toggleValue(value: string): Promise<void> {
    return this.setting.set(value);
  }
}
