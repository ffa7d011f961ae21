import { isApiError } from '@/foundation/errors/ApiError';
import { isNetworkError } from '@/foundation/errors/NetworkError';

/** A gateway speaks when it has heard nothing from the server behind it. */
const GATEWAY_STATUSES = [502, 503, 504];

/**
 * Whether nobody can tell from the failure what came of the request: the answer was lost, and the server
 * may have done what it was asked. Everything else is a refusal.
 */
export function isUnanswered(failure: unknown): boolean {
  if (isApiError(failure)) return GATEWAY_STATUSES.includes(failure.status);
  return isNetworkError(failure) || (failure instanceof Error && isUnanswered(failure.cause));
}
