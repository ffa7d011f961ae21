import { debounce } from 'es-toolkit/function/debounce';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import { makeAutoObservable, observableRef, runInAction } from 'mobx';

import { FeedStore } from '@/models/feeds/FeedStore';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { accountValue } from '@/network/sessions/accountValue';

/** In milliseconds. What is typed or chosen in quick succession is one search. */
const QUIET_TIME = 300;

const nsfw = accountValue<readonly number[]>('discovery-nsfw', (stored) =>
  Array.isArray(stored) ? stored : [],
);

/** One search of the network: what is looked for, and what was found. */
export class DiscoveryV2SearchStore {
  /** The open tab. */
  algorithm = 'top';
  query = '';
  /** The kind of posts. */
  filter = 'all';
  zuro = false;
  refreshing = false;
  /** What the list and its header are about. */
  searched?: DiscoveryV2SearchStore['params'] = undefined;

  readonly listStore = new FeedStore(true)
    .setEndpoint('api/v3/discovery/search')
    .setLimit(12)
    .setInjectBoost(false)
    .setAsActivities(false);
  readonly refresh = debounce(() => void this.search(), QUIET_TIME);
  private readonly searches = new LoadGuard();

  constructor() {
    makeAutoObservable<this, 'searches'>(this, {
      searched: observableRef,
      listStore: false,
      refresh: false,
      searches: false,
    });
    this.nameSource();
  }

  /** The reasons for which posts are explicit that the member wants to see all the same. */
  get nsfw(): readonly number[] {
    return nsfw.get();
  }

  get params() {
    const { algorithm, query: q, filter: type, zuro } = this;
    return { period: 'relevant', algorithm, q, zuro, type, nsfw: this.nsfw };
  }

  /** The list is about something else than the field and the tab say: the next search is on its way. */
  get isOutdated(): boolean {
    return !isEqual(this.searched, this.params);
  }

  setQuery(text: string, zuro = false): void {
    this.query = text;
    this.zuro = zuro;
    this.refresh();
  }

  setAlgorithm(algorithm: string): void {
    this.algorithm = algorithm;
    this.nameSource();
    this.refresh();
  }

  setFilter(type: string): void {
    this.filter = type;
    this.refresh();
  }

  setNsfw(reasons: readonly number[]): void {
    nsfw.set(reasons);
    this.refresh();
  }

  /** Looks for nothing any more. */
  reset(): void {
    this.refresh.cancel();
    this.searches.cancel();
    this.listStore.clear();
    this.query = '';
    this.refreshing = false;
    this.searched = this.params;
  }

  /** Tells the server where its posts were seen. */
  private nameSource(): void {
    this.listStore.getMetadataService()?.setSource(`search/${this.algorithm}`);
  }

  private async search(): Promise<void> {
    const isWanted = this.searches.start();
    this.refreshing = true;
    this.searched = this.params;
    // With parameters of its own: a page that was asked for with others is not shown.
    await this.listStore
      .clear()
      .setParams({ ...this.params })
      .fetchRemoteOrLocal(true);
    if (isWanted()) runInAction(() => (this.refreshing = false));
  }
}
