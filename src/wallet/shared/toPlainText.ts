/** Every digit of an amount, also where JavaScript would write 1e-7. */
export function toPlainText(amount: number): string {
  const text = String(amount);
  return text.includes('e-') ? amount.toFixed(18).replace(/0+$/, '') : text;
}
