import type * as native from './ImageManipulatorService';
import { runPictureJob } from './runPictureJob';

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
  const written = await runPictureJob('write', original, type, options);
  return { uri: URL.createObjectURL(written.file), ...written };
}
