import { createContext, useContext } from 'react';

import type { ComposeStore } from './createComposeStore';

/** Carries the post that is being written to the parts of its screen. */
export const ComposeContext = createContext<ComposeStore | undefined>(undefined);

export function useComposeContext(): ComposeStore | undefined {
  return useContext(ComposeContext);
}
