import { Image, type ImageSource } from 'expo-image';
import { Platform } from 'react-native';

/** Android draws what it loads. That takes time from those who scroll, and room from the pictures that they see. */
const SIZE = Platform.OS === 'android' ? { maxWidth: 64 } : undefined;

/** Loads pictures into the cache that image views look in. */
export function prefetchImages(sources: ImageSource[]): void {
  for (const source of sources) {
    // `Image.prefetch` knows no cache keys, so views would not find what it has loaded.
    Image.loadAsync(source, SIZE).then(
      (image) => image.release(),
      () => {},
    );
  }
}
