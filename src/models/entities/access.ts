/** Who can see a post. */
export const ACCESS = [
  { value: 0, text: 'Private' },
  { value: 1, text: 'Loggedin' },
  { value: 2, text: 'Public' },
] as const;

/**
 * Gives undefined for a value outside the list: 2 gives 'Public', 7 gives undefined.
 */
export function getAccessText(access: number): string | undefined {
  return ACCESS.find(({ value }) => value === access)?.text;
}
