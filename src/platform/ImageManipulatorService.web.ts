import type * as native from './ImageManipulatorService';

/** The library would resize in a loop of its own, and hold up the page for seconds. */
export const ImageManipulatorService: typeof native.ImageManipulatorService = {
  resize: (uri, resizeWidth, resizeHeight) =>
    write(uri, 'image/jpeg', { resizeWidth, resizeHeight, resizeQuality: 'high' }),
  redraw: (uri, type) => write(uri, type),
};

async function write(
  uri: string,
  type: native.WritableType,
  options?: ImageBitmapOptions,
): Promise<native.WrittenPicture> {
  const original = await (await fetch(uri)).blob();
  const bitmap = await createImageBitmap(original, options);
  const { width, height } = bitmap;
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d')!;
  if (type === 'image/jpeg') {
    // It has no transparency, and would show black instead.
    context.fillStyle = 'white';
    context.fillRect(0, 0, width, height);
  }
  context.drawImage(bitmap, 0, 0);
  bitmap.close();
  const file = await canvas.convertToBlob({ type, quality: 1 });
  return { uri: URL.createObjectURL(file), width, height, file };
}
