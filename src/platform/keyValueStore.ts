import { randomUUID } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, existsMMKV } from 'react-native-mmkv';

/** A named store on the device: what is written is there for the next read, and for the next run. */
export interface KeyValueStore {
  set(key: string, value: string | number | boolean): void;
  getString(key: string): string | undefined;
  getNumber(key: string): number | undefined;
  getBoolean(key: string): boolean | undefined;
  remove(key: string): void;
  clearAll(): void;
  /** Gives back the space of what was removed. */
  trim(): void;
}

const ENCRYPTION = 'AES-256';

/** Readable also while the phone is locked, when a notification starts the app; never in a backup. */
const KEYCHAIN = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export function openStore(id: string): KeyValueStore {
  return createMMKV({ id });
}

/**
 * A store that only this installation can read: its key is made at the first run and never leaves
 * the keychain. When the keychain has lost the key, what the store held is lost with it.
 */
export function openEncryptedStore(id: string): KeyValueStore {
  const keyName = `${id}.key`;
  const knownKey = SecureStore.getItem(keyName, KEYCHAIN);
  if (knownKey) {
    return createMMKV({ id, encryptionKey: knownKey, encryptionType: ENCRYPTION });
  }

  const newKey = randomUUID().replaceAll('-', '');
  SecureStore.setItem(keyName, newKey, KEYCHAIN);
  if (!existsMMKV(id)) {
    return createMMKV({ id, encryptionKey: newKey, encryptionType: ENCRYPTION });
  }
  const plainStore = createMMKV({ id });
  plainStore.encrypt(newKey, ENCRYPTION);
  return plainStore;
}
