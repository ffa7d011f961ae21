import { isApiError } from '@/foundation/errors/ApiError';
import { isUnanswered } from './isUnanswered';

/** Whether it is worth asking again: the server was out of reach or in trouble, and has refused nothing. */
export function mayAnswerLater(failure: unknown): boolean {
  return isUnanswered(failure) || (isApiError(failure) && failure.status >= 500);
}
