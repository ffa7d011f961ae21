import { type GlPicture, openGlPicture } from '@/platform/glPicture';
import type { WrittenPicture } from '@/platform/ImageManipulatorService';

import { BLENDS, type LookLayer, type PhotoLook } from './PhotoLook';

const MOST_LAYERS = 2;
const NO_LAYER: LookLayer = { blend: 'multiply', inner: [0, 0, 0, 0] };

const PLACING = `
attribute vec2 corner;
varying vec2 place;
void main() {
  place = vec2(corner.x + 1.0, 1.0 - corner.y) / 2.0;
  gl_Position = vec4(corner, 0.0, 1.0);
}`;

const COLORING = `
precision highp float;
varying vec2 place;
uniform sampler2D photo;
uniform vec4 colors[3];
uniform int blends[${MOST_LAYERS}];
uniform vec4 inner[${MOST_LAYERS}];
uniform vec4 outer[${MOST_LAYERS}];
uniform float from[${MOST_LAYERS}];

float lightness(vec3 color) {
  return dot(color, vec3(0.3, 0.59, 0.11));
}

vec3 blend(int kind, vec3 below, vec3 above) {
  if (kind == ${BLENDS.indexOf('multiply')}) return below * above;
  if (kind == ${BLENDS.indexOf('screen')}) return 1.0 - (1.0 - below) * (1.0 - above);
  if (kind == ${BLENDS.indexOf('overlay')}) {
    return mix(2.0 * below * above, 1.0 - 2.0 * (1.0 - below) * (1.0 - above), step(0.5, below));
  }
  if (kind == ${BLENDS.indexOf('softLight')}) {
    return (1.0 - 2.0 * above) * below * below + 2.0 * above * below;
  }
  return clamp(above + lightness(below) - lightness(above), 0.0, 1.0);
}

void main() {
  vec4 color = vec4(texture2D(photo, place).rgb, 1.0);
  vec3 seen = vec3(dot(color, colors[0]), dot(color, colors[1]), dot(color, colors[2]));
  seen = clamp(seen, 0.0, 1.0);
  float reached = length(place * 2.0 - 1.0) / sqrt(2.0);
  for (int i = 0; i < ${MOST_LAYERS}; i++) {
    float part = clamp((reached - from[i]) / (1.0 - from[i]), 0.0, 1.0);
    vec4 layer = mix(inner[i], outer[i], part);
    seen = mix(seen, blend(blends[i], seen, layer.rgb), layer.a);
  }
  gl_FragColor = vec4(seen, 1.0);
}`;

export interface OpenPhoto {
  /** The photo with the look, in a file of its own. */
  write(look: PhotoLook): Promise<WrittenPicture>;
  release(): void;
}

/** Takes the photo as a JPEG that is stored upright. */
export async function openPhoto(photo: WrittenPicture): Promise<OpenPhoto> {
  const picture = await openGlPicture(photo);
  const program = prepare(picture.gl);
  return {
    write(look) {
      draw(picture.gl, program, look);
      return picture.write();
    },
    release: picture.release,
  };
}

function prepare(gl: GlPicture['gl']): WebGLProgram {
  const program = gl.createProgram();
  for (const [kind, text] of [
    [gl.VERTEX_SHADER, PLACING],
    [gl.FRAGMENT_SHADER, COLORING],
  ] as const) {
    const shader = gl.createShader(kind)!;
    gl.shaderSource(shader, text);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  if (!gl.getProgramParameter(program, gl.LINK_STATUS)) {
    throw new Error(`No filters: ${gl.getProgramInfoLog(program)}`);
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
  return program;
}

function draw(gl: GlPicture['gl'], program: WebGLProgram, { colors, layers }: PhotoLook): void {
  const find = (name: string) => gl.getUniformLocation(program, name);
  const all = Array.from({ length: MOST_LAYERS }, (_, index) => layers[index] ?? NO_LAYER);
  gl.uniform4fv(find('colors'), new Float32Array(colors.flat()));
  gl.uniform1iv(find('blends'), new Int32Array(all.map(({ blend }) => BLENDS.indexOf(blend))));
  gl.uniform4fv(find('inner'), new Float32Array(all.flatMap(({ inner }) => inner)));
  gl.uniform4fv(find('outer'), new Float32Array(all.flatMap(({ inner, outer = inner }) => outer)));
  gl.uniform1fv(find('from'), new Float32Array(all.map(({ from = 0 }) => from)));
  gl.drawArrays(gl.TRIANGLE_STRIP, 0, 4);
}
