/*
 * Keeps the state behind the discovery tabs: which one is active, the trends, the tags, four feeds
 * and the badge. Choosing a tab or pulling it down starts requests, and their answers pass through
 * the setters into observable fields. Trends and tags each have a guard that is asked after every
 * wait, so a reset, or for tags also a save, can drop an answer that is still on its way. The time
 * of the last visit is read from the app storage when a store is made and written back whenever
 * the badge changes.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { tryStorage } from '@/foundation/storages/tryStorage';
import type { EntityRecord } from '@/models/entities/records';
import { FeedStore } from '@/models/feeds/FeedStore';
import { deliver } from '@/network/changes/deliver';
import { LoadGuard } from '@/network/sessions/accountBoundary';

/** From left to right. */
const TABS = [
  'latest',
  'top',
  'foryou',
  'your-tags',
  'trending-tags',
  'boosts',
  'supervelm',
  'channels',
  'groups',
] as const;

/**
 * Derived from TABS, so a new tab is added there, at its place from left to right: `setTabId`
 * compares positions.
 */
export type DiscoveryTab = (typeof TABS)[number];

export interface TrendEntity extends EntityRecord {
  /** In seconds since 1970. */
  time_created?: string;
  /** May lack the protocol. */
  thumbnail_src?: string;
}

export interface Trend {
  /** The post that tells the story. */
  entity?: TrendEntity;
  title?: string;
  hashtag: string;
  /** How many channels or posts carry it. */
  volume: number;
  /** In hours. */
  period: number;
}

export interface DiscoveryTag {
  /**
   * Tells tags apart. A tag that the member has just typed in has nothing else, hence the optional
   * counts.
   */
  value: string;
  posts_count?: number;
  votes_count?: number;
}

const STORAGE_KEY = 'discovery_ts';
const A_DAY = 24 * 60 * 60 * 1000;

const TRENDS = 'api/v3/discovery/trends';
const TAGS = 'api/v3/discovery/tags';

/** What members find out about the network: trends, tags, and posts of people they don't follow. */
export class DiscoveryV2Store {
  activeTabId: DiscoveryTab;
  /** 1 after a switch to a tab further right, 0 after one to the left, -1 before any. */
  direction = -1;
  trends: Trend[] = [];
  tags: DiscoveryTag[] = [];
  trendingTags: DiscoveryTag[] = [];
  loading = false;
  loadingTags = false;
  /**
   * Shared by `refreshTrends` and `refreshTags`, whereas `loading` and `loadingTags` each belong
   * to one kind of load.
   */
  refreshing = false;
  /** Whether the tab shows that there is something new. */
  badgeVisible: boolean;

  /** Of the last visit, in milliseconds. */
  lastDiscoveryTimestamp = serviceLocator.storages.app.getNumber(STORAGE_KEY) ?? 0;
  readonly trendingFeed: FeedStore;
  readonly allFeed = createFeed('api/v2/feeds/global/topV2/all');
  /** Choosing its tab loads it. Where that is the first one, its screen does. */
  readonly latestFeed = new FeedStore(true).setEndpoint(
    'api/v3/discovery/search?q=&f=latest&t=all',
  );
  readonly supervelmsFeed = createFeed('api/v3/newsfeed/supervelms', false);

  private readonly trendLoads = new LoadGuard();
  private readonly tagLoads = new LoadGuard();

  /** @param zuro whether it shows what only members with the plan see */
  constructor(readonly zuro = false) {
    this.trendingFeed = createFeed('api/v2/feeds/global/top/all').setParams({
      period: '12h',
      zuro,
    });
    if (zuro) this.allFeed.setParams({ plus: true });
    this.allFeed.getMetadataService()?.setSource('feed/discovery').setMedium('feed');
    this.activeTabId = this.firstTab;
    // With nothing stored the last visit is 0, so the badge shows. After that it takes more than a
    // day: 25 hours show it, 23 do not.
    this.badgeVisible = Date.now() - this.lastDiscoveryTimestamp > A_DAY;
    // Comes last because MobX only sees fields that already exist. The three lists are observed by
    // reference, so they must be replaced and never changed in place. The private guards are named
    // in the type parameter because TypeScript hides private keys otherwise.
    makeAutoObservable<this, 'trendLoads' | 'tagLoads'>(this, {
      trends: observableRef,
      tags: observableRef,
      trendingTags: observableRef,
      lastDiscoveryTimestamp: false,
      zuro: false,
      trendingFeed: false,
      allFeed: false,
      latestFeed: false,
      supervelmsFeed: false,
      trendLoads: false,
      tagLoads: false,
    });
  }

  setTabId(id: DiscoveryTab): void {
    // Must run before `activeTabId` changes. From 'top' (1) to 'trending-tags' (4) gives 1, from
    // there to 'your-tags' (3) gives 0, and so does choosing the same tab again.
    this.direction = TABS.indexOf(id) > TABS.indexOf(this.activeTabId) ? 1 : 0;
    if (id === 'latest') void this.latestFeed.fetchRemoteOrLocal(true);
    if (id === 'trending-tags') void this.trendingFeed.fetchRemoteOrLocal(true);
    if (id === 'supervelm') void this.supervelmsFeed.fetchRemoteOrLocal(true);
    // Only a second choice of the active tab reloads the trends. A switch from another tab
    // requests nothing here.
    if (id === 'foryou' && id === this.activeTabId) void this.refreshTrends();
    this.activeTabId = id;
  }

  setTrends(trends: readonly Trend[]): void {
    // The copy is a new reference, which is what observers react to, and it keeps later changes to
    // the caller's array out of the store.
    this.trends = [...trends];
  }

  setTags(tags: readonly DiscoveryTag[]): void {
    this.tags = [...tags];
  }

  setTrendingTags(tags: readonly DiscoveryTag[]): void {
    this.trendingTags = [...tags];
  }

  /** Never fails: what was there stays. */
  async loadTrends(plus = false): Promise<void> {
    const isWanted = this.trendLoads.start();
    this.loading = true;
    try {
      const { trends, hero } = await serviceLocator.api.get<{
        trends?: (Trend | null)[];
        hero?: Trend;
      }>(TRENDS, { as_activities: 1, ...(plus && { plus: 1 }) });
      // The hero goes first, and whatever is absent drops out: without a hero, [undefined, a,
      // null, b] becomes [a, b].
      if (isWanted()) this.setTrends([hero, ...(trends ?? [])].filter((trend) => !!trend));
    } catch (failure) {
      if (isWanted()) serviceLocator.log.error('[DiscoveryV2Store] trends', failure);
    }
    // A cancelled load leaves the flag alone, since whoever cancelled it has already set it. After
    // an `await` the code is no longer inside a MobX action, hence `runInAction`.
    if (isWanted()) runInAction(() => (this.loading = false));
  }

  /** Never fails: what was there stays. */
  async loadTags(plus = false): Promise<void> {
    const isWanted = this.tagLoads.start();
    this.loadingTags = true;
    try {
      const { tags, trending } = await fetchTags(plus);
      if (isWanted()) {
        // One answer fills both lists, and a list that it lacks empties the one shown.
        this.setTags(tags ?? []);
        this.setTrendingTags(trending ?? []);
      }
    } catch (failure) {
      if (isWanted()) serviceLocator.log.error('[DiscoveryV2Store] tags', failure);
    }
    if (isWanted()) runInAction(() => (this.loadingTags = false));
  }

  async refreshTrends(plus = this.zuro, clear = true): Promise<void> {
    this.refreshing = true;
    // After clearing, a failed load leaves the list empty, because `loadTrends` only keeps what it
    // finds. Pass `clear` as false to keep the old trends on show until the answer comes.
    if (clear) this.trends = [];
    await this.loadTrends(plus);
    runInAction(() => (this.refreshing = false));
  }

  async refreshTags(): Promise<void> {
    this.refreshing = true;
    await this.loadTags(this.zuro);
    runInAction(() => (this.refreshing = false));
  }

  /** Shows the choice at once. Fails when the server refuses it. */
  async saveTags(
    selected: readonly DiscoveryTag[],
    deselected: readonly DiscoveryTag[],
  ): Promise<void> {
    // What the server had before does not take its place.
    this.tagLoads.cancel();
    // The cancelled load will not turn this off any more, so it has to happen here.
    this.loadingTags = false;
    this.setTags(selected);
    const choice = {
      selected: selected.map(({ value }) => value),
      deselected: deselected.map(({ value }) => value),
    };
    // The second callback reads the tags back to see whether the choice has arrived. If 'sea' was
    // selected and 'bread' deselected while the server still holds both, it gives undefined, not
    // true.
    await deliver<unknown>(
      () => serviceLocator.api.post(TAGS, choice),
      async () => {
        const held = new Set((await fetchTags()).tags?.map(({ value }) => value));
        const isSaved =
          choice.selected.every((tag) => held.has(tag)) &&
          !choice.deselected.some((tag) => held.has(tag));
        return isSaved || undefined;
      },
    );
    // Reached only after the choice is delivered; a failure leaves the chosen tags on show. It is
    // not awaited, but `refreshing` is already true when `saveTags` resolves, so callers can wait
    // for that flag.
    void this.refreshTags();
  }

  /** The member has pulled down what the active tab shows. */
  async refreshActiveTab(): Promise<void> {
    switch (this.activeTabId) {
      case 'latest':
        return this.latestFeed.refresh();
      case 'foryou':
        // Not awaited: the returned promise follows the feed alone, and the trends have
        // `refreshing`.
        void this.refreshTrends();
        return this.allFeed.refresh();
      case 'your-tags':
        return this.refreshTags();
      case 'trending-tags':
        void this.refreshTags();
        return this.trendingFeed.clear().refresh();
      default:
        return;
    }
  }

  clearBadge(): void {
    this.setLastVisit(Date.now());
  }

  showBadge(): void {
    // Zero is stored too, so a store made later shows the badge as well.
    this.setLastVisit(0);
  }

  /** Another member finds other things. */
  reset(): void {
    // Cancelled before the lists are emptied, so that an answer to the last member's request
    // cannot fill them again.
    this.trendLoads.cancel();
    this.tagLoads.cancel();
    [this.trendingFeed, this.allFeed, this.latestFeed, this.supervelmsFeed].forEach((feed) =>
      feed.reset(),
    );
    this.trends = [];
    this.tags = [];
    this.trendingTags = [];
    this.activeTabId = this.firstTab;
    this.refreshing = false;
    this.loading = false;
    this.loadingTags = false;
    this.showBadge();
  }

  private get firstTab(): DiscoveryTab {
    if (this.zuro) return 'foryou';
    return IS_TENANT ? 'latest' : 'top';
  }

  private setLastVisit(time: number): void {
    this.lastDiscoveryTimestamp = time;
    this.badgeVisible = time === 0;
    tryStorage(STORAGE_KEY, () => serviceLocator.storages.app.set(STORAGE_KEY, time));
  }
}

const fetchTags = (plus = false) =>
  serviceLocator.api.get<{ tags?: DiscoveryTag[]; trending?: DiscoveryTag[] }>(TAGS, {
    ...(plus && { plus: 1 }),
    as_activities: 1,
    trending_tags_v2: plus,
  });

/**
 * Field initializers above use this constant although it stands below the class. That works
 * because they run when a store is made, after the whole module has been evaluated.
 */
const createFeed = (endpoint: string, withMetadata = true) =>
  new FeedStore(withMetadata).setEndpoint(endpoint).setInjectBoost(false).setLimit(15);
