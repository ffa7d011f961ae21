import type { ImageSource } from 'expo-image';

/** Whatever was loaded once the browser keeps itself. */
export function prefetchImages(sources: ImageSource[]): void {
  for (const { uri, headers } of sources) {
    if (!uri) continue;
    fetch(uri, { headers })
      .then((response) => response.blob())
      .catch(() => {});
  }
}
