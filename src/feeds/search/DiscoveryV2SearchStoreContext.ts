/*
 * Hands the store of one search screen to the components below it, so that the list and the
 * finders work on the same search.
 */
import { createContext, useContext } from 'react';

import type { DiscoveryV2SearchStore } from './DiscoveryV2SearchStore';

export const DiscoveryV2SearchStoreContext = createContext<DiscoveryV2SearchStore | null>(null);

/** The store of the search screen around the component. */
export function useDiscoveryV2SearchStore(): DiscoveryV2SearchStore {
  const store = useContext(DiscoveryV2SearchStoreContext);
  // Outside a provider the context is null, and this fails before anything reads from it.
  if (!store) throw new Error('DiscoveryV2SearchStoreContext unavailable');
  return store;
}
