import type * as native from './glPicture';

/** A browser draws without the library. */
export const openGlPicture: typeof native.openGlPicture = async ({ uri, file, width, height }) => {
  const canvas = new OffscreenCanvas(width, height);
  const gl = canvas.getContext('webgl', { preserveDrawingBuffer: true });
  if (!gl) throw new Error('The browser draws no filters');
  const picture = await createImageBitmap(file ?? (await (await fetch(uri)).blob()));
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture);
  picture.close();
  gl.viewport(0, 0, width, height);
  return {
    gl,
    async write() {
      const drawn = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.95 });
      return { uri: URL.createObjectURL(drawn), width, height, file: drawn };
    },
    release: () => gl.getExtension('WEBGL_lose_context')?.loseContext(),
  };
};
