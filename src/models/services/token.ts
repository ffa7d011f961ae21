/** The server counts tokens in their smallest unit. Answers how many whole ones that is, for display. */
export function token(amount: number | string, decimals = 18): number {
  return Number(amount) / 10 ** decimals;
}
