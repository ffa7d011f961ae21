import type { LogService } from '@/foundation/log/LogService';
import type { Storage } from '@/foundation/storages/Storage';
import { perAccount } from '@/network/sessions/accountBoundary';

/** Urns of posts, with the time at which they were seen, in seconds since 1970. */
type SeenPosts = Map<string, number>;

const STORAGE_KEY = 'seen';
const TWO_DAYS = 2 * 24 * 60 * 60;

/** Which posts of the portrait bar the account has seen in the last two days. */
export class PortraitContentService {
  private readonly held = perAccount(({ userPortrait }) => ({
    store: userPortrait,
    posts: this.load(userPortrait),
  }));

  constructor(private readonly log: Pick<LogService, 'exception'>) {}

  getSeen(): ReadonlyMap<string, number> {
    return this.held().posts;
  }

  /** Stays in memory until it is saved. */
  seen(urn: string): void {
    this.held().posts.set(urn, getSeconds());
  }

  save(): void {
    const { store, posts } = this.held();
    try {
      store?.setObject(STORAGE_KEY, Object.fromEntries(posts));
    } catch (failure) {
      this.log.exception('[PortraitContentService]', failure);
    }
  }

  private load(store?: Storage): SeenPosts {
    try {
      const stored = Object.entries(store?.getObject<Record<string, number>>(STORAGE_KEY) ?? {});
      const oldest = getSeconds() - TWO_DAYS;
      return new Map(stored.filter(([, seenAt]) => seenAt >= oldest));
    } catch (failure) {
      this.log.exception('[PortraitContentService]', failure);
      return new Map();
    }
  }
}

function getSeconds(): number {
  return Math.floor(Date.now() / 1000);
}
