/** Values for the names in portrait.glsl. */
type Face = Record<string, string>;

/**
 * Takes `#` and six hex digits; the short form with three would leave nothing to parse for blue
 * and write NaN into the shader. Raising to 2.2 undoes the screen's gamma: in `#f0c4a4` red is
 * 240, 240 / 255 is 0.9412, and the result is 0.8751.
 */
const color = (hex: string): string => {
  // Light is added up on a linear scale.
  const parts = [1, 3, 5].map((at) => (parseInt(hex.slice(at, at + 2), 16) / 255) ** 2.2);
  return `vec3(${parts.map((part) => part.toFixed(4)).join(', ')})`;
};

/**
 * What is left out gets its default in `face`, or no setting at all in the case of the three
 * switches.
 */
interface Look {
  skin: string;
  hair: string;
  /** The number of a cut in portrait.glsl. */
  cut: number;
  cloth: string;
  background: string;
  /** Hat, scarf or ribbon. */
  extra?: string;
  frame?: string;
  glasses?: boolean;
  earrings?: boolean;
  beard?: boolean;
  yaw?: number;
  tilt?: number;
  smile?: number;
  knitted?: boolean;
}

/**
 * The keys become `#define` lines in `withSettings`, so each value is pasted into the shader as
 * text. `toFixed` keeps a decimal point even in a whole number, which GLSL needs to read it as a
 * float. A switch that is false or missing spreads nothing, so its name stays undefined instead of
 * being 0. The knitted `CLOTH_SHAPE` is an expression and needs a `p` in scope wherever it is
 * used.
 */
const face = (look: Look): Face => ({
  SKIN: color(look.skin),
  HAIRCOLOR: color(look.hair),
  HAIR: String(look.cut),
  CLOTH: color(look.cloth),
  CLOTH_SHAPE: look.knitted ? '0.025 * abs(sin(p.x * 18.0)) * abs(sin(p.y * 14.0))' : '0.0',
  BACKGROUND: color(look.background),
  EXTRA: color(look.extra ?? look.cloth),
  FRAME: color(look.frame ?? '#d9a441'),
  YAW: (look.yaw ?? 0.25).toFixed(2),
  TILT: (look.tilt ?? 0.06).toFixed(2),
  SMILE: (look.smile ?? 0.16).toFixed(2),
  BROW: '0.0',
  ...(look.glasses && { GLASSES: '1' }),
  ...(look.earrings && { EARRINGS: '1' }),
  ...(look.beard && { BEARD: '1' }),
});

/**
 * `listPictures` puts `face-` before each key, adds `SAMPLES` and traces it at 320 by 320 with
 * twice the samples of a still life, so `ada` ends up as `face-ada.webp`.
 */
export const faces: Record<string, Face> = {
  ada: face({
    skin: '#f0c4a4',
    hair: '#a8482a',
    cut: 2,
    cloth: '#2f6f73',
    background: '#f6c86a',
    knitted: true,
  }),
  grace: face({
    skin: '#8a5638',
    hair: '#1d1512',
    cut: 4,
    cloth: '#e9b44c',
    background: '#3c4f8a',
    earrings: true,
    yaw: -0.25,
  }),
  linus: face({
    skin: '#f2cdb0',
    hair: '#d9b26a',
    cut: 1,
    cloth: '#8a5a44',
    background: '#a9cbb7',
    beard: true,
    yaw: 0.2,
  }),
  mateo: face({
    skin: '#c98f68',
    hair: '#2a1c16',
    cut: 9,
    cloth: '#f4efe6',
    background: '#e2725b',
    beard: true,
    yaw: -0.2,
    tilt: -0.08,
  }),
  ines: face({
    skin: '#dba67e',
    hair: '#3b241a',
    cut: 3,
    cloth: '#27384d',
    background: '#f2b8a0',
    yaw: 0.35,
  }),
  noor: face({
    skin: '#c58d66',
    hair: '#2a1c16',
    cut: 6,
    cloth: '#3f8f8a',
    extra: '#d96c7b',
    background: '#bfe0dc',
    yaw: -0.2,
  }),
  kofi: face({
    skin: '#75472e',
    hair: '#14100e',
    cut: 10,
    cloth: '#c8452f',
    background: '#f0a64b',
    glasses: true,
    frame: '#f0dfb8',
    tilt: 0.12,
  }),
  priya: face({
    skin: '#a86f4a',
    hair: '#17110f',
    cut: 5,
    cloth: '#1f7a8c',
    background: '#9fd3c7',
    earrings: true,
    yaw: 0.3,
  }),
  tomas: face({
    skin: '#eebf9f',
    hair: '#6b3f26',
    cut: 7,
    cloth: '#4c5a3b',
    extra: '#e0a030',
    background: '#7fb0c9',
    beard: true,
    yaw: -0.28,
  }),
  hana: face({
    skin: '#f0cba8',
    hair: '#1b1513',
    cut: 8,
    cloth: '#f2e3c9',
    extra: '#d0473a',
    background: '#b9a7d9',
    knitted: true,
    yaw: 0.15,
  }),
  yuki: face({
    skin: '#f2d0b0',
    hair: '#20242e',
    cut: 2,
    cloth: '#2b2b33',
    background: '#f4a6b0',
    glasses: true,
    frame: '#c4473a',
    yaw: -0.3,
    tilt: -0.06,
  }),
  elif: face({
    skin: '#e3b08a',
    hair: '#5a2f1d',
    cut: 9,
    cloth: '#7b2d43',
    background: '#e8d3a2',
    glasses: true,
    frame: '#3a2a20',
    yaw: 0.28,
  }),
  sam: face({
    skin: '#efc2a2',
    hair: '#8c5a35',
    cut: 1,
    cloth: '#3d6db5',
    background: '#ffe08a',
    yaw: -0.15,
    tilt: 0.14,
    smile: 0.2,
  }),
  ruth: face({
    skin: '#f3cfb8',
    hair: '#e9e6e2',
    cut: 9,
    cloth: '#1f4e79',
    background: '#8fc7e8',
    earrings: true,
    frame: '#f5f1e8',
    tilt: -0.1,
  }),
  lena: face({
    skin: '#f2c9ae',
    hair: '#e7c77b',
    cut: 5,
    cloth: '#8a4f7d',
    background: '#a8d08d',
    yaw: 0.3,
  }),
};
