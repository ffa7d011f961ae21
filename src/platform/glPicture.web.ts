/*
 * Hands the drawing to picture jobs: `open` answers with an id, by which `draw` and `release` then
 * find the picture.
 */
import type * as native from './glPicture';
import { runPictureJob } from './runPictureJob';

/** A browser draws without the library. */
export const openGlPicture: typeof native.openGlPicture = async (picture, shader) => {
  const { uri, width, height } = picture;
  const original = picture.file ?? (await (await fetch(uri)).blob());
  const id = await runPictureJob('open', original, shader);
  return {
    async write(values) {
      const file = await runPictureJob('draw', id, values);
      // The address keeps the file in memory until it is revoked or the page closes.
      return { uri: URL.createObjectURL(file), width, height, file };
    },
    release: () => void runPictureJob('release', id),
  };
};
