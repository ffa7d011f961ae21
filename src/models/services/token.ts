/**
 * The server counts tokens in their smallest unit. Answers how many whole ones that is, for display.
 * Moves the decimal point instead of dividing, which would change the last digits.
 */
export function token(amount: number | string, decimals = 18): number {
  const [digits, exponent = 0] = String(amount).split('e');
  return Number(`${digits}e${Number(exponent) - decimals}`);
}
