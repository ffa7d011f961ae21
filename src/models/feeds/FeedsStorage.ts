import type { LogService } from '@/foundation/log/LogService';
import { RecentKeys } from '@/foundation/storages/RecentKeys';
import { perAccount } from '@/network/sessions/accountBoundary';

export interface StoredFeed {
  feed: readonly object[];
  /** Where the feed goes on at the server. */
  next: string;
}

/** Some feeds have the day or a typed text among their parameters, so there is no end to them. */
const MOST_FEEDS = 50;

const getCache = perAccount(({ userCache }) => {
  if (!userCache) return null;
  const keys = new RecentKeys(userCache, 'feeds', MOST_FEEDS, (key) => userCache.delete(key));
  return { store: userCache, keys };
});

/** How feeds began when the account last saw them. */
export class FeedsStorage {
  constructor(private readonly log: Pick<LogService, 'exception'>) {}

  save(key: string, feed: StoredFeed): void {
    try {
      const cache = getCache();
      cache?.store.setObject(key, feed);
      cache?.keys.add(key);
    } catch (failure) {
      this.log.exception('[FeedsStorage]', failure);
    }
  }

  /** A feed that is not stored stays so, unless this is its first item: the rest would seem to be gone. */
  prepend(key: string, item: object, isFirst: boolean): void {
    try {
      const stored = this.read(key) ?? (isFirst ? { feed: [], next: '' } : undefined);
      if (stored) this.save(key, { ...stored, feed: [item, ...stored.feed] });
    } catch (failure) {
      this.log.exception('[FeedsStorage]', failure);
    }
  }

  /** Throws when the record is damaged. */
  read(key: string): StoredFeed | undefined {
    return getCache()?.store.getObject(key);
  }
}
