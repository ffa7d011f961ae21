import { useContext } from 'react';

import type { AppStores } from './StoreMap';
import { storesContext } from './storesContext';

/** The observable stores that many screens share. */
export function useStores(): AppStores {
  const stores = useContext(storesContext);
  if (!stores) throw new Error('useStores must be used within a StoreProvider.');
  return stores;
}
