import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { setClipboard } from '@/platform/clipboard';

/** A page of the network. Whoever joins or buys something from there was brought along by the member. */
export const getReferrerLink = (page = ''): string =>
  `${APP_URI}${page}?referrer=${serviceLocator.session.getUser().username}`;

/** Copies the link with which the member invites others. */
export function copyReferrer(): void {
  setClipboard(getReferrerLink());
  showNotification(serviceLocator.i18n.t('linkCopied'));
}
