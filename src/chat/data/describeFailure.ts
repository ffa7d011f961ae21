import { getErrorMessage } from '@/models/entities/getErrorMessage';

/** In the words of the server, which refuses with a plain text here. */
export function describeFailure(failure: unknown, otherwise: string): string {
  return getErrorMessage(failure) || (failure instanceof Error && failure.message) || otherwise;
}
