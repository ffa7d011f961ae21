/*
 * Keeps the app's key-value stores in memory: a factory found by its name hands out stores, each a
 * `Map` of its own that ends with the process.
 */
import { version } from 'react-native-nitro-modules/package.json';

type Value = string | number | boolean;

/** The native side of the key-value stores. They begin empty, as after the installation. */
export function createStores() {
  const modules: Record<string, object> = {
    MMKVFactory: { initializeMMKV() {}, existsMMKV: () => false, createMMKV: createStore },
    MMKVPlatformContext: { getBaseDirectory: () => '', getAppGroupDirectory: () => undefined },
  };
  return { version, createHybridObject: (name: string) => modules[name] };
}

function createStore() {
  const values = new Map<string, Value>();
  // A value of another type counts as absent: after `set('a', 1)`, `getNumber('a')` gives 1 and
  // `getString('a')` undefined.
  const read = (type: string) => (key: string) => {
    const value = values.get(key);
    return typeof value === type ? value : undefined;
  };
  return {
    set: (key: string, value: Value) => void values.set(key, value),
    getString: read('string'),
    getNumber: read('number'),
    getBoolean: read('boolean'),
    remove: (key: string) => values.delete(key),
    clearAll: () => values.clear(),
  };
}
