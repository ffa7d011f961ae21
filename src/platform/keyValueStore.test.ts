/*
 * Runs the store for phones against a fake keychain and fake files, which outlive the stores
 * opened on them, so that opening one again stands for the next run of the app. A file remembers
 * the key it was made or encrypted with, and gives its values only to those who open it with the
 * same one. Both maps are emptied before each test.
 */
import type * as KeyValueStoreModule from './keyValueStore';

interface File {
  values: Map<string, unknown>;
  key?: string;
}

const mockFiles = new Map<string, File>();
const mockKeychain = new Map<string, string>();

jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));
jest.mock('expo-secure-store', () => ({
  getItem: (name: string) => mockKeychain.get(name) ?? null,
  setItem: (name: string, value: string) => mockKeychain.set(name, value),
}));
jest.mock('react-native-mmkv', () => ({
  existsMMKV: (id: string) => mockFiles.has(id),
  createMMKV: ({ id, encryptionKey: key }: { id: string; encryptionKey?: string }) => {
    // A file that exists keeps its old key, whatever key it is opened with now.
    const file = mockFiles.get(id) ?? { values: new Map(), key };
    mockFiles.set(id, file);
    // Settled at the opening: a plain store that is then encrypted can still be read through the
    // same object, while the next opening needs the new key.
    const isReadable = file.key === key;
    return {
      set: (name: string, value: unknown) => file.values.set(name, value),
      getString: (name: string) => (isReadable ? file.values.get(name) : undefined),
      encrypt: (newKey: string) => (file.key = newKey),
    };
  },
}));

const { openEncryptedStore } = jest.requireActual<typeof KeyValueStoreModule>('./keyValueStore');

beforeEach(() => {
  mockFiles.clear();
  mockKeychain.clear();
});

test('the key is made at the first run and opens the store in the next', () => {
  openEncryptedStore('sessions').set('a', '1');
  const { key } = mockFiles.get('sessions')!;
  // A UUID has 36 characters, and 32 without its four hyphens.
  expect(key).toMatch(/^[0-9a-f]{32}$/);
  expect([...mockKeychain.values()]).toEqual([key]);
  expect(openEncryptedStore('sessions').getString('a')).toBe('1');
});

test('a store from before it was encrypted keeps its data', () => {
  mockFiles.set('sessions', { values: new Map([['a', '1']]) });
  expect(openEncryptedStore('sessions').getString('a')).toBe('1');
  expect(mockFiles.get('sessions')!.key).toBe([...mockKeychain.values()][0]);
  expect(openEncryptedStore('sessions').getString('a')).toBe('1');
});

test('a store whose key is lost can be used again, without what it held', () => {
  openEncryptedStore('sessions').set('a', '1');
  mockKeychain.clear();
  // The new key is not the file's, so it is opened without one, which does not match either.
  const store = openEncryptedStore('sessions');
  expect(store.getString('a')).toBeUndefined();
});
