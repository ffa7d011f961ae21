import { Image, type ImageSource } from 'expo-image';

const DIGITS =
  '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** The colour of a picture as a whole, as "#rrggbb". */
export async function getAverageColor(source: ImageSource): Promise<string> {
  const image = await Image.loadAsync(source, { maxWidth: 64 });
  try {
    // A blur of one part is the average. Its colour stands behind two signs that say how it is made up.
    const blur = await Image.generateBlurhashAsync(image, [1, 1]);
    if (!blur) throw new Error('The picture has no colour');
    const color = [...blur.slice(2, 6)].reduce((sum, sign) => sum * 83 + DIGITS.indexOf(sign), 0);
    return `#${color.toString(16).padStart(6, '0')}`;
  } finally {
    image.release();
  }
}
