/*
 * Reduces a picture to a blurhash with a single component, whose one decoded pixel gives the
 * colour as hex text.
 */
import { decode } from 'blurhash';
import { Image, type ImageSource } from 'expo-image';
import tinycolor from 'tinycolor2';

/** The colour value of a picture as a whole. */
export async function getAverageColor(source: ImageSource): Promise<string> {
  const image = await Image.loadAsync(source, { maxWidth: 64 });
  try {
    const blur = await Image.generateBlurhashAsync(image, [1, 1]);
    if (!blur) throw new Error('The picture has no colour');
    const [r = 0, g = 0, b = 0] = decode(blur, 1, 1);
    return tinycolor({ r, g, b }).toHexString();
  } finally {
    // Runs after a failure too, so the loaded picture is not kept.
    image.release();
  }
}
