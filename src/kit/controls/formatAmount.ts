import { abbrev } from './abbrev';

/** The smaller an amount, the more of its decimals count. */
const BANDS = [
  { below: 1, digits: 4 },
  { below: 100, digits: 2 },
  { below: 1000, digits: 1 },
  { below: 1e6, digits: 0 },
];

/** The short form of an amount, a score or a percentage, as it is written where the member is. */
export function formatAmount(value: number | string, decimals = true): string {
  const amount = Number(value) || 0;
  const size = Math.abs(amount);
  const band = BANDS.find(({ below }) => size < below);
  const text = band
    ? size.toLocaleString(undefined, { maximumFractionDigits: decimals ? band.digits : 0 })
    : String(abbrev(size));
  return amount < 0 ? `-${text}` : text;
}
