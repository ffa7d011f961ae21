/*
 * Makes the services and stores of the feeds known to the container and the store registries. It
 * hands over factories, and the notices service looks up its own dependencies only when its
 * factory runs.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { registerLegacyStores } from '@/models/stores/getStores';
import { registerStores } from '@/models/stores/StoresProvider';
import { DiscoveryV2Store } from './discovery/DiscoveryV2Store';
import { InFeedNoticesService } from './notices/InFeedNoticesService';
import { createPortraitStore } from './portrait/createPortraitStore';
import { createSearchResultStore } from './search/createSearchResultStore';

export function registerFeedsServices(container: ServiceContainer): void {
  const { register, resolve } = container;

  register(
    'inFeedNotices',
    () => new InFeedNoticesService(resolve('api'), resolve('log'), resolve('session')),
  );

  registerStores({ portrait: createPortraitStore, searchBar: createSearchResultStore });
  registerLegacyStores({
    discoveryV2Store: () => new DiscoveryV2Store(),
    // The same class as the store above, but an instance of its own, created with `true`.
    velmsZuroV2Store: () => new DiscoveryV2Store(true),
  });
}
