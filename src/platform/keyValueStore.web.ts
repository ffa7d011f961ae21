import type { KeyValueStore } from './keyValueStore';

export function openStore(id: string): KeyValueStore {
  const prefix = `${id}:`;

  const read = (key: string): unknown => {
    const json = localStorage.getItem(prefix + key);
    try {
      return json === null ? undefined : JSON.parse(json);
    } catch {
      // It was damaged, which counts as not there, as on phones.
      return undefined;
    }
  };

  return {
    set: (key, value) => localStorage.setItem(prefix + key, JSON.stringify(value)),
    getString: (key) => {
      const value = read(key);
      return typeof value === 'string' ? value : undefined;
    },
    getNumber: (key) => {
      const value = read(key);
      return typeof value === 'number' ? value : undefined;
    },
    getBoolean: (key) => {
      const value = read(key);
      return typeof value === 'boolean' ? value : undefined;
    },
    remove: (key) => localStorage.removeItem(prefix + key),
    clearAll: () =>
      Object.keys(localStorage)
        .filter((key) => key.startsWith(prefix))
        .forEach((key) => localStorage.removeItem(key)),
    trim: () => {},
  };
}

/** A browser keeps no secrets from whoever sits at it, and the app runs there for development only. */
export const openEncryptedStore = openStore;
