import { useLayoutState } from '@shopify/flash-list';
import { useCallback, useRef } from 'react';

/**
 * The state of a row that its list uses again for other entities. It starts over with each, and what
 * comes late for the one before is dropped. The list finds out at once if a change makes the row grow.
 */
export function useRecycledState<State>(
  initialState: State,
  recyclerId: unknown,
): [State, (state: State) => void] {
  const latestId = useRef(recyclerId);
  latestId.current = recyclerId;
  const [held, hold] = useLayoutState({ state: initialState, recyclerId });
  const setState = useCallback(
    (state: State) => {
      if (latestId.current === recyclerId) hold({ state, recyclerId });
    },
    [hold, recyclerId],
  );
  return [held.recyclerId === recyclerId ? held.state : initialState, setState];
}
