import type { ChatStore } from '@/chat/legacy/createChatStore';
import type { NotificationsStore } from '@/chat/notifications/createNotificationsStore';
import type { DiscoveryV2Store } from '@/feeds/discovery/DiscoveryV2Store';
import type { PortraitStore } from '@/feeds/portrait/createPortraitStore';
import type { SearchResultStore } from '@/feeds/search/createSearchResultStore';
import type { ReportStore } from '@/settings/appeals/ReportStore';
import type { WalletStore } from '@/wallet/createWalletStore';

import type { DismissalStore } from './DismissalStore';
import type { HashtagStore } from './HashtagStore';
import type { NewsfeedStore } from './NewsfeedStore';
import type { RecentSubscriptionsStore } from './RecentSubscriptionsStore';
import type { UserStore } from './UserStore';

/**
 * The stores that `getStores` and `useLegacyStores` give: instances of classes, which models and services
 * may read as well. What only components share belongs into `AppStores`.
 */
export interface LegacyStores {
  newsfeed: NewsfeedStore;
  user: UserStore;
  hashtag: HashtagStore;
  recentSubscriptions: RecentSubscriptionsStore;
  dismissal: DismissalStore;
  discoveryV2Store: DiscoveryV2Store;
  /** The same for what only members with the plan see. */
  velmsZuroV2Store: DiscoveryV2Store;
  /** What the moderators have decided about the member's own content. */
  reportstore: ReportStore;
}

/** The stores that `useStores` gives, each made observable from what its factory returns. */
export interface AppStores {
  /** The moments of the channels that the member follows. */
  portrait: PortraitStore;
  /** What the member types into the search bar. */
  searchBar: SearchResultStore;
  /** What the member has not seen yet, and wants to be told. */
  notifications: NotificationsStore;
  /** The network's separate chat app. */
  chat: ChatStore;
  /** The member's money. */
  wallet: WalletStore;
}
