/*
 * Encodes a plain colour, decodes it to a bitmap and checks the file's type, size and bytes.
 */
import { encode } from 'blurhash';
import { imageSize } from 'image-size';

import { decodeSmall } from './decodeSmall.web';

test('a browser gets the blur as a bitmap in its colours', () => {
  const [red, green, blue] = [200, 120, 40];
  const pixels = new Uint8ClampedArray(4 * 4 * 4).map(
    (_, index) => [red, green, blue, 255][index % 4]!,
  );
  // One component each way keeps only the average colour, so all pixels come out alike.
  const { uri } = decodeSmall(encode(pixels, 4, 4, 1, 1));
  const file = Buffer.from(uri!.replace('data:image/bmp;base64,', ''), 'base64');

  expect(imageSize(file)).toMatchObject({ type: 'bmp', width: 8, height: 8 });
  // The pixels follow a header of 54 bytes, three bytes each with blue first.
  const drawn = file.subarray(54);
  expect(drawn).toHaveLength(8 * 8 * 3);
  expect([...drawn.subarray(0, 3), ...drawn.subarray(-3)]).toEqual([
    ...[blue, green, red],
    ...[blue, green, red],
  ]);
});
