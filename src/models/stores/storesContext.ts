import { createContext } from 'react';

import type { AppStores } from './StoreMap';

/** Empty outside of the provider. */
export const storesContext = createContext<AppStores | undefined>(undefined);
