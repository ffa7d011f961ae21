import type { NavigatorScreenParams, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { Audience } from '@/composer/store/Audience';
import type { SupervelmOffer, SupervelmRequest } from '@/composer/store/SupervelmOffer';
import type { BottomSheetParams } from '@/kit/sheets/pushBottomSheet';
import type { MediaObject } from '@/media/services/MediaObject';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { BlogModel } from '@/models/entities/BlogModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import type { ReportReason } from '@/network/config/NetworkConfig';
import type { ReportedEntity } from '@/settings/report/submit';
import type { TwoFactorStore } from '@/settings/twoFactor/createTwoFactorStore';

/**
 * What each screen takes. Links can reach many of them with texts only, so whatever is an object or a
 * function is optional there.
 */
type ScreenParams = {
  Welcome: undefined;

  // Signing in
  MultiUserLogin: undefined;
  MultiUserRegister: undefined;
  MultiUserScreen: undefined;
  OidcLogin: { loginUrl: string };
  ResetPassword: { username?: string; code?: string } | undefined;
  RelogScreen: { sessionIndex?: number; onLogin?: () => void; onCancel?: () => void } | undefined;
  TwoFactorConfirmation: {
    /** Answers the challenge; an empty code asks for a new one. */
    onConfirm: (code: string) => Promise<unknown>;
    onCancel: () => void;
    mfaType: 'sms' | 'email' | 'totp';
    /** The code that has just been refused. */
    oldCode?: string;
    /** The member's name where a recovery code will do too. */
    showRecovery?: string | false;
    title?: string;
  };
  PasswordConfirmation: { title?: string; onConfirm: (password: string) => void };
  RecoveryCodeUsedScreen: undefined;
  PhoneValidation: { onConfirm?: () => void; onCancel?: () => void; description?: string };
  ChangeEmail: { onSubmit?: () => void } | undefined;
  VerifyEmail: undefined;
  TosScreen: undefined;

  // First steps
  Onboarding: undefined;
  SelectHashtags: undefined;
  SetupChannel: undefined;
  VerifyUniqueness: undefined;
  SuggestedChannel: undefined;
  SuggestedGroups: undefined;

  // In the tablet's drawer
  Profile: { entity: UserModel };
  Boosts: undefined;
  VelmsZuro: undefined;

  // Reading
  MainFeed: undefined;
  TopNewsfeed: undefined;
  Activity: {
    entity?: ActivityModel | EntityRecord;
    guid?: string;
    focusedCommentUrn?: string;
    scrollToBottom?: boolean;
    noBottomInset?: boolean;
    group?: GroupModel;
    hydrate?: boolean;
  };
  BlogView: { blog?: BlogModel | EntityRecord; slug?: string; guid?: string; unlock?: boolean };
  DiscoverySearch:
    { q?: string; query?: string; f?: string; t?: string; zuro?: boolean | string } | undefined;
  SearchScreen: undefined;
  PortraitViewerScreen: { guid: string };
  ZuroDiscoveryScreen: { backEnable?: boolean } | undefined;
  YoutubePlayer: { videoId: string; title?: string };
  ImageGallery: { entity: ActivityModel; initialIndex?: number };
  DownloadedAudioScreen: undefined;

  // Writing
  Compose: ComposeParams | undefined;
  Capture:
    | {
        mode?: 'photo' | 'video';
        portrait?: boolean;

        onMediaConfirmed?: (media: MediaObject) => void;
      }
    | undefined;
  SupervelmCompose:
    | {
        data?: Partial<SupervelmOffer>;
        onSave?: (offer: SupervelmOffer) => void;
        onClear?: () => void;
        closeComposerOnClear?: boolean;
      }
    | undefined;
  SupervelmConfirmation: {
    requiresTwitter?: boolean;
    onConfirm: () => void;
    onDismiss?: () => void;
  };
  ChannelSelectScreen: { onSelect: (channel: UserModel) => void };

  // Channels and groups
  Channel: {
    entity?: UserModel | EntityRecord;
    guid?: string;
    username?: string;
    hideBack?: boolean;
  };
  ChannelEdit: { store: object };
  Interactions: { entity: object; interaction: string };
  GroupView: {
    guid?: string;
    group?: GroupModel;
    scrollToBottom?: boolean;
    hideBack?: boolean;
  };
  GroupsList: { showTopBar?: boolean } | undefined;
  GroupsManage: undefined;
  GroupsDiscovery: undefined;
  TierManagementScreen: { useForSelection?: boolean } | undefined;
  TierScreen: { tier: object | boolean; tierManagementStore: object };

  // Chat
  Chat: { roomGuid: string; members?: object[]; isRequest?: boolean; hideBack?: boolean };
  ChatsList: undefined;
  ChatNew: undefined;

  // Boosts and paid features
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
  Supervelm: { guid: string };
  SupervelmConsole: { tab?: string } | undefined;
  SupervelmSettingsScreen: undefined;
  SupervelmTwitterConnect: { onConnect?: (isConnected: boolean) => void } | undefined;

  // Wallet
  Wallet: { currency?: string; section?: string } | undefined;
  WalletWithdrawal: undefined;
  EarnModal: undefined;
  ReceiverAddressScreen: { walletStore: object };
  BtcAddressScreen: { walletStore: object };
  BankInfoScreen: { walletStore: object };
  GifCardClaim: { code: string };
  Analytics: { type?: string; subtype?: string } | undefined;
  AffiliateProgram: undefined;

  // The menu side of the app
  Drawer: undefined;
  Settings: undefined;
  Account: OptionsParams;
  Security: OptionsParams;
  Billing: OptionsParams;
  SettingsNotifications: OptionsParams;
  Other: undefined;
  ChooseBrowser: undefined;
  Resources: undefined;
  SettingsEmail: undefined;
  SettingsPassword: undefined;
  TwoFactorAuthSettingsScreen: undefined;
  RecoveryCodesScreen: { store: TwoFactorStore };
  VerifyAuthAppScreen: { store: TwoFactorStore; password: string };
  DisableTFA: { store: TwoFactorStore; password: string };
  DeactivateChannel: undefined;
  DeleteChannel: undefined;
  DevicesScreen: undefined;
  PushNotificationsSettings: undefined;
  EmailNotificationsSettings: undefined;
  DataSaverScreen: undefined;
  LanguageScreen: undefined;
  NSFWScreen: undefined;
  AutoplaySettingsScreen: undefined;
  VideoSoundSettingsScreen: undefined;
  BlockedChannels: undefined;
  RssScreen: undefined;
  UserDataScreen: undefined;
  PaymentMethods: undefined;
  RecurringPayments: undefined;
  AppInfo: undefined;

  // On top of everything
  BottomSheet: BottomSheetParams;
  Report: {
    entity: ReportedEntity;
    title?: string;
    /** The one whose own reasons, or whose note, are asked for. */
    reason?: ReportReason;
    requireNote?: boolean;
  };
  ChooseBrowserModal: { onSelected?: () => void } | undefined;
  WebView: {
    url: string;
    title?: string;
    headers?: Record<string, string>;
    /** The address whose beginning ends the visit. */
    redirectUrl?: string;
    onRedirect?: (event: { url: string }) => void;
  };
  WebContent: { path: string };
  CustomPages: { page: string };
  DevTools: undefined;
  Update: undefined;
};

/** A navigator opens on its first screen, or on the one that is asked for. */
type Opens<Screens extends object> = NavigatorScreenParams<Screens> | undefined;

type StackParams = Record<
  | 'Newsfeed'
  | 'Explore'
  | 'Discovery'
  | 'Groups'
  | 'ChatListStack'
  | 'ChatStack'
  | 'Notifications'
  | 'More',
  Opens<ScreenParams>
>;

type AppParams = ScreenParams & StackParams & { Tabs: Opens<ScreenParams & StackParams> };

/**
 * Every route of the app with its parameters. A name may stand in several navigators: the one nearest to
 * the screen that navigates opens it.
 */
export type RouteParams = AppParams & { Auth: Opens<ScreenParams>; App: Opens<AppParams> };

interface ComposeParams {
  mode?: string;
  createMode?: 'post' | 'monetizedPost' | 'boost' | 'supervelm';
  group?: GroupModel;
  audience?: Audience;
  entity?: ActivityModel;
  isRevelm?: boolean;
  isEdit?: boolean;
  supervelmObject?: SupervelmRequest;
  openSupervelmModal?: boolean;
  supervelmTargetChannel?: UserModel;
  allowedMode?: 'photo' | 'video' | null;
  media?: MediaObject;
  portrait?: boolean;
  text?: string;
  noText?: boolean;
  onSave?: (post: ActivityModel) => void;
}

/** A menu entry; one without an action is a subtitle. */
export interface MenuOption {
  title: string;
  onPress?: () => void;
}

type OptionsParams = { options: (navigation: AppNavigation) => (MenuOption | null)[] } | undefined;

export type RouteName = keyof RouteParams;

/** What follows the name of a route in `navigate` and `push`. */
export type RouteArguments<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** For `useNavigation<AppNavigation>()`. */
export type AppNavigation = NativeStackNavigationProp<RouteParams>;

/** For `useRoute<AppRoute<'Channel'>>()`. */
export type AppRoute<Name extends RouteName> = RouteProp<RouteParams, Name>;

/** What the screen of a route is given. */
export interface RouteScreenProps<Name extends RouteName> {
  navigation: AppNavigation;
  route: AppRoute<Name>;
}
