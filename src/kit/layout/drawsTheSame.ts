import { isValidElement } from 'react';

/**
 * For `memo`: whether the props of a component are those that it was drawn with, also where elements, styles
 * and other plain records were made anew.
 */
export function drawsTheSame(before: unknown, now: unknown): boolean {
  if (Object.is(before, now)) return true;
  if (!isPlain(before) || !isPlain(now)) return false;
  if (isValidElement(before)) {
    return (
      isValidElement(now) &&
      before.type === now.type &&
      before.key === now.key &&
      drawsTheSame(before.props, now.props)
    );
  }
  const names = Object.keys(before);
  return (
    names.length === Object.keys(now).length &&
    names.every((name) => name in now && drawsTheSame(before[name], now[name]))
  );
}

/** Models have a class, and are the same only if they are one. */
function isPlain(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === Array.prototype;
}
