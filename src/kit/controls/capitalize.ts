import { capitalizeFirst } from '../layout/capitalizeFirst';

/** For what the server should send as a text: anything else gives the empty text. */
export function capitalize(text: unknown): string {
  return typeof text === 'string' ? capitalizeFirst(text) : '';
}
