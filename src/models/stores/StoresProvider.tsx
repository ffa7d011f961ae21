import { type PropsWithChildren, useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createStores, type StoreFactories } from './createStores';
import type { AppStores } from './StoreMap';
import { storesContext } from './storesContext';

const factories = {} as StoreFactories<AppStores>;

/** Each folder hands over its own, before the app shows. */
export function registerStores(more: Partial<StoreFactories<AppStores>>): void {
  Object.assign(factories, more);
}

/** Keeps the stores of `useStores` for as long as it is mounted. None is built before it is read. */
export function StoresProvider({ children }: PropsWithChildren) {
  const [{ stores, reset }] = useState(() => createStores(factories));
  useEffect(() => serviceLocator.session.onLogout(reset), [reset]);
  return <storesContext.Provider value={stores}>{children}</storesContext.Provider>;
}
