/** Whether an element is given none but these props. Those without a value count: they may get one later. */
export function hasOnly(props: object, names: ReadonlySet<string>): boolean {
  for (const name in props) if (!names.has(name)) return false;
  return true;
}
