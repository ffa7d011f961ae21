import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { setClipboard } from '@/platform/clipboard';

/** Copies the link with which the member invites others. */
export function copyReferrer(): void {
  const { session, i18n } = serviceLocator;
  const { username = '' } = session.getUser() ?? {};
  setClipboard(`${APP_URI}?referrer=${encodeURIComponent(username)}`);
  showNotification(i18n.t('linkCopied'));
}
