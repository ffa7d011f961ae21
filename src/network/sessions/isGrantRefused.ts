import { isAxiosError } from 'axios';

import { isApiError } from '@/foundation/errors/ApiError';

/** Whether the server will give no tokens to who asked, as opposed to being out of reach or in trouble. */
export function isGrantRefused(failure: unknown): boolean {
  if (isApiError(failure)) return failure.status === 401;
  if (!isAxiosError<{ error?: string }>(failure)) return false;
  return failure.response?.status === 401 || failure.response?.data?.error === 'invalid_grant';
}
