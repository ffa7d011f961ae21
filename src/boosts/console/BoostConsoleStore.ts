import { action, makeObservable, observable, runInAction } from 'mobx';
import { createContext, use } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { EntityRecord } from '@/models/entities/records';
import { OffsetListStore } from '@/models/feeds/OffsetListStore';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { type BoostStatus, BoostTargetLocation } from '../boostEnums';
import { BoostModel } from './BoostModel';
import { getBoostsV3 } from './boostsApi';

/** Posts, or channels and groups; what others boost stands in a feed of its own. */
export type BoostFilter = 'feed' | 'sidebar' | 'explore';

/** The boosts of the member, by where they run and how they stand. */
export class BoostConsoleStore {
  filter: BoostFilter = 'feed';
  feedFilter: 'all' | BoostStatus = 'all';
  loading = false;
  readonly list = new OffsetListStore<BoostModel>('shallow');
  private readonly loads = new LoadGuard();

  constructor() {
    makeObservable(this, {
      filter: observable,
      feedFilter: observable,
      loading: observable,
      setFilter: action,
      setFeedFilter: action,
    });
  }

  /** Links may hold anything: what is unknown counts as the posts, which some call "newsfeed". */
  setFilter(filter: string): void {
    this.filter = filter === 'sidebar' || filter === 'explore' ? filter : 'feed';
    void this.list.clearList();
    void this.loadAnew();
  }

  setFeedFilter(status: 'all' | BoostStatus): void {
    this.feedFilter = status;
    void this.list.clearList();
    void this.loadAnew();
  }

  /** Loads the next page. Never fails: `list.errorLoading` tells. */
  async loadList(): Promise<void> {
    const { list, filter, feedFilter } = this;
    if (this.loading || list.cantLoadMore()) return;
    const isWanted = this.loads.start();
    runInAction(() => {
      this.loading = true;
      list.errorLoading = false;
    });
    try {
      const { entities, offset } = await getBoostsV3(
        list.offset,
        filter === 'feed' ? BoostTargetLocation.newsfeed : BoostTargetLocation.sidebar,
        feedFilter === 'all' ? undefined : feedFilter,
      );
      if (!isWanted()) return;
      this.assignRowKeys(entities);
      list.setList({ entities: BoostModel.createMany(entities), offset });
    } catch (failure) {
      if (!isWanted()) return;
      serviceLocator.log.exception('[BoostStore]', failure);
      runInAction(() => (list.errorLoading = true));
    } finally {
      if (isWanted()) runInAction(() => (this.loading = false));
    }
  }

  async refresh(): Promise<void> {
    this.list.refresh();
    await this.loadAnew();
    this.list.refreshDone();
  }

  /** The same boost comes twice when others move it to the next page. */
  assignRowKeys(records: EntityRecord[]): void {
    const { length } = this.list.entities;
    records.forEach((record, index) => {
      record.rowKey = `${record.guid}:${index}:${length}`;
    });
  }

  /** What is still on its way belongs to what was shown before. */
  private loadAnew(): Promise<void> {
    this.loads.cancel();
    runInAction(() => (this.loading = false));
    return this.loadList();
  }
}

export const BoostConsoleStoreContext = createContext<BoostConsoleStore | null>(null);

export function useBoostConsoleStore(): BoostConsoleStore {
  const store = use(BoostConsoleStoreContext);
  if (!store) throw new Error('useBoostConsoleStore must be used within the boost console');
  return store;
}
