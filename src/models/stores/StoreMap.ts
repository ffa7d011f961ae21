import type { PortraitStore } from '@/feeds/portrait/createPortraitStore';

import type { UserModel } from '../entities/UserModel';
import type { DismissalStore } from './DismissalStore';
import type { HashtagStore } from './HashtagStore';
import type { NewsfeedStore } from './NewsfeedStore';
import type { RecentSubscriptionsStore } from './RecentSubscriptionsStore';
import type { UserStore } from './UserStore';

/** The stores that `getStores` and `useLegacyStores` give: instances of classes. */
export interface LegacyStores {
  newsfeed: NewsfeedStore;
  user: UserStore;
  hashtag: HashtagStore;
  recentSubscriptions: RecentSubscriptionsStore;
  dismissal: DismissalStore;
}

/**
 * The stores that `useStores` gives, each made observable from what its factory returns. One that is
 * still to be built is missing, and stands here as the least that others need of it.
 */
export interface AppStores {
  /** The moments of the channels that the member follows. */
  portrait: PortraitStore;
  searchBar?: {
    /** Nothing until the search was opened. */
    user: unknown;
    searchBarItemTap(item: string | UserModel): void;
  };
  wallet?: { loadPrices(): unknown; getTokenAccounts(): Promise<unknown> };
}
