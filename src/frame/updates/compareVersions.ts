/**
 * Each comparator judges one number: negative when the first version is lower, zero when both are
 * equal, positive when it is higher. compareVersions finds that number and looks up the comparator
 * here.
 */
const COMPARATORS = {
  '=': (order: number) => order === 0,
  '==': (order: number) => order === 0,
  '===': (order: number) => order === 0,
  '!=': (order: number) => order !== 0,
  '!==': (order: number) => order !== 0,
  '<': (order: number) => order < 0,
  '<=': (order: number) => order <= 0,
  '>': (order: number) => order > 0,
  '>=': (order: number) => order >= 0,
};

export type Comparator = keyof typeof COMPARATORS;

/** Compares the numbers of two versions, such as 4.30.0. What follows a number, as in "0-rc2", is left out. */
export function compareVersions(a: string, comparator: Comparator, b: string): boolean {
  // Own keys only, so an inherited name such as toString is refused too.
  if (!Object.hasOwn(COMPARATORS, comparator)) throw new Error(`Invalid comparator. ${comparator}`);
  const [left, right] = [a, b].map((version) =>
    version.split('.').map((part) => parseInt(part, 10) || 0),
  ) as [number[], number[]];
  const length = Math.max(left.length, right.length);
  // A missing part counts as 0, so 4.30 equals 4.30.0.
  const differences = Array.from(
    { length },
    (_, index) => (left[index] ?? 0) - (right[index] ?? 0),
  );
  // The first difference that is not zero decides: 5 against 4.99.99 gives 1, -99, -99, and so 1.
  return COMPARATORS[comparator](differences.find(Boolean) ?? 0);
}
