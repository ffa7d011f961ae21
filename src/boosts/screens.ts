import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import type { SupervelmRequestModel } from './supervelm/SupervelmRequestModel';

declare module '@/frame/navigation/routes' {
  interface Screens {
    BoostScreenV2: { entity?: object; boostType?: string; safe?: boolean; backIcon?: string };
    BoostConsole: { location?: string; filter?: string } | undefined;
    SingleBoostConsole: { guid: string };
    BoostSettingsScreen: undefined;
    BoostUpgrade: undefined;
    WireFab: { owner: UserModel; onComplete?: (reply: object) => void };
    UpgradeScreen:
      | {
          pro?: boolean;
          onComplete?: (reply: unknown) => void;
          support_tier?: object;
          entity?: ActivityModel;
        }
      | undefined;
    JoinMembershipScreen: {
      entity?: ActivityModel;
      user?: UserModel;
      tiers?: object[];
      onComplete?: () => void;
    };
    TenantMemberships: undefined;
    Supervelm: { guid?: string; supervelmRequest?: SupervelmRequestModel | EntityRecord };
    SupervelmConsole: { tab?: string } | undefined;
    SupervelmSettingsScreen: undefined;
    SupervelmTwitterConnect: { onConnect?: (isConnected: boolean) => void } | undefined;
  }
}

export const boostsScreens: ScreenLoaders = {
  Supervelm: () => import('./supervelm/SupervelmScreen'),
  WireFab: () => import('./tips/FabScreen'),
};
