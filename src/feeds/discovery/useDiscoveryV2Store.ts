import { useLegacyStores } from '@/models/stores/getStores';

import type { DiscoveryV2Store } from './DiscoveryV2Store';

export const useDiscoveryV2Store = (): DiscoveryV2Store => useLegacyStores().discoveryV2Store;

/** The same for what only members with the plan see. */
export const useVelmsZuroV2Store = (): DiscoveryV2Store => useLegacyStores().velmsZuroV2Store;
