/*
 * Keeps two feeds of one group that begin at the same endpoint and differ in their algorithm. A
 * filter changes the endpoint of the latest feed and a search its parameters, which is why each
 * outlasts a change of the other. Both changes clear that feed and fetch it anew, and neither
 * touches the best posts. The hook makes the store and starts both feeds in an effect.
 */
import { action, makeObservable, observable } from 'mobx';
import { useEffect } from 'react';

import { useRemade } from '@/kit/layout/useRemade';
import type { GroupModel } from '@/models/entities/GroupModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { path } from '@/network/rest/path';

export type GroupFeedType = 'all' | 'images' | 'videos' | 'audio';

const PAGE_SIZE = 12;

/** The posts of a group: the latest, which can be filtered and searched, and the best. */
export class GroupFeedStore {
  filter: GroupFeedType = 'all';
  search = '';
  showSearch = false;
  readonly feed = new FeedStore(true);
  readonly feedTop = new FeedStore(true);

  constructor(private readonly group: GroupModel) {
    this.feed.getMetadataService()?.setSource('feed/groups').setMedium('feed');
    this.feedTop.getMetadataService()?.setSource('top-feed/groups').setMedium('feed');
    makeObservable(this, {
      filter: observable,
      search: observable,
      showSearch: observable,
      setFilter: action,
      setSearch: action,
      toggleSearch: action,
    });
  }

  load(): void {
    for (const [feed, algorithm] of [
      [this.feed, 'latest'],
      [this.feedTop, 'top'],
    ] as const) {
      feed
        .setEndpoint(this.getEndpoint('all'))
        .setInjectBoost(Boolean(this.group.show_boosts))
        .setParams({ algorithm })
        .setLimit(PAGE_SIZE);
      void feed.fetchRemoteOrLocal();
    }
  }

  /** Keeps the search. */
  setFilter(filter: GroupFeedType): void {
    this.filter = filter;
    // The parameters are left alone: with a search for 'sky', the filter 'images' asks the images
    // endpoint for 'sky'.
    this.feed.clear().setEndpoint(this.getEndpoint(filter));
    void this.feed.fetchRemoteOrLocal();
  }

  /** Keeps the filter. */
  setSearch(text: string): void {
    this.search = text;
    // A text takes the place of the algorithm, and an empty one brings 'latest' back. The
    // endpoint, and so the filter, stays.
    this.feed
      .clear()
      .setParams(text ? { period: 'all', all: 1, query: text, sync: 1 } : { algorithm: 'latest' });
    void this.feed.fetchRemoteOrLocal();
  }

  toggleSearch(): void {
    this.showSearch = !this.showSearch;
    // Closing fetches the feed again even if nothing was typed; opening fetches nothing.
    if (!this.showSearch) this.setSearch('');
  }

  private getEndpoint(filter: GroupFeedType): string {
    // Only 'all' has another name in the path; the other filters are path segments as they stand.
    return path`api/v2/feeds/container/${this.group.guid}/${filter === 'all' ? 'activities' : filter}`;
  }
}

/** Another group has another store. */
export function useGroupFeedStore(group: GroupModel): GroupFeedStore {
  // Depends on the guid and not on the model, so another object for the same group is no reason
  // for a new store.
  const store = useRemade(() => new GroupFeedStore(group), [group.guid]);
  useEffect(() => store.load(), [store]);
  return store;
}
