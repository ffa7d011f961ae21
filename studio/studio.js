/* Runs in the browser that makes the pictures. */
globalThis.studio = { createCamera, draw, toPng, sample };

/** Prepares a shader with a function `vec3 paint(vec2 point, vec2 size)`; `time` counts seconds. */
function createCamera(shader, width, height) {
  // A picture is made in tiles: one long computation would be taken for a hung one.
  const TILE = 128;
  const tile = new OffscreenCanvas(TILE, TILE);
  const gl = tile.getContext('webgl2', { preserveDrawingBuffer: true });
  const program = gl.createProgram();
  const attach = (type, source) => {
    const part = gl.createShader(type);
    gl.shaderSource(part, `#version 300 es\n${source}`);
    gl.compileShader(part);
    if (!gl.getShaderParameter(part, gl.COMPILE_STATUS)) throw Error(gl.getShaderInfoLog(part));
    gl.attachShader(program, part);
  };
  attach(
    gl.VERTEX_SHADER,
    `void main() { gl_Position = vec4(vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4.0 - 1.0, 0, 1); }`,
  );
  attach(
    gl.FRAGMENT_SHADER,
    `precision highp float;
    precision highp int;
    uniform vec2 size, offset;
    uniform float time;
    out vec4 color;
    ${shader}
    void main() { color = vec4(paint(gl_FragCoord.xy + offset, size), 1); }`,
  );
  gl.linkProgram(program);
  gl.useProgram(program);
  gl.viewport(0, 0, TILE, TILE);
  gl.uniform2f(gl.getUniformLocation(program, 'size'), width, height);

  return (time) => {
    const picture = new OffscreenCanvas(width, height);
    gl.uniform1f(gl.getUniformLocation(program, 'time'), time);
    for (let y = 0; y < height; y += TILE) {
      for (let x = 0; x < width; x += TILE) {
        gl.uniform2f(gl.getUniformLocation(program, 'offset'), x, y);
        gl.drawArrays(gl.TRIANGLES, 0, 3);
        picture.getContext('2d').drawImage(tile, x, height - y - TILE);
      }
    }
    return picture;
  };
}

async function draw(svg, width, height) {
  const picture = new OffscreenCanvas(width, height);
  const image = new Image(width, height);
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  picture.getContext('2d').drawImage(image, 0, 0, width, height);
  return picture;
}

/** PNG in base64. */
async function toPng(canvas) {
  const blob = await canvas.convertToBlob({ type: 'image/png' });
  return new Promise((resolve) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result.split(',')[1]);
    reader.readAsDataURL(blob);
  });
}

/** The colours of a small copy, for the blurhash. */
function sample(canvas, width, height) {
  const small = new OffscreenCanvas(width, height).getContext('2d');
  small.drawImage(canvas, 0, 0, width, height);
  return [...small.getImageData(0, 0, width, height).data];
}
