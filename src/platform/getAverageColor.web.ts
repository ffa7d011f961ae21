import type { ImageSource } from 'expo-image';

/** The colour of a picture as a whole, as "#rrggbb". */
export async function getAverageColor({ uri = '', headers }: ImageSource): Promise<string> {
  const response = await fetch(uri, { headers });
  if (!response.ok) throw new Error(`No picture: ${response.status}`);
  const image = await createImageBitmap(await response.blob(), {
    resizeWidth: 1,
    resizeHeight: 1,
    resizeQuality: 'high',
  });
  const canvas = new OffscreenCanvas(1, 1).getContext('2d')!;
  canvas.drawImage(image, 0, 0);
  const [red = 0, green = 0, blue = 0] = canvas.getImageData(0, 0, 1, 1).data;
  return `#${[red, green, blue].map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}
