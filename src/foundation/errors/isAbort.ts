import { isCancel } from 'axios';

/** Whether the failure only says that the app itself cancelled the request. */
export function isAbort(failure: unknown): boolean {
  return isCancel(failure);
}
