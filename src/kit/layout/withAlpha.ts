import tinycolor from 'tinycolor2';

/** A colour with this opacity, from 0 to 1, in place of the one it has. */
export function withAlpha(color: string, alpha: number): string {
  return tinycolor(color).setAlpha(alpha).toRgbString();
}
