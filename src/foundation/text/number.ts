const DECIMAL = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i;

/**
 * Writes an amount as 1,234.5, with no more decimals than `most` and, as long as they are zeros, no more
 * than `fewest`. Infinity and the like come back as they are.
 */
export function number(value: number | string, fewest = 0, most = fewest): number | string {
  const amount = typeof value === 'string' && DECIMAL.test(value) ? Number(value) : value;
  if (typeof amount !== 'number') throw new Error(`${amount} is not a number`);
  if (!Number.isFinite(amount)) return value;

  const [whole = '', digits = ''] = Math.abs(amount).toFixed(most).split('.');
  const decimals = digits.slice(0, fewest) + digits.slice(fewest).replace(/0+$/, '');
  const text = whole.replace(/\B(?=(\d{3})+$)/g, ',') + (decimals && `.${decimals}`);
  return amount < 0 && /[1-9]/.test(text) ? `-${text}` : text;
}
