/*
 * Declares the channel, group, blog and membership screens twice over: as types, for the
 * parameters each accepts, and as loaders, for the module behind each name. The two are joined by
 * the screen name alone, so a new screen needs an entry in both. The models and stores are
 * imported as types only and vanish at run time, so loading this list does not load them.
 */
import type { Navigator } from '@/frame/navigation/routes';
import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { BlogModel } from '@/models/entities/BlogModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord, SupportTier } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import type { InteractionsParams } from '@/posts/single/pushInteractionsScreen';

import type { ChannelStore } from './profile/createChannelStore';
import type { TierManagementStore } from './tiers/createTierManagementStore';

/**
 * Merges these entries into the `Screens` interface of the routes module, which lets each area of
 * the app declare its own screens.
 */
declare module '@/frame/navigation/routes' {
  interface Screens {
    Channel: {
      entity?: UserModel | EntityRecord;
      guid?: string;
      username?: string;
      hideBack?: boolean;
    };
    /**
     * Takes the live store and not a guid, so whoever opens the editor must already hold one.
     */
    ChannelEdit: { store: ChannelStore };
    Interactions: InteractionsParams;
    Groups: Navigator;
    GroupView: {
      guid?: string;
      group?: GroupModel;
      scrollToBottom?: boolean;
      hideBack?: boolean;
    };
    /**
     * Here the parameters may be left out altogether, while a plain `undefined` below means that
     * the screen takes none.
     */
    GroupsList: { showTopBar?: boolean } | undefined;
    GroupsManage: undefined;
    GroupsDiscovery: undefined;
    BlogView: {
      blog?: BlogModel | EntityRecord;
      slug?: string;
      guid?: string;
      unlock?: boolean;
      /** The one that its comments open at. */
      focusedCommentUrn?: string;
    };
    TierManagementScreen: undefined;
    TierScreen: {
      /** Without one it is a new membership. */
      tier?: SupportTier | boolean;
      /** Of the list that shows it. */
      tierManagementStore?: TierManagementStore;
    };
  }
}

/**
 * Each `import()` sits inside a function, so a screen's module is loaded when its loader is called
 * and not at startup. `satisfies` checks the loaders against the type but keeps the exact keys.
 */
export const channelsScreens = {
  BlogView: () => import('./blogs/BlogsViewScreen'),
  Channel: () => import('./profile/ChannelScreen'),
  ChannelEdit: () => import('./edit/ChannelEditScreen'),
  Groups: () => import('./groups/GroupsStack'),
  GroupView: () => import('./groups/GroupScreen'),
  GroupsDiscovery: () => import('./groups/lists/GroupsDiscoveryScreen'),
  GroupsList: () => import('./groups/lists/GroupsListScreen'),
  GroupsManage: () => import('./groups/lists/GroupsManageScreen'),
  Interactions: () => import('./interactions/InteractionsScreen'),
  TierManagementScreen: () => import('./tiers/TierManagementScreen'),
  TierScreen: () => import('./tiers/TierScreen'),
} satisfies ScreenLoaders;
