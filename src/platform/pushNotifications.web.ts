/*
 * Gives the browser the same functions as the phones, none of which does anything, and
 * `onNotificationOpened` never calls its listener. Only types are imported, so the native module
 * is not loaded.
 */
import type * as native from './pushNotifications';

/** The browser is for development, where nobody sends notifications. */
export const fetchPushToken: typeof native.fetchPushToken = async () => '';
export const deletePushToken: typeof native.deletePushToken = async () => {};
export const onNotificationOpened: typeof native.onNotificationOpened = () => {};
export const getLaunchNotification: typeof native.getLaunchNotification = async () => undefined;
export const setBadgeCount: typeof native.setBadgeCount = async () => {};
export const dismissNotifications: typeof native.dismissNotifications = async () => {};
