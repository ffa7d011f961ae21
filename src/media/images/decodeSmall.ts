import type { ImageSource } from 'expo-image';

/** A blur has no details that more pixels would show. */
export function decodeSmall(blurhash: string): ImageSource {
  return { blurhash, width: 9, height: 9 };
}
