import tinycolor from 'tinycolor2';

/** A translucent colour as it looks on top of another, for what has to match it exactly. */
export function flattenColor(color: string, base: string): string {
  const { r, g, b, a } = tinycolor(color).toRgb();
  return tinycolor.mix(base, { r, g, b }, a * 100).toHexString();
}
