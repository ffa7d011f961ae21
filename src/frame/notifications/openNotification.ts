import { delay } from 'es-toolkit/promise/delay';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { mayLeave } from '@/network/sessions/unsavedWork';
import type { NotificationData } from '@/platform/pushNotifications';
import { whenAppIsOpen } from '../navigation/readiness';

/** The screens of the account that has taken over are there by then. */
const SWITCH_DELAY = 700;

/**
 * Opens what a notification is about, with the account it was sent to. Without a link of the network it
 * is the list of notifications.
 */
export async function openNotification({ uri, user_guid }: NotificationData): Promise<void> {
  const { log, resolve, session } = serviceLocator;
  const isOurs = typeof uri === 'string' && uri.startsWith(APP_URI);
  const receiver = user_guid ? String(user_guid) : session.guid;
  try {
    if (receiver && receiver !== session.guid) {
      if (!(await mayLeave())) return;
      await resolve('auth').loginWithGuid(receiver, () => undefined);
      await delay(SWITCH_DELAY);
    }
    await whenAppIsOpen();
    // The account may have left this device before, or its member has not signed in again.
    if (receiver && receiver !== session.guid) return;
    resolve('deepLinks').navigate(isOurs ? uri : `${APP_URI}notifications/`);
  } catch (failure) {
    log.exception('[Push Router Navigate', failure);
  }
}
