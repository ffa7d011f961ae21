/*
 * Decides whether a failure is reported: it must be an Error, match none of the expected kinds,
 * and, if it is an API error, have status 500. A 404 stays out.
 */
import { isApiError } from '../errors/ApiError';
import { isAbort } from '../errors/isAbort';
import { isNetworkError } from '../errors/NetworkError';
import { isTokenExpired } from '../errors/TokenExpiredError';
import { isUserError } from '../errors/UserError';

const EXPECTED = [isNetworkError, isUserError, isAbort, isTokenExpired];

/** Only failures that nobody expects are worth a report. */
export function shouldReportToSentry(failure: unknown): failure is Error {
  return (
    failure instanceof Error &&
    !EXPECTED.some((isExpected) => isExpected(failure)) &&
    (!isApiError(failure) || failure.status === 500)
  );
}
