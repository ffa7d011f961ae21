import type { KeyValueStore } from '../keyValueStore';

/** Each test file starts with an empty device. A store that is opened again still holds its data. */
const stores = new Map<string, KeyValueStore>();

export function openStore(id: string): KeyValueStore {
  const store = stores.get(id) ?? createStore();
  stores.set(id, store);
  return store;
}

/** Tests let it fail, as the keystore of a phone may. */
export const openEncryptedStore = jest.fn(openStore);

function createStore(): KeyValueStore {
  const values = new Map<string, unknown>();
  const read = (type: string) => (key: string) => {
    const value = values.get(key);
    return typeof value === type ? value : undefined;
  };
  return {
    set: (key, value) => void values.set(key, value),
    getString: read('string') as KeyValueStore['getString'],
    getNumber: read('number') as KeyValueStore['getNumber'],
    getBoolean: read('boolean') as KeyValueStore['getBoolean'],
    remove: (key) => void values.delete(key),
    clearAll: () => values.clear(),
    trim: () => {},
  };
}
