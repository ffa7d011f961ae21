import { isAxiosError } from 'axios';

import { getErrorMessage } from '@/models/entities/getErrorMessage';

/** In the words of the server, which refuses with a plain text here. */
export function describeFailure(failure: unknown, otherwise: string): string {
  // Where the server says nothing, the client has a status code to tell, which is no word for a member.
  const words = failure instanceof Error && !isAxiosError(failure) && failure.message;
  return getErrorMessage(failure) || words || otherwise;
}
