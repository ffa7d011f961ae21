import { decode } from 'html-entities';

const COMMON: Record<string, string> = {
  '&amp;': '&',
  '&lt;': '<',
  '&gt;': '>',
  '&quot;': '"',
  '&#39;': "'",
  '&#039;': "'",
};
const ENTITY = /&#?\w+;?/g;

/** A text as it was typed. Most need no more than a few characters, and the table of all takes long to load. */
export function decodeText(text: string | null | undefined): string {
  // The server sends a text of digits alone as a number.
  return String(text ?? '').replace(ENTITY, (entity) => COMMON[entity] ?? decode(entity));
}
