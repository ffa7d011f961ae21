import { decode } from 'blurhash';
import type { ImageSource } from 'expo-image';

/** Rows of so many pixels need no filling bytes. */
const SIDE = 8;
const HEADER_BYTES = 54;

/**
 * The blur as a tiny bitmap. The image view would paint it on two canvases and compress it first, which
 * takes longer than a feed may stand still.
 */
export function decodeSmall(blurhash: string): ImageSource {
  const pixels = decode(blurhash, SIDE, SIDE);
  const file = new Uint8Array(HEADER_BYTES + SIDE * SIDE * 3);
  const header = new DataView(file.buffer);
  header.setUint16(0, 0x424d); // "BM"
  header.setUint32(2, file.length, true);
  header.setUint32(10, HEADER_BYTES, true);
  header.setUint32(14, HEADER_BYTES - 14, true);
  header.setInt32(18, SIDE, true);
  header.setInt32(22, -SIDE, true); // from the top down
  header.setUint16(26, 1, true);
  header.setUint16(28, 24, true); // bits for each pixel: blue, green, red
  for (let pixel = 0, at = HEADER_BYTES; pixel < pixels.length; pixel += 4) {
    file[at++] = pixels[pixel + 2]!;
    file[at++] = pixels[pixel + 1]!;
    file[at++] = pixels[pixel]!;
  }
  return { uri: `data:image/bmp;base64,${btoa(String.fromCharCode(...file))}` };
}
