/*
 * Makes and removes a revelm through the post's model and tells the viewer how it went. A failed
 * request does not reach the caller as an error: `revelm` turns it into false, and `undoRevelm`
 * ends with a warning or in silence.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { getErrorMessage } from '@/models/entities/getErrorMessage';

/** Passes a post on to the viewer's subscribers. True if the server took it. */
export async function revelm(post: ActivityModel): Promise<boolean> {
  const { i18n } = serviceLocator;
  try {
    await post.revelm();
  } catch (failure) {
    // No message for a failure that was dealt with already, but still false, so that the caller
    // tracks no success.
    if (isHandled(failure)) return false;
    const message =
      getErrorMessage(failure) || `${i18n.t('errorMessage')}\n${i18n.t('pleaseTryAgain')}`;
    showNotification(message, 'danger', 3000);
    return false;
  }
  // Kept outside the `try`, so that trouble with the rating is not reported as a failed revelm.
  const storeRating = serviceLocator.resolve('storeRating');
  storeRating.track('createPost');
  storeRating.track('revelm', true);
  showNotification(i18n.t('postRevelmed'), 'success');
  return true;
}

/** Takes back what `revelm` did. */
export async function undoRevelm(post: ActivityModel): Promise<void> {
  const { i18n } = serviceLocator;
  try {
    await post.deleteRevelm();
    showNotification(i18n.t('revelmRemoved'), 'success');
  } catch (failure) {
    if (isHandled(failure)) return;
    showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'warning');
  }
}
