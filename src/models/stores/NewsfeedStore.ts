import { observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { perAccount } from '@/network/sessions/accountBoundary';

export type FeedType = 'latest' | 'top' | 'for-you' | 'groups';

const STORAGE_KEY = 'newsfeed:feedType';

const SOURCES: Record<FeedType, string> = {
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
    const type = (user?.getString(STORAGE_KEY) ?? 'latest') as FeedType;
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
    chosen.store?.set(STORAGE_KEY, type);
  }

  private updateMetadata(type: FeedType): void {
    this.meta.setSource(SOURCES[type]).setMedium('feed');
  }
}
