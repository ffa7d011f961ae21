import { useLayoutEffect, useRef } from 'react';

/**
 * Tells of a value before the first frame with it. A layout effect alone would do so again whenever a phone brings
 * back a screen that it had frozen, and undo what the member has done there since.
 */
export function useNewValue<Value>(value: Value, onNew: (value: Value) => void): void {
  const known = useRef<{ value: Value }>(undefined);
  useLayoutEffect(() => {
    if (known.current && known.current.value === value) return;
    known.current = { value };
    onNew(value);
  });
}
