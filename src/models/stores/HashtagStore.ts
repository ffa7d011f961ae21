import { makeAutoObservable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { RemoteValue } from '@/network/changes/RemoteValue';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import type { Hashtag } from '../services/HashtagService';

/** So many tags are enough to find posts that the member likes. */
const ENOUGH_TAGS = 3;

/** The tags that the network offers the member to follow. */
export class HashtagStore {
  suggested: Hashtag[] = [];
  loading = false;
  errorLoading = false;
  /** The tag that is being looked at. */
  hashtag = '';
  /** Whether suggestions are made without regard to the tags that the member follows. */
  all = false;

  private readonly loads = new LoadGuard();
  /** Tags of which the server has yet to hear, by value. */
  private readonly underWay = new Map<string, RemoteValue<boolean>>();

  constructor() {
    makeAutoObservable<this, 'loads' | 'underWay'>(this, { loads: false, underWay: false });
  }

  get selectedCount(): number {
    return this.suggested.filter(({ selected }) => selected).length;
  }

  /** Nobody can follow more tags than there are on offer. */
  get hasEnough(): boolean {
    return this.selectedCount >= Math.min(ENOUGH_TAGS, this.suggested.length);
  }

  /** Never fails: `errorLoading` tells. */
  async loadSuggested(): Promise<void> {
    const isWanted = this.loads.start();
    this.loading = true;
    this.errorLoading = false;
    let tags: Hashtag[] | undefined;
    try {
      tags = await serviceLocator.resolve('hashtag').getSuggested();
    } catch (failure) {
      if (isWanted()) serviceLocator.log.exception('[HashtagStore] suggested tags', failure);
    }
    if (!isWanted()) return;
    runInAction(() => {
      this.suggested = tags ?? this.suggested;
      this.errorLoading = !tags;
      this.loading = false;
    });
  }

  /** Follows a tag: on the screen at once. */
  select(tag: Hashtag): Promise<void> {
    return this.follow(tag, true);
  }

  deselect(tag: Hashtag): Promise<void> {
    return this.follow(tag, false);
  }

  setHashtag(value: string): void {
    this.hashtag = value;
    if (value && !this.suggested.some((tag) => tag.value === value)) {
      this.suggested.push({ value, selected: false });
    }
  }

  setAll(all: boolean): void {
    this.all = all;
  }

  toggleAll(): void {
    this.all = !this.all;
  }

  /** Another member has other tags. */
  reset(): void {
    this.loads.cancel();
    this.underWay.clear();
    this.suggested = [];
    this.loading = false;
    this.errorLoading = false;
  }

  private async follow(tag: Hashtag, isFollowed: boolean): Promise<void> {
    const hashtags = serviceLocator.resolve('hashtag');
    const { value, selected } = tag;
    const remote = this.underWay.get(value) ?? new RemoteValue(selected);
    this.underWay.set(value, remote);
    tag.selected = isFollowed;
    try {
      await remote.set(isFollowed, {
        send: (isWanted) => (isWanted ? hashtags.add(value) : hashtags.delete(value)),
        fetch: async () => {
          const now = (await hashtags.getSuggested()).find((each) => each.value === value);
          return Boolean(now?.selected);
        },
      });
    } catch (failure) {
      serviceLocator.log.exception('Error selecting tag', failure);
    }
    if (!remote.isSettled) return;
    this.underWay.delete(value);
    runInAction(() => {
      tag.selected = remote.value;
    });
  }
}
