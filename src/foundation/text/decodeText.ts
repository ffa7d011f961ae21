import { decode } from 'html-entities';

/** A text as it was typed. Most have nothing to decode, and the table for it is too long for the start. */
export function decodeText(text: string | null | undefined): string {
  return text?.includes('&') ? decode(text) : (text ?? '');
}
