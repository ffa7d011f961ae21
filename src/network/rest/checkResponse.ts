import { ApiError, type ReplyError } from '@/foundation/errors/ApiError';

/** What the server adds to a reply that is a failure. */
export interface FailureBody {
  status?: string;
  message?: string;
  errorId?: string;
  errors?: ReplyError[];
  must_verify?: boolean;
}

interface Reply {
  status: number;
  data: unknown;
  headers: object;
}

/** Fails when the server says that the request has failed, whatever the HTTP status. */
export function checkResponse({ status, data, headers }: Reply): void {
  const body = (data ?? {}) as FailureBody;
  if (body.status && body.status !== 'success') {
    const failure = new ApiError(body.message || 'Server error', status, body.errors);
    failure.errId = body.errorId ?? '';
    failure.headers = headers;
    throw failure;
  }
  if (status >= 500) throw new ApiError(`Server error ${status}`, status);
}
