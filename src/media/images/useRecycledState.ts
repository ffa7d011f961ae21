import { useCallback, useState } from 'react';

/** A state that starts over when a list uses the view again, for another entity. */
export function useRecycledState<State>(
  initialState: State,
  recyclerId: unknown,
): [State, (state: State) => void] {
  const [held, hold] = useState({ state: initialState, recyclerId });
  const setState = useCallback((state: State) => hold({ state, recyclerId }), [recyclerId]);
  return [held.recyclerId === recyclerId ? held.state : initialState, setState];
}
