const PLACING = `
attribute vec2 corner;
varying vec2 place;
void main() {
  place = vec2(corner.x + 1.0, 1.0 - corner.y) / 2.0;
  gl_Position = vec4(corner, 0.0, 1.0);
}`;

/**
 * Returns what draws the bound texture.
 *
 * @param shader for each `place`, from 0 to 1, turns the `photo` into a colour. It may ask for numbers,
 *   as `values` in groups of four.
 */
export function prepareShader(
  gl: WebGLRenderingContext,
  shader: string,
): (values: readonly number[]) => void {
  const program = gl.createProgram();
  for (const [kind, text] of [
    [gl.VERTEX_SHADER, PLACING],
    [gl.FRAGMENT_SHADER, shader],
  ] as const) {
    const part = gl.createShader(kind)!;
    gl.shaderSource(part, text);
    gl.compileShader(part);
    gl.attachShader(program, part);
  }
  gl.linkProgram(program);
  if (!gl.getProgramParameter(program, gl.LINK_STATUS)) {
    throw new Error(`No shader: ${gl.getProgramInfoLog(program)}`);
  }
  gl.useProgram(program);

  // Other sizes than powers of two are drawn only so.
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);

  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]), gl.STATIC_DRAW);
  const corner = gl.getAttribLocation(program, 'corner');
  gl.enableVertexAttribArray(corner);
  gl.vertexAttribPointer(corner, 2, gl.FLOAT, false, 0, 0);

  // Phones wait for each answer of the graphics card, so it is asked only once.
  const location = gl.getUniformLocation(program, 'values');
  return (values) => {
    gl.uniform4fv(location, new Float32Array(values));
    gl.drawArrays(gl.TRIANGLE_STRIP, 0, 4);
  };
}
