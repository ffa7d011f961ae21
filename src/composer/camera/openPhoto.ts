/*
 * Draws a photo through a fragment shader that applies a look: first a colour matrix, then up to
 * two blended layers that can change from the centre to the corners. openPhoto loads the picture
 * once with the shader, and each write turns a look into the numbers for its uniforms. The order
 * in toValues and the indexes read in the shader have to agree.
 */
import { openGlPicture } from '@/platform/glPicture';
import type { WrittenPicture } from '@/platform/ImageManipulatorService';

import { BLENDS, type LookLayer, type PhotoLook } from './PhotoLook';

const MOST_LAYERS = 2;
/**
 * Fills an unused place: with an alpha of 0 the shader's last mix returns the colour as it was.
 */
const NO_LAYER: LookLayer = { blend: 'multiply', inner: [0, 0, 0, 0] };

/**
 * A blend kind is its index in BLENDS, and the last return serves whichever kind is not tested
 * for. The distance reached is 0 in the centre and 1 in a corner. With from at 0.5, a point at
 * 0.75 gets an even mix of inner and outer.
 */
const COLORING = `
precision highp float;
varying vec2 place;
uniform sampler2D photo;
uniform vec4 values[3 + 3 * ${MOST_LAYERS}];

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
  vec3 seen = vec3(dot(color, values[0]), dot(color, values[1]), dot(color, values[2]));
  seen = clamp(seen, 0.0, 1.0);
  float reached = length(place * 2.0 - 1.0) / sqrt(2.0);
  for (int i = 0; i < ${MOST_LAYERS}; i++) {
    vec4 inner = values[3 * i + 3];
    vec4 outer = values[3 * i + 4];
    int kind = int(values[3 * i + 5].x);
    float from = values[3 * i + 5].y;
    vec4 layer = mix(inner, outer, clamp((reached - from) / (1.0 - from), 0.0, 1.0));
    seen = mix(seen, blend(kind, seen, layer.rgb), layer.a);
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
  const picture = await openGlPicture(photo, COLORING);
  return { write: (look) => picture.write(toValues(look)), release: picture.release };
}

/** In groups of four, as the shader reads them: the colours, then three groups for each layer. */
function toValues({ colors, layers }: PhotoLook): number[] {
  // The uniform array has a fixed size, so the list is filled up to two layers, and a third would
  // be dropped.
  const all = Array.from({ length: MOST_LAYERS }, (_, index) => layers[index] ?? NO_LAYER);
  return [
    ...colors,
    ...all.flatMap(({ blend, inner, outer = inner, from = 0 }) => [
      inner,
      outer,
      [BLENDS.indexOf(blend), from, 0, 0],
    ]),
  ].flat();
}
