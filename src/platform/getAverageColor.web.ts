/*
 * Lets the browser shrink the picture to a single pixel, and reads that pixel back as hex text.
 */
import type { ImageSource } from 'expo-image';
import tinycolor from 'tinycolor2';

/** The colour value of a picture as a whole. */
export async function getAverageColor({ uri = '', headers }: ImageSource): Promise<string> {
  const response = await fetch(uri, { headers });
  // `fetch` also resolves for a 404, whose body is no picture.
  if (!response.ok) throw new Error(`No picture: ${response.status}`);
  const image = await createImageBitmap(await response.blob(), {
    resizeWidth: 1,
    resizeHeight: 1,
    resizeQuality: 'high',
  });
  const canvas = new OffscreenCanvas(1, 1).getContext('2d')!;
  canvas.drawImage(image, 0, 0);
  // The fourth byte, the opacity, is left out.
  const [r = 0, g = 0, b = 0] = canvas.getImageData(0, 0, 1, 1).data;
  return tinycolor({ r, g, b }).toHexString();
}
