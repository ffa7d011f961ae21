import { applicationName } from 'expo-application';
import type * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

/** What the server has put into a notification beside its text. */
export type NotificationData = Record<string, unknown>;

const load = () => import('expo-notifications');

/** Older versions of Android let every app notify. */
const mustAsk = Platform.OS !== 'android' || Platform.Version >= 33;

/**
 * The address of this device for notifications. The member is asked whether to show them; the address
 * is there whatever the answer.
 */
export async function fetchPushToken(): Promise<string> {
  const notifications = await load();
  if (Platform.OS === 'android') {
    // The system asks nothing, and shows nothing, for an app without a channel.
    await notifications.setNotificationChannelAsync('default', {
      name: applicationName ?? 'default',
      importance: notifications.AndroidImportance.HIGH,
    });
  }
  if (mustAsk) void notifications.requestPermissionsAsync().catch(() => undefined);
  const { data } = await notifications.getDevicePushTokenAsync();
  return String(data);
}

/** Ends the notifications of the device. They begin again when its address is asked for. */
export async function deletePushToken(): Promise<void> {
  await (await load()).unregisterForNotificationsAsync();
}

/** Tells of every notification that the member opens from now on. */
export function onNotificationOpened(listener: (data: NotificationData) => void): void {
  void load().then(({ addNotificationResponseReceivedListener }) =>
    addNotificationResponseReceivedListener((response) => {
      const data = takeData(response);
      if (data) listener(data);
    }),
  );
}

/** The notification that started the app, unless a listener has been told of it already. */
export async function getLaunchNotification(): Promise<NotificationData | undefined> {
  const { getLastNotificationResponse } = await load();
  return takeData(getLastNotificationResponse());
}

/** The number on the app's icon; none for 0. */
export async function setBadgeCount(count: number): Promise<void> {
  // Android has none without notifications, and would take them all away.
  if (count === 0 && Platform.OS === 'android') return;
  await (await load()).setBadgeCountAsync(count);
}

/** Removes all notifications of the app that the system still shows. */
export async function dismissNotifications(): Promise<void> {
  await (await load()).dismissAllNotificationsAsync();
}

/** The system may report one tap in several ways. */
let lastOpened: string | undefined;

function takeData(
  response: Notifications.NotificationResponse | null,
): NotificationData | undefined {
  if (!response) return undefined;
  const { date, request } = response.notification;
  const { identifier, content, trigger } = request;
  // A notification that takes the place of an earlier one has its identifier.
  const opened = `${identifier} ${date}`;
  if (opened === lastOpened) return undefined;
  lastOpened = opened;
  // iOS hands over what our server has added in one place, Android in the other.
  return { ...content.data, ...(trigger && 'payload' in trigger && trigger.payload) };
}
