/** The server sends a count as a number, as text, or not at all. */
export function toCount(value: number | string | null | undefined): number {
  return Number.parseInt(String(value), 10) || 0;
}
