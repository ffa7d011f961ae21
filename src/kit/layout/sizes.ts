export type SizeTable = Readonly<Record<string, number>>;

/** The nearest of the sizes; the smaller of two that are equally near. */
export function getClosestSize(value: number, sizes: readonly number[]): number {
  const [first = 0, ...others] = [...sizes].sort((a, b) => a - b);
  return others.reduce(
    (closest, size) => (Math.abs(size - value) < Math.abs(closest - value) ? size : closest),
    first,
  );
}

/** The points of a size given by name, or those of the named size nearest to a number. */
export function getNumericSize<Table extends SizeTable>(
  size: keyof Table | number | undefined,
  table: Table,
  defaultName: keyof Table,
): number {
  if (typeof size === 'number') return getClosestSize(size, Object.values(table));
  return table[size ?? defaultName] ?? table[defaultName] ?? 0;
}

/** The name of a size given by name or as a number of points. */
export function getNamedSize<Table extends SizeTable>(
  size: keyof Table | number | undefined,
  table: Table,
  defaultName: keyof Table,
): keyof Table {
  if (!size) return defaultName;
  if (typeof size !== 'number') return size;
  const closest = getClosestSize(size, Object.values(table));
  return Object.keys(table).find((name) => table[name] === closest) ?? defaultName;
}
