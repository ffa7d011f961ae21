import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BaseModel } from '../entities/BaseModel';
import { createStores, type StoreFactories } from './createStores';
import type { LegacyStores } from './StoreMap';

const factories = {} as StoreFactories<LegacyStores>;
let stores: LegacyStores | undefined;

/** Each folder hands over its own, before the first of them is asked for. */
export function registerLegacyStores(more: Partial<StoreFactories<LegacyStores>>): void {
  Object.assign(factories, more);
}

/** The stores of the whole run. None is built before it is read. */
export function getStores(): LegacyStores {
  return (stores ??= createClassStores());
}

/** The same, for components. */
export const useLegacyStores = getStores;

function createClassStores(): LegacyStores {
  const { stores, reset } = createStores(factories);
  serviceLocator.session.onLogout(reset);
  BaseModel.events.on('toggleSubscription', ({ user }) =>
    stores.recentSubscriptions.recordSubscriptionChange(user),
  );
  return stores;
}
