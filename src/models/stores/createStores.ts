import { observable, untracked } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** How each store is made: an instance of a class, or a plain object, which becomes observable. */
export type StoreFactories<Stores> = { [Name in keyof Stores]: () => Stores[Name] };

/**
 * Stores that outlive their screens, by name. Each is built when it is first read. `reset` empties those
 * that can be, for the next account.
 */
export function createStores<Stores extends object>(factories: StoreFactories<Stores>) {
  const built = new Map<keyof Stores, { reset?: () => void }>();
  const stores = {} as Stores;

  for (const name of Object.keys(factories) as (keyof Stores)[]) {
    const build = () => observable(factories[name]() as object, {}, { autoBind: true });
    Object.defineProperty(stores, name, {
      enumerable: true,
      get() {
        if (!built.has(name)) built.set(name, untracked(build));
        return built.get(name);
      },
    });
  }

  function reset(): void {
    const { log } = serviceLocator;
    for (const [name, store] of built) {
      if (!store.reset) continue;
      log.info(`Reseting store ${String(name)}`);
      try {
        store.reset();
      } catch (failure) {
        // What the others hold of the account has to go all the same.
        log.exception(`[${String(name)}] reset`, failure);
      }
    }
  }

  return { stores, reset };
}
