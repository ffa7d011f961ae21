import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { FeedType } from '@/models/stores/NewsfeedStore';
import type { FetchNewsfeedQuery } from '@/network/graphql/generated';

interface StoredPages {
  pages: [FetchNewsfeedQuery];
  pageParams: [null];
}

const getKey = (algorithm: FeedType) => `NewsfeedCache-${algorithm}`;

const getStore = () =>
  serviceLocator.session.guid ? serviceLocator.storages.userCache : undefined;

/** What the member's feed began with when it was last loaded. */
export function readFirstPage(algorithm: FeedType): FetchNewsfeedQuery | undefined {
  try {
    const page = getStore()?.getObject<StoredPages>(getKey(algorithm))?.pages[0];
    return Array.isArray(page?.newsfeed.edges) ? page : undefined;
  } catch {
    return undefined;
  }
}

/** Keeps a page for the next start, unless it is empty. */
export function storeFirstPage(algorithm: FeedType, page: FetchNewsfeedQuery): void {
  if (page.newsfeed.edges.length === 0) return;
  const stored: StoredPages = { pages: [page], pageParams: [null] };
  getStore()?.setObject(getKey(algorithm), stored);
}
