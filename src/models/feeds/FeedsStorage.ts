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

  prepend(key: string, item: object): void {
    try {
      const { feed, next } = this.read(key) ?? { feed: [], next: '' };
      this.save(key, { feed: [item, ...feed], next });
    } catch (failure) {
      this.log.exception('[FeedsStorage]', failure);
    }
  }

  /** Throws when the record is damaged. */
  read(key: string): StoredFeed | undefined {
    return getCache()?.store.getObject(key);
  }
}
