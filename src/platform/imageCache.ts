import { Image, type ImageSource } from 'expo-image';

/** Loads pictures into the cache that image views look in. */
export function prefetchImages(sources: ImageSource[]): void {
  for (const source of sources) {
    // `Image.prefetch` knows no cache keys, so views would not find what it has loaded.
    Image.loadAsync(source).then(
      (image) => image.release(),
      () => {},
    );
  }
}
