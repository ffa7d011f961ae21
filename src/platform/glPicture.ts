import { GLView } from 'expo-gl';

import type { WrittenPicture } from './ImageManipulatorService';
import { prepareShader } from './prepareShader';
import { untilActive } from './untilActive';

/** Draws a picture anew with a shader, beside the thread that the app runs on. */
export interface GlPicture {
  /** Puts the picture into a new file, as the shader draws it with these `values`. */
  write(values: readonly number[]): Promise<WrittenPicture>;
  release(): void;
}

/** Takes a JPEG or PNG as it is stored: a turn that is only noted in the file does not count. */
export async function openGlPicture(
  { uri, width, height }: WrittenPicture,
  shader: string,
): Promise<GlPicture> {
  // Behind another app an iPhone draws nothing, and ends whoever asks it to.
  await untilActive();
  const gl = await GLView.createContextAsync();
  const target = gl.createTexture();
  gl.bindTexture(gl.TEXTURE_2D, target);
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
  const framebuffer = gl.createFramebuffer()!;
  gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, target, 0);

  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  // The library reads the file itself.
  const file = { localUri: uri, width, height } as unknown as TexImageSource;
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, file);
  gl.viewport(0, 0, width, height);
  const draw = prepareShader(gl, shader);

  return {
    async write(values) {
      await untilActive();
      draw(values);
      // Until then the library keeps it to itself, and the file would stay black.
      gl.endFrameEXP();
      const rect = { x: 0, y: 0, width, height };
      const options = { framebuffer, rect, format: 'jpeg', compress: 0.95 } as const;
      const written = await GLView.takeSnapshotAsync(gl, options);
      return { uri: written.uri as string, width, height };
    },
    release: () => void untilActive().then(() => GLView.destroyContextAsync(gl)),
  };
}
