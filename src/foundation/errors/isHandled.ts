import { isAbort } from './isAbort';
import { isUserError } from './UserError';

/** Whether there is nothing to tell the member: the app has given up by itself, or has told them already. */
export function isHandled(failure: unknown): boolean {
  return isAbort(failure) || isUserError(failure);
}
