import { decode } from 'html-entities';

import type { BlogModel } from '@/models/entities/BlogModel';

/** On one line. */
export function getBlogTitle({ title }: BlogModel): string {
  return decode(title)
    .trim()
    .replace(/\r\n|[\r\n]/g, ' ');
}
