import type { Storage } from './Storage';
import { tryStorage } from './tryStorage';

/**
 * The keys of one kind of entry in a store, the latest last. There is room for so many of them; whoever
 * adds one more has the oldest entry deleted.
 */
export class RecentKeys {
  private readonly keys: Set<string>;
  private isSaving = false;

  /**
   * @param name the entry that holds the keys themselves
   * @param deleteEntry deletes what is stored under a key
   */
  constructor(
    private readonly store: Storage,
    private readonly name: string,
    private readonly most: number,
    private readonly deleteEntry: (key: string) => void,
  ) {
    this.keys = new Set(readKeys(store, name));
  }

  has(key: string): boolean {
    return this.keys.has(key);
  }

  add(key: string): void {
    this.keys.delete(key);
    this.keys.add(key);
    const [oldest] = this.keys;
    if (this.keys.size > this.most && oldest !== undefined) this.delete(oldest);
    this.save();
  }

  delete(key: string): void {
    this.keys.delete(key);
    this.deleteEntry(key);
    this.save();
  }

  /** Entries often come by the dozen, and the list of all keys is long: it is written once for all. */
  private save(): void {
    if (this.isSaving) return;
    this.isSaving = true;
    queueMicrotask(() => {
      this.isSaving = false;
      tryStorage(this.name, () => this.store.setObject(this.name, [...this.keys]));
    });
  }
}

function readKeys(store: Storage, name: string): string[] {
  try {
    return store.getObject<string[]>(name) ?? [];
  } catch {
    // It was damaged. What it listed stays on the device until it is written anew.
    return [];
  }
}
