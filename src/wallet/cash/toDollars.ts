/** Amounts are made of whole cents, which a sum of fractions would miss: 0.1 and 0.2 are 0.3. */
export const toDollars = (...amounts: number[]): number =>
  Math.round(amounts.reduce((sum, amount) => sum + amount, 0) * 100) / 100;
