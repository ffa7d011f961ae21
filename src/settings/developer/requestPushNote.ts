/*
 * Asks the server for a test notification with fixed texts and pictures, and tells the outcome in
 * a toast.
 */
import { APP_URI, DEFAULT_CDN_URI, VELMS_GUID } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';

/**
 * The same picture serves as icon and as media.
 */
const PICTURE = `${DEFAULT_CDN_URI}icon/${VELMS_GUID}/xlarge`;

/** Has the server send a notification to this device. */
export async function requestPushNote(token: string): Promise<void> {
  // A failure ends here in a toast, so callers can start this without awaiting or catching it.
  try {
    await serviceLocator.api.post('api/v3/notifications/push/manual-send', {
      token,
      platform: 'android',
      title: 'title',
      body: 'body',
      uri: APP_URI,
      icon_url: PICTURE,
      media_url: PICTURE,
    });
    showNotification('Sent request for push notification', 'info');
  } catch {
    showNotification('Failed to send request for push notification', 'danger');
  }
}
