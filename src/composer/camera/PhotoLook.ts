/** How the colours of a photo are changed: all of them first, then with what is laid over it. */
export interface PhotoLook {
  /** The new red, green and blue, each of the old ones and a constant. */
  colors: readonly [ColorRow, ColorRow, ColorRow];
  layers: readonly LookLayer[];
}

type ColorRow = readonly [red: number, green: number, blue: number, constant: number];
type Matrix = PhotoLook['colors'];

/** A colour that is blended with the photo, and becomes another one towards the corners. */
export interface LookLayer {
  blend: Blend;
  /** Red, green, blue and how much of it there is, from 0 to 1. */
  inner: LayerColor;
  /** The same as `inner` by default. */
  outer?: LayerColor;
  /** Where the one begins to give way to the other, from 0 in the middle to 1 in the corners. */
  from?: number;
}

type LayerColor = readonly [red: number, green: number, blue: number, strength: number];

/** As the shader counts them. */
export const BLENDS = ['multiply', 'screen', 'overlay', 'softLight', 'tint'] as const;
type Blend = (typeof BLENDS)[number];

const scale = (factor: number, constant = 0): Matrix => [
  [factor, 0, 0, constant],
  [0, factor, 0, constant],
  [0, 0, factor, constant],
];

export const brightness = (factor: number) => scale(factor);
export const contrast = (factor: number) => scale(factor, (1 - factor) / 2);

/** 0 is grey, 1 leaves the colours as they are. */
export const saturation = (factor: number): Matrix => {
  const [red, green, blue] = [0.213, 0.715, 0.072].map((part) => part * (1 - factor)) as number[];
  return [
    [red! + factor, green!, blue!, 0],
    [red!, green! + factor, blue!, 0],
    [red!, green!, blue! + factor, 0],
  ];
};

const BROWN: Matrix = [
  [0.393, 0.769, 0.189, 0],
  [0.349, 0.686, 0.168, 0],
  [0.272, 0.534, 0.131, 0],
];

/** 1 is all brown, like an old photo. */
export const sepia = (part: number): Matrix =>
  BROWN.map((row, index) =>
    row.map((weight, column) => weight * part + (column === index ? 1 - part : 0)),
  ) as unknown as Matrix;

/** One change of the colours after the other. */
export function inTurn(...steps: Matrix[]): Matrix {
  return steps.reduce((before, step) => {
    return step.map((row) =>
      [0, 1, 2, 3].map((column) => {
        const constant = column === 3 ? row[3] : 0;
        return before.reduce((sum, old, index) => sum + row[index]! * old[column]!, constant);
      }),
    ) as unknown as Matrix;
  });
}
