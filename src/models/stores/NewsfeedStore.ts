import { observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { perAccount } from '@/network/sessions/accountBoundary';

export type FeedType = 'latest' | 'top' | 'for-you' | 'groups';

const STORAGE_KEY = 'newsfeed:feedType';

/** Another version of the app may have stored a type that is not among them. */
const SOURCES: Partial<Record<FeedType, string>> = {
  latest: 'feed/subscribed',
  top: 'top-feed',
  'for-you': 'feed/highlights',
  groups: 'feed/subscribed',
};

/** Which newsfeed the member reads, also after the next start. */
export class NewsfeedStore {
  /** Names the feed in what is reported from it. */
  readonly meta = serviceLocator.resolve('metadata');

  private readonly chosen = perAccount(({ user }) => {
    const stored = tryStorage(STORAGE_KEY, () => user?.getString(STORAGE_KEY));
    const type = (stored ?? 'latest') as FeedType;
    this.updateMetadata(type);
    return { type: observable.box(type), store: user };
  });

  get feedType(): FeedType {
    return this.chosen().type.get();
  }

  changeFeedType(type: FeedType): void {
    const chosen = this.chosen();
    runInAction(() => chosen.type.set(type));
    this.updateMetadata(type);
    tryStorage(STORAGE_KEY, () => chosen.store?.set(STORAGE_KEY, type));
  }

  private updateMetadata(type: FeedType): void {
    const source = SOURCES[type];
    if (source) this.meta.setSource(source).setMedium('feed');
  }
}
