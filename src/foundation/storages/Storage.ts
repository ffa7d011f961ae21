import type { KeyValueStore } from '@/platform/keyValueStore';

/** A key-value store on the device that also takes whole objects, as JSON text. */
export class Storage {
  constructor(private readonly store: KeyValueStore) {}

  set(key: string, value: string | number | boolean): void {
    this.store.set(key, value);
  }

  getString(key: string): string | undefined {
    return this.store.getString(key);
  }

  getNumber(key: string): number | undefined {
    return this.store.getNumber(key);
  }

  getBoolean(key: string): boolean | undefined {
    return this.store.getBoolean(key);
  }

  setObject(key: string, value: unknown): void {
    this.store.set(key, JSON.stringify(value));
  }

  /** Throws when the stored text is damaged. */
  getObject<Value>(key: string): Value | undefined {
    const json = this.store.getString(key);
    return json ? (JSON.parse(json) as Value) : undefined;
  }

  delete(key: string): void {
    this.store.remove(key);
  }

  clearAll(): void {
    this.store.clearAll();
  }

  trim(): void {
    this.store.trim();
  }
}
