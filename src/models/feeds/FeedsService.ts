import { takeWhile } from 'es-toolkit/array/takeWhile';

import { GOOGLE_PLAY_STORE } from '@/foundation/config/constants';
import { isAbort } from '@/foundation/errors/isAbort';
import type { LogService } from '@/foundation/log/LogService';
import type { ApiService } from '@/network/rest/ApiService';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import type { SessionService } from '@/network/sessions/SessionService';
import type { BaseModel } from '../entities/BaseModel';
import type { EntitiesService } from '../services/EntitiesService';
import type { BoostedContentService } from './BoostedContentService';
import type { FeedItem } from './FeedItem';
import { FeedsStorage } from './FeedsStorage';

/** So many items come with one request. */
const WINDOW = 150;
/** What is stored of a longer feed is its beginning; no more of its entities are stored either. */
const MOST_STORED = 500;

export type FeedParams = Record<string, unknown>;

/** A page holds models; that of a feed without sync holds the records of the server as they are. */
export type FeedEntity = BaseModel | FeedItem;

export function shouldInjectBoostAtIndex(index: number): boolean {
  return index > 0 && index % 5 === 0;
}

/**
 * One feed of the server. It asks for the addresses of many entities at once and hands them out as pages
 * of a few models. Whoever resolves one has it alone.
 */
export class FeedsService {
  endpoint = '';
  params: FeedParams = { sync: 1 };
  /** The length of a page. */
  limit = 12;
  /** Where the present page begins. */
  offset = 0;
  feed: readonly FeedItem[] = [];
  /** Where the feed goes on at the server; empty where it does not. */
  pagingToken = '';
  endReached = false;
  paginated = true;
  asActivities = true;
  injectBoost = false;
  /** The member of the reply that holds the items. */
  dataProperty = 'entities';
  /** Takes the place of the boosts that all feeds share. */
  boostedContent?: BoostedContentService;

  /** What the last pages should have held and the server could not give. The next page begins with it. */
  private missed: readonly FeedItem[] = [];
  /** How much of the feed the device stores, and where it goes on from there. */
  private stored = { length: 0, next: '' };
  private readonly windows = new LoadGuard();
  private readonly pages = new LoadGuard();
  private readonly storage: FeedsStorage;

  constructor(
    private readonly api: Pick<ApiService, 'get'>,
    private readonly log: LogService,
    private readonly session: Pick<SessionService, 'getUser'>,
    private readonly entities: Pick<EntitiesService, 'getFromFeed' | 'save'>,
    private readonly sharedBoosts: Pick<BoostedContentService, 'fetch'>,
  ) {
    this.storage = new FeedsStorage(log);
  }

  setEndpoint(endpoint: string): this {
    this.endpoint = endpoint;
    return this;
  }

  /** Keeps the object itself. */
  setParams(params: FeedParams): this {
    params.sync ||= 1;
    this.params = params;
    return this;
  }

  /** The server is to send the records themselves, and they are handed out as they are. */
  noSync(): this {
    this.params.sync = 0;
    return this;
  }

  setLimit(limit: number): this {
    this.limit = limit;
    return this;
  }

  setOffset(offset: number): this {
    this.offset = offset;
    return this;
  }

  setPaginated(isPaginated: boolean): this {
    this.paginated = isPaginated;
    return this;
  }

  setAsActivities(asActivities: boolean): this {
    this.asActivities = asActivities;
    return this;
  }

  setInjectBoost(injectsBoosts: boolean): this {
    this.injectBoost = injectsBoosts;
    return this;
  }

  setBoostedContent(boostedContent: BoostedContentService): this {
    this.boostedContent = boostedContent;
    return this;
  }

  setDataProperty(name: string): this {
    this.dataProperty = name;
    return this;
  }

  /** Whether there is anything behind the present page. */
  get hasMore(): boolean {
    return (
      this.feed.length > this.offset + this.limit || this.missed.length > 0 || this.goesOnAtServer
    );
  }

  next(): this {
    // A page is short when the server did not send what follows it. The next one begins right there.
    return this.setOffset(Math.min(this.offset + this.limit, this.feed.length));
  }

  clear(): this {
    this.windows.cancel();
    Object.assign(this, { feed: [], missed: [], offset: 0, pagingToken: '', endReached: false });
    return this;
  }

  /** Answers a function that brings the feed back to where it stands now. */
  bookmark(): () => void {
    const { feed, missed, offset, pagingToken, endReached, stored } = this;
    return () =>
      void Object.assign(this, { feed, missed, offset, pagingToken, endReached, stored });
  }

  /** Asks the server for the feed anew, or for what follows. */
  async fetch(more = false): Promise<void> {
    const key = this.getKey();
    const [first] = this.feed;
    const isWanted = this.windows.start();
    const reply = await this.api.get<Record<string, unknown>>(
      this.endpoint,
      {
        ...this.params,
        limit: WINDOW,
        hide_revelms: false,
        as_activities: this.asActivities ? 1 : 0,
        ...(GOOGLE_PLAY_STORE && { nsfw: [] }),
        ...(more && this.paginated && { from_timestamp: this.pagingToken }),
      },
      this,
    );
    if (!isWanted()) return;

    const items = (reply[this.dataProperty] as FeedItem[] | undefined) ?? [];
    // The server may have answered before it knew of what the member has posted meanwhile.
    const held = more ? this.feed : takeWhile(this.feed, (item) => item !== first);
    const known = new Set(held.map(idOf));
    const added = items.filter((item) => !known.has(idOf(item)));
    if (items.length > 0) this.pagingToken = String(reply['load-next'] ?? '');
    this.endReached = items.length < WINDOW || added.length === 0;
    this.feed = [...held, ...added];
    if (!more) this.missed = [];
    this.store(key);
  }

  /** Takes the feed as the device has it. Answers whether it has any. */
  async fetchLocal(): Promise<boolean> {
    try {
      const record = this.storage.read(this.getKey());
      if (!record) return false;
      this.windows.cancel();
      this.feed = record.feed as FeedItem[];
      this.pagingToken = record.next;
      this.endReached = false;
      this.missed = [];
      this.stored = { length: this.feed.length, next: record.next };
      return true;
    } catch (failure) {
      this.log.error('[FeedService] error loading local data', failure);
      return false;
    }
  }

  /** Asks the server, and takes what the device has if that fails. */
  async fetchRemoteOrLocal(): Promise<void> {
    try {
      await this.fetch();
    } catch (failure) {
      if (isAbort(failure)) return;
      this.log.exception('[FeedService]', failure);
      if (!(await this.fetchLocal())) throw failure;
    }
  }

  /** The present page, with boosted posts among it if the feed is to show any. */
  async getEntities(): Promise<FeedEntity[]> {
    if (this.goesOnAtServer && this.offset + this.limit >= this.feed.length) await this.extend();
    const { offset } = this;
    const page = [...this.missed, ...this.feed.slice(offset, offset + this.limit)];
    if (!this.params.sync) return this.mixInBoosts(page, offset);

    const missed: FeedItem[] = [];
    const isWanted = this.pages.start();
    const models = await this.entities.getFromFeed(page, this, this.asActivities, (item) =>
      missed.push(item),
    );
    if (isWanted()) this.missed = missed;
    // The models hold all of it now, and the cache too.
    page.forEach((item) => delete item.entity);
    return this.mixInBoosts(models, offset);
  }

  /** Puts a new post in front of what is shown. */
  prepend(model: BaseModel): void {
    const { urn, owner_guid } = model;
    const item = { urn, owner_guid };
    const isFirst = this.endReached && this.feed.length === 0;
    this.feed = [item, ...this.feed];
    this.stored = { ...this.stored, length: this.stored.length + 1 };
    this.offset += 1;
    this.entities.save({ ...model.toPlainObject(), guid: model.guid, urn });
    // What is held may still be of the feed before, so it cannot be stored under this one's name.
    this.storage.prepend(this.getKey(), item, isFirst);
  }

  private get goesOnAtServer(): boolean {
    // Without a place to go on from, the server would begin anew.
    const canGoOn = this.pagingToken !== '' || this.feed.length === 0;
    return this.paginated && !this.endReached && canGoOn;
  }

  /** A failure shows only when there is nothing left to show. */
  private async extend(): Promise<void> {
    try {
      await this.fetch(true);
    } catch (failure) {
      if (isAbort(failure) || this.offset >= this.feed.length) throw failure;
      this.log.exception('[FeedsService] getEntities', failure);
    }
  }

  private async mixInBoosts(entities: FeedEntity[], offset: number): Promise<FeedEntity[]> {
    if (!this.injectBoost || this.session.getUser().disabled_boost) return entities;
    const { boostedContent } = this;
    if (boostedContent && !boostedContent.feedsService) await boostedContent.load();
    const page = [...entities];
    for (let index = 0; index < page.length; index++) {
      const boost =
        shouldInjectBoostAtIndex(offset + index) && (boostedContent ?? this.sharedBoosts).fetch();
      if (boost) page.splice(index, 0, boost);
    }
    return page;
  }

  private getKey(): string {
    return this.endpoint + JSON.stringify(this.params);
  }

  private store(key: string): void {
    if (this.feed.length === 0) return;
    if (this.feed.length <= MOST_STORED) {
      // A feed from the device is at its end where there is no place to go on from.
      const next = this.endReached ? '' : this.pagingToken;
      this.stored = { length: this.feed.length, next };
    }
    const { length, next } = this.stored;
    const beginning = this.feed.slice(0, length);
    this.storage.save(key, {
      // Entities have a cache of their own; records that are no entities have none.
      feed: this.params.sync
        ? beginning.map(({ urn, owner_guid }) => ({ urn, owner_guid }))
        : beginning,
      next,
    });
  }
}

/** The records of a feed without sync need not have an urn. */
function idOf(item: FeedItem & { guid?: string }): unknown {
  return item.urn ?? item.guid ?? item;
}
