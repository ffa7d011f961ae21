/*
 * Decodes a blog's title, trims it and turns each line break inside, also \r\n, into one space.
 */
import { decodeText } from '@/foundation/text/decodeText';
import type { BlogModel } from '@/models/entities/BlogModel';

/** On one line. */
export function getBlogTitle({ title }: BlogModel): string {
  return decodeText(title)
    .trim()
    .replace(/\r\n|[\r\n]/g, ' ');
}
