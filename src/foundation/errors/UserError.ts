import { showNotification, type ToastType } from '../toasts/showNotification';

/**
 * A failure whose message is written for the user. Building one shows the message, thrown or not,
 * so whoever catches it shows nothing more.
 */
export class UserError extends Error {
  override name = 'UserError';

  constructor(message: string, type: ToastType = 'info', onPress?: () => void) {
    super(message);
    showNotification(message, type, 3000, undefined, false, onPress);
  }
}

export function isUserError(failure: unknown): failure is UserError {
  return failure instanceof UserError;
}
