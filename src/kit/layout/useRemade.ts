/*
 * Keeps a made value in a ref across renders, comparing the dependencies item by item.
 */
import { type DependencyList, useRef } from 'react';

/** `useMemo` for hooks that are themselves given their dependencies. */
export function useRemade<Value>(make: () => Value, dependencies: DependencyList): Value {
  const held = useRef<{ value: Value; dependencies: DependencyList }>(undefined);
  // On the first render the left length is undefined, so even an empty list counts as changed.
  const isCurrent =
    held.current?.dependencies.length === dependencies.length &&
    held.current.dependencies.every((item, index) => Object.is(item, dependencies[index]));
  if (!held.current || !isCurrent) held.current = { value: make(), dependencies };
  return held.current.value;
}
