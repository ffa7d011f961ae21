/** Tests open a notification by calling the handler: `jest.mocked(onNotificationOpened).mock.lastCall?.[0]`. */
export const onNotificationOpened = jest.fn();
export const fetchPushToken = jest.fn(async () => '');
export const deletePushToken = jest.fn(async () => {});
export const getLaunchNotification = jest.fn(async () => undefined);
export const setBadgeCount = jest.fn(async () => {});
export const dismissNotifications = jest.fn(async () => {});
