/*
 * Declares the parameters that the routes of this area take, and maps route names to the modules
 * that draw them. The declaration is merged into the `Screens` interface of the routes module and
 * exists for the type checker alone, while the map is what runs. A loader imports its module when
 * it is called, not when this map is read.
 */
import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord, SupportTier } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import type { FirstStepParams } from './composer/BoostStep';
import type { BoostType } from './composer/createBoostStore';
import type { SupervelmRequestModel } from './supervelm/SupervelmRequestModel';

/**
 * Because this file has imports of its own, the block extends the existing module instead of
 * declaring a new one.
 */
declare module '@/frame/navigation/routes' {
  interface Screens {
    BoostScreenV2: FirstStepParams & {
      /** A post unless `boostType` says otherwise. */
      entity: ActivityModel | UserModel | GroupModel;
      boostType?: BoostType;
    };
    /**
     * A union with `undefined` lets the caller leave the parameters out, so the screen has to cope
     * with none. Plain `undefined` means that the route takes no parameters.
     */
    BoostGoal: FirstStepParams | undefined;
    BoostButton: undefined;
    BoostLink: undefined;
    BoostAudienceSelector: FirstStepParams | undefined;
    BoostComposer: undefined;
    BoostReview: undefined;
    BoostConsole: { location?: string; filter?: string; boostGuid?: string } | undefined;
    SingleBoostConsole: { guid?: string } | undefined;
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
    /**
     * Each field is optional but the object is not: a caller with nothing to say still passes
     * `{}`.
     */
    JoinMembershipScreen: {
      entity?: ActivityModel;
      user?: UserModel;
      tiers?: SupportTier[];
      onComplete?: () => void;
    };
    TenantMemberships: undefined;
    /**
     * The offer may come as a model or as a plain record, so it has to be told apart before model
     * methods are called on it.
     */
    Supervelm: { guid?: string; supervelmRequest?: SupervelmRequestModel | EntityRecord };
    SupervelmConsole: { tab?: string } | undefined;
    SupervelmSettingsScreen: undefined;
    SupervelmTwitterConnect: { onConnect?: (isConnected: boolean) => void } | undefined;
  }
}

/**
 * The keys are the route names. The import paths have to stay literal strings, because the bundler
 * finds the modules by reading them. `satisfies` checks the map and still keeps its exact keys in
 * the type.
 */
export const boostsScreens = {
  BoostAudienceSelector: () => import('./composer/AudienceSelectorScreen'),
  BoostButton: () => import('./composer/BoostButtonScreen'),
  BoostComposer: () => import('./composer/BoostComposerScreen'),
  BoostConsole: () => import('./console/BoostConsoleScreen'),
  BoostGoal: () => import('./composer/BoostGoalScreen'),
  BoostLink: () => import('./composer/BoostLinkScreen'),
  BoostReview: () => import('./composer/BoostReviewScreen'),
  BoostScreenV2: () => import('./composer/BoostComposerStack'),
  BoostSettingsScreen: () => import('./console/BoostSettingsScreen'),
  BoostUpgrade: () => import('./plans/BoostUpgrade'),
  JoinMembership: () => import('./memberships/JoinMembership'),
  JoinMembershipScreen: () => import('./memberships/JoinMembershipScreen'),
  SingleBoostConsole: () => import('./console/SingleBoostConsoleScreen'),
  Supervelm: () => import('./supervelm/SupervelmScreen'),
  SupervelmConsole: () => import('./supervelm/SupervelmConsoleScreen'),
  SupervelmSettingsScreen: () => import('./supervelm/SupervelmSettingsScreen'),
  SupervelmTwitterConnect: () => import('./supervelm/SupervelmTwitterConnectScreen'),
  TenantMemberships: () => import('./memberships/TenantMembershipsScreen'),
  UpgradeScreen: () => import('./plans/UpgradeScreen'),
  WireFab: () => import('./tips/FabScreen'),
} satisfies ScreenLoaders;
