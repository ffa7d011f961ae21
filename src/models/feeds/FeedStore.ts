import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { prefetchImages } from '@/platform/imageCache';
import { ActivityModel } from '../entities/ActivityModel';
import { BaseModel } from '../entities/BaseModel';
import type { ModelList } from '../entities/ModelList';
import type { UserModel } from '../entities/UserModel';
import { appendRows, numberRows, prependRow, removeRow, type FeedRow } from './feedRows';
import type { FeedParams } from './FeedsService';
import { InjectItem } from './InjectItem';
import type { MetadataService } from './MetadataService';
import { shareOwners } from './shareOwners';
import { ViewStore } from './ViewStore';

interface Load {
  /** Brings the feed back to where it stood before. */
  undo(): unknown;
  /** The guids of what has left the list since. The server may have answered before. */
  removed: Set<string>;
}

/**
 * The rows of a feed as a screen shows them, page after page.
 *
 * One load at a time has a say. Unless it ends with its page in the list, the feed stands where it did
 * before, so that the next load asks for the same page again.
 */
export class FeedStore implements ModelList {
  entities: readonly FeedRow[] = [];
  /** Another number when the list is to show its top from there on. */
  generation = 0;
  loading = false;
  /** There has been a page since the list was last cleared. */
  loaded = false;
  refreshing = false;
  errorLoading = false;
  /** The last load found nothing to show. */
  isEmpty = false;
  /** Three posts in a row. */
  isTiled = false;
  /** How many posts of the channel are yet to come. */
  scheduledCount = 0;

  injectItems?: InjectItem[];
  metadataService?: MetadataService;
  /** Where lists scroll back to. */
  scrollOffset = 0;
  readonly feedsService = serviceLocator.resolve('feed');
  readonly viewStore = new ViewStore();
  private readonly owners = new Map<string, UserModel>();
  private currentLoad?: Load;
  private newPosts = 0;
  private isTopInView = () => true;

  constructor(withMetadata = false) {
    if (withMetadata) this.metadataService = serviceLocator.resolve('metadata');
    makeObservable<this, 'empty' | 'place'>(this, {
      entities: observableRef,
      loading: observable,
      loaded: observable,
      refreshing: observable,
      errorLoading: observable,
      isEmpty: observable,
      isTiled: observable,
      scheduledCount: observable,
      setLoading: action,
      setErrorLoading: action,
      setIsTiled: action,
      setScheduledCount: action,
      addEntities: action,
      prepend: action,
      remove: action,
      removeIndex: action,
      updateEntity: action,
      clear: action,
      empty: action,
      place: action,
    });
  }

  setEndpoint(endpoint: string): this {
    this.feedsService.setEndpoint(endpoint);
    return this;
  }

  /** Whatever is being loaded with other parameters is not shown any more. */
  setParams(params: FeedParams): this {
    this.feedsService.setParams(params);
    return this;
  }

  noSync(): this {
    this.feedsService.noSync();
    return this;
  }

  setLimit(limit: number): this {
    this.feedsService.setLimit(limit);
    return this;
  }

  setOffset(offset: number): this {
    this.cancelLoad();
    this.feedsService.setOffset(offset);
    return this.setLoading(false);
  }

  setPaginated(isPaginated: boolean): this {
    this.feedsService.setPaginated(isPaginated);
    return this;
  }

  setAsActivities(asActivities: boolean): this {
    this.feedsService.setAsActivities(asActivities);
    return this;
  }

  setInjectBoost(injectsBoosts: boolean): this {
    this.feedsService.setInjectBoost(injectsBoosts);
    return this;
  }

  /** For the rows that are yet to come. */
  setInjectedItems(items: (InjectItem | null | undefined | false)[]): this {
    this.injectItems = items.filter((item) => item instanceof InjectItem);
    return this;
  }

  setMetadata(metadata: MetadataService): this {
    this.metadataService = metadata;
    return this;
  }

  getMetadataService(): MetadataService | undefined {
    return this.metadataService;
  }

  setLoading(isLoading: boolean): this {
    this.loading = isLoading;
    // A refresh may have given way to another load, which then ends it.
    if (!isLoading) this.refreshing = false;
    return this;
  }

  setErrorLoading(hasFailed: boolean): this {
    this.errorLoading = hasFailed;
    return this;
  }

  setIsTiled(isTiled: boolean): this {
    this.isTiled = isTiled;
    return this;
  }

  /** For the list that shows the feed: who reads further down keeps their place when there is a new post. */
  setTopInView(isTopInView: () => boolean): void {
    this.isTopInView = isTopInView;
  }

  setScheduledCount(count: number): void {
    this.scheduledCount = count;
  }

  async getScheduledCount(channel: string): Promise<void> {
    const count = await serviceLocator.resolve('channel').getScheduledCount(channel);
    this.setScheduledCount(Number(count));
  }

  /** Loads the first page, from the device or from the server. */
  fetch(fromCache = false, replace = false): Promise<void> {
    return this.load(async (isWanted) => {
      if (fromCache) await this.feedsService.fetchLocal();
      else await this.feedsService.fetch();
      if (!isWanted()) return;
      const page = await (replace ? this.getNewestPage(isWanted) : this.getPage(isWanted));
      if (isWanted()) this.place(page, replace);
    });
  }

  /**
   * Loads the first page from the server, or from the device if that fails.
   *
   * @param refresh whether it takes the place of what is shown
   * @param waitFor the page is not shown before
   */
  fetchRemoteOrLocal(refresh = false, waitFor?: Promise<unknown>): Promise<void> {
    const waited = waitFor?.catch((failure) =>
      serviceLocator.log.error('[FeedStore] error in the wait promise', failure),
    );
    return this.load(async (isWanted) => {
      await this.feedsService.fetchRemoteOrLocal();
      if (!isWanted()) return;
      const page = await (refresh ? this.getNewestPage(isWanted) : this.getPage(isWanted));
      if (!isWanted()) return;
      if (waited) {
        if (refresh) this.empty();
        await waited;
        if (!isWanted()) return;
      }
      runInAction(() => {
        if (refresh) this.empty();
        this.place(page);
      });
    });
  }

  /** The member has pulled the list down. */
  async refresh(waitFor?: Promise<unknown>): Promise<void> {
    runInAction(() => {
      this.refreshing = true;
    });
    await this.fetchRemoteOrLocal(true, waitFor);
  }

  loadMore = async (): Promise<void> => {
    if (this.loading || !this.loaded || !this.feedsService.hasMore) return;
    await this.load(async (isWanted) => {
      this.feedsService.next();
      const page = await this.getPage(isWanted);
      if (isWanted()) this.place(page);
    });
  };

  ifNoErrorLoadMore = async (): Promise<void> => {
    if (!this.errorLoading) await this.loadMore();
  };

  /** Tries again what has failed. */
  reload(): Promise<void> {
    if (this.entities.length === 0) return this.setOffset(0).fetch();
    // Where there are no more pages it was a refresh. Without a first page there may still be a new post.
    const isPage = this.loaded && this.feedsService.hasMore;
    return isPage ? this.loadMore() : this.fetchRemoteOrLocal(true);
  }

  /** Empties the list. What is being loaded is not shown any more. */
  clear(): this {
    this.cancelLoad();
    this.empty();
    this.feedsService.setOffset(0);
    return this.setLoading(false);
  }

  /** Also forgets what the server has sent. */
  reset(): void {
    this.clear();
    this.feedsService.clear();
  }

  addEntities(models: readonly BaseModel[], replace = false): void {
    models.forEach((model) => (model._list = this));
    if (models.length === 0 && this.entities.length === 0) {
      this.entities = this.injectItems?.filter(({ indexes }) => indexes === 0).slice(0, 1) ?? [];
      this.isEmpty = true;
    } else if (replace) {
      this.entities = numberRows([...models]);
      this.isEmpty = models.length === 0;
    } else if (models.length > 0) {
      this.entities = appendRows(this.entities, models, this.injectItems);
      this.isEmpty = false;
      prefetchThumbnails(models);
    }
    this.loaded = true;
  }

  /** Shows a new post at the top. */
  prepend(model: BaseModel): void {
    model._list = this;
    this.entities = prependRow(this.entities, model);
    this.newPosts += 1;
    if (this.isTopInView()) this.generation += 1;
    this.isEmpty = false;
    this.feedsService.prepend(model);
    if (model.isScheduled()) this.scheduledCount += 1;
  }

  remove(model: BaseModel): void {
    this.currentLoad?.removed.add(model.guid);
    // A refresh may have put another model of the same entity in its place.
    const index = [this.getIndex(model), this.findIndex(model.guid)].find((place) => place >= 0);
    if (index === undefined) return;
    this.removeIndex(index);
    if (model.isScheduled()) this.scheduledCount -= 1;
  }

  removeIndex(index: number): void {
    this.entities = removeRow(this.entities, index);
  }

  getIndex(model: BaseModel): number {
    return this.entities.indexOf(model);
  }

  updateEntity(guid: string, model: BaseModel): this {
    this.entities = this.entities.map((row, index) => {
      if (row instanceof InjectItem || row.guid !== guid) return row;
      model._list = this;
      model.position = index + 1;
      return model;
    });
    return this;
  }

  async trackView(model: BaseModel, medium?: string, position?: number): Promise<void> {
    if (this.metadataService) {
      await this.viewStore.view(model, this.metadataService, medium, position);
    }
  }

  /** Never fails: `errorLoading` tells. */
  private async load(work: (isWanted: () => boolean) => Promise<void>): Promise<void> {
    this.cancelLoad();
    const load: Load = { undo: this.feedsService.bookmark(), removed: new Set() };
    const { endpoint, params } = this.feedsService;
    const { guid } = serviceLocator.session;
    const isWanted = () =>
      this.currentLoad === load &&
      this.feedsService.endpoint === endpoint &&
      this.feedsService.params === params &&
      serviceLocator.session.guid === guid;

    this.currentLoad = load;
    runInAction(() => this.setLoading(true).setErrorLoading(false));
    let hasFailed = false;
    try {
      await work(isWanted);
    } catch (failure) {
      hasFailed = isWanted() && !isAbort(failure);
      if (hasFailed) serviceLocator.log.exception('[FeedStore]', failure);
    }
    if (this.currentLoad !== load) return;
    this.cancelLoad();
    runInAction(() => this.setLoading(false).setErrorLoading(hasFailed));
  }

  private cancelLoad(): void {
    this.currentLoad?.undo();
    this.currentLoad = undefined;
  }

  /** The page that takes the place of what is shown, and so has to hold what is posted meanwhile. */
  private async getNewestPage(isWanted: () => boolean): Promise<BaseModel[]> {
    const { newPosts } = this;
    this.feedsService.setOffset(0);
    const page = await this.getPage(isWanted);
    const isOutdated = isWanted() && newPosts !== this.newPosts;
    return isOutdated ? this.getNewestPage(isWanted) : page;
  }

  /** The present page, or the first one behind it of which anything is left. */
  private async getPage(isWanted: () => boolean): Promise<BaseModel[]> {
    const { feedsService } = this;
    let page = await feedsService.getEntities();
    while (page.length === 0 && feedsService.hasMore && isWanted()) {
      page = await feedsService.next().getEntities();
    }
    const entities = serviceLocator.resolve('entities');
    return page.map((entity) =>
      entity instanceof BaseModel ? entity : entities.mapToModel(entity),
    );
  }

  /** Ends a load with its page. */
  private place(models: readonly BaseModel[], replace = false): void {
    const page = models.filter(({ guid }) => !this.currentLoad?.removed.has(guid));
    this.currentLoad = undefined;
    this.setLoading(false);
    if (replace) this.owners.clear();
    shareOwners(page, this.owners);
    this.addEntities(page, replace);
  }

  private empty(): void {
    this.entities = [];
    this.owners.clear();
    this.generation += 1;
    this.loaded = false;
    this.isEmpty = false;
    this.errorLoading = false;
    this.viewStore.clearViewed();
    // There is nothing shown any more that the feed could go back to.
    if (this.currentLoad) this.currentLoad.undo = () => this.feedsService.setOffset(0);
  }

  private findIndex(guid: string): number {
    return this.entities.findIndex((row) => !(row instanceof InjectItem) && row.guid === guid);
  }
}

function prefetchThumbnails(models: readonly BaseModel[]): void {
  if (serviceLocator.resolve('settings').dataSaverEnabled) return;
  const posts = models.filter((model) => model instanceof ActivityModel);
  prefetchImages(
    posts
      .filter((post) => post.hasMedia())
      // The card of a link loads the picture from where the page has it.
      .map((post) =>
        post.perma_url
          ? post.withCacheKey({ uri: post.thumbnail_src ?? '' })
          : post.getThumbSource('xlarge'),
      ),
  );
}
