import type { LogService } from '@/foundation/log/LogService';
import { RecentKeys } from '@/foundation/storages/RecentKeys';
import type { Storage } from '@/foundation/storages/Storage';
import { perAccount } from '@/network/sessions/accountBoundary';
import type { EntityRecord } from '../entities/records';

const MOST_RECORDS = 500;

/** The records of the entities that the account has seen last, under their urns. */
export class EntitiesStorage {
  private readonly getCache = perAccount(({ userCache }) => userCache && new Cache(userCache));

  constructor(private readonly log: Pick<LogService, 'exception'>) {}

  save(record: EntityRecord): void {
    try {
      this.getCache()?.save(record);
    } catch (failure) {
      this.log.exception('[EntitiesStorage]', failure);
    }
  }

  read(urn: string): EntityRecord | null {
    try {
      return this.getCache()?.read(urn) ?? null;
    } catch (failure) {
      this.log.exception('[EntitiesStorage]', failure);
      // It would count as known, and never be written again.
      this.remove(urn);
      return null;
    }
  }

  /** Those that are there, in the order of the urns. */
  readMany(urns: readonly string[]): EntityRecord[] {
    return urns.flatMap((urn) => this.read(urn) ?? []);
  }

  remove(urn: string): void {
    this.getCache()?.urns.delete(urn);
  }

  removeMany(urns: readonly string[]): void {
    urns.forEach((urn) => this.remove(urn));
  }

  /** Keeps it out, too: an answer from before may still bring its record. */
  removeForGood(urn: string): void {
    this.getCache()?.gone.add(urn);
    this.remove(urn);
  }
}

class Cache {
  readonly urns: RecentKeys;
  readonly gone = new Set<string>();

  constructor(private readonly store: Storage) {
    this.urns = new RecentKeys(store, 'entities', MOST_RECORDS, (urn) => {
      store.delete(stampOf(urn));
      store.delete(urn);
    });
  }

  read(urn: string): EntityRecord | undefined {
    return this.store.getObject(urn);
  }

  save(record: EntityRecord): void {
    const { urn } = record;
    if (!urn || this.gone.has(urn)) return;
    this.urns.add(urn);
    const stamp = parseInt(String(record.time_updated), 10) || 0;
    // A page of a feed is mostly known, and writing records takes its time.
    if (stamp && stamp === this.store.getNumber(stampOf(urn))) return;
    this.store.setObject(urn, record);
    if (stamp) this.store.set(stampOf(urn), stamp);
    else this.store.delete(stampOf(urn));
  }
}

/** Where the time of the last change stands, which tells without reading a record whether it is known. */
function stampOf(urn: string): string {
  return `${urn}-tu`;
}
