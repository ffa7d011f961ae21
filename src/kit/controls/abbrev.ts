const SUFFIXES = [
  { unit: 'k', divisor: 1e3 },
  { unit: 'm', divisor: 1e6 },
  { unit: 'b', divisor: 1e9 },
  { unit: 't', divisor: 1e12 },
];

/** The number that is left of a large one, and its suffix: 1.23 and "k". */
export function abbrevWithUnit<Value extends number | string>(
  value: Value,
  decimals = 2,
): { number: number | Value; unit: string } {
  const index = SUFFIXES.findLastIndex(({ divisor }) => divisor <= Number(value));
  const suffix = SUFFIXES[index];
  if (!suffix) return { number: value, unit: '' };

  const scale = 10 ** decimals;
  const number = Math.round((Number(value) * scale) / suffix.divisor) / scale;
  const nextSuffix = SUFFIXES[index + 1];
  return number === 1000 && nextSuffix
    ? { number: 1, unit: nextSuffix.unit }
    : { number, unit: suffix.unit };
}

/** The short form of a large count or amount, such as "12.35m". A value below 1000 stays as it is. */
export function abbrev<Value extends number | string>(value: Value, decimals = 2): string | Value {
  const { number, unit } = abbrevWithUnit(value, decimals);
  return unit ? `${number}${unit}` : value;
}
