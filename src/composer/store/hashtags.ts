import { serviceLocator } from '@/foundation/container/serviceLocator';
import { regex } from '@/foundation/text/regex';

import { refuse } from './refuse';

/** The tags written in a text, as often as they stand there. */
export function findHashtags(text: string): string[] {
  return Array.from(text.matchAll(regex.hash), ([, , tag = '']) => tag);
}

/** Tells the member if the tags are more than a post may have. */
export function checkTagCount(count: number): boolean {
  const { maxHashtags } = serviceLocator.resolve('hashtag');
  if (count <= maxHashtags) return true;
  refuse(serviceLocator.i18n.t('capture.maxHashtags', { maxHashtags }));
  return false;
}
