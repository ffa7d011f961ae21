/*
 * Answers messages that name a job and bring its arguments. Writing a picture anew is done in one
 * go, while drawing with a shader needs a picture that was opened before: opening uploads it to
 * the graphics card once and hands out an id, by which it can be drawn again and again with other
 * values. It stays in the map until it is released, and drawing it after that fails.
 */
import type { WritableType } from './ImageManipulatorService';
import { prepareShader } from './prepareShader';

interface OpenPicture {
  gl: WebGLRenderingContext;
  strip: OffscreenCanvas;
  whole: OffscreenCanvas;
  draw: (values: readonly number[]) => void;
}

/** In pixels. */
const STRIP_HEIGHT = 128;

const pictures = new Map<number, OpenPicture>();
let lastId = 0;

/** What browsers do with pictures in a thread of their own, as the libraries do on phones. */
const jobs = {
  async write(original: Blob, type: WritableType, options?: ImageBitmapOptions) {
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
    return { width, height, file: await canvas.convertToBlob({ type, quality: 1 }) };
  },

  async open(original: Blob, shader: string): Promise<number> {
    const bitmap = await createImageBitmap(original);
    const { width, height } = bitmap;
    const strip = new OffscreenCanvas(width, STRIP_HEIGHT);
    const gl = strip.getContext('webgl');
    if (!gl) throw new Error('The browser draws no filters');
    // Stays bound from here on, as the shader's setup and each drawing work on the bound texture.
    gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, bitmap);
    bitmap.close();
    const draw = prepareShader(gl, shader);
    lastId += 1;
    pictures.set(lastId, { gl, strip, whole: new OffscreenCanvas(width, height), draw });
    return lastId;
  },

  /** Strip by strip: without a graphics card the page stands still while the browser draws one. */
  async draw(id: number, values: readonly number[]): Promise<Blob> {
    const { gl, strip, whole, draw } = pictures.get(id)!;
    const { width, height } = whole;
    const context = whole.getContext('2d')!;
    for (let row = 0; row < height; row += STRIP_HEIGHT) {
      // WebGL counts from the bottom, so the picture is moved up behind the strip. With a height
      // of 300, the rows 0, 128 and 256 give -172, -44 and 84; the last strip has 44 rows of the
      // picture at its top, and the rest falls below the canvas.
      gl.viewport(0, row + STRIP_HEIGHT - height, width, height);
      draw(values);
      context.drawImage(strip, 0, row);
    }
    return whole.convertToBlob({ type: 'image/jpeg', quality: 0.95 });
  },

  async release(id: number): Promise<void> {
    // Frees the graphics memory now instead of at some later garbage collection. An unknown id
    // does nothing.
    pictures.get(id)?.gl.getExtension('WEBGL_lose_context')?.loseContext();
    pictures.delete(id);
  },
};

export type PictureJobs = typeof jobs;

// The answer goes through the port that came with the message, so jobs may overlap and end in any
// order.
addEventListener('message', ({ data: { name, args }, ports: [port] }) => {
  const job = jobs[name as keyof PictureJobs] as (...given: unknown[]) => Promise<unknown>;
  job(...args).then(
    (result) => port!.postMessage({ result }),
    (failure: unknown) => port!.postMessage({ failure }),
  );
});
