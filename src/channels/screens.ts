import type { Navigator } from '@/frame/navigation/routes';
import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { BlogModel } from '@/models/entities/BlogModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import type { InteractionsParams } from '@/posts/single/pushInteractionsScreen';

import type { ChannelStore } from './profile/createChannelStore';

declare module '@/frame/navigation/routes' {
  interface Screens {
    Channel: {
      entity?: UserModel | EntityRecord;
      guid?: string;
      username?: string;
      hideBack?: boolean;
    };
    ChannelEdit: { store: ChannelStore };
    Interactions: InteractionsParams;
    Groups: Navigator;
    GroupView: {
      guid?: string;
      group?: GroupModel;
      scrollToBottom?: boolean;
      hideBack?: boolean;
    };
    GroupsList: { showTopBar?: boolean } | undefined;
    GroupsManage: undefined;
    GroupsDiscovery: undefined;
    BlogView: { blog?: BlogModel | EntityRecord; slug?: string; guid?: string; unlock?: boolean };
    TierManagementScreen: { useForSelection?: boolean } | undefined;
    TierScreen: { tier: object | boolean; tierManagementStore: object };
  }
}

export const channelsScreens: ScreenLoaders = {
  Channel: () => import('./profile/ChannelScreen'),
  Interactions: () => import('./interactions/InteractionsScreen'),
  TierManagementScreen: () => import('./tiers/TierManagementScreen'),
};
