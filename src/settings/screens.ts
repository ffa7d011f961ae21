/*
 * Makes the settings screens known to navigation, once for the type checker and once at run time.
 * The module declaration adds their names and parameters to the shared Screens interface, from
 * which RouteScreenProps types a screen's route. The map below pairs the same names with functions
 * that import the screen's module when they are called. A new screen therefore needs an entry in
 * both places, under the same name.
 */
import type { Navigator } from '@/frame/navigation/routes';
import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { ReportReason } from '@/network/config/NetworkConfig';
import type { OptionListBuilder } from './menus/optionLists';
import type { ReportedEntity } from './report/submit';
import type { TwoFactorStore } from './twoFactor/createTwoFactorStore';

/**
 * Merges into the interface that the routes module declares and does not replace it. This works
 * because the imports above make this file a module; without any import or export it would declare
 * a new module instead.
 */
declare module '@/frame/navigation/routes' {
  interface Screens {
    /**
     * Holds screens of its own, so a path can lead through it, as ['More', 'RecoveryCodesScreen']
     * does when the recovery code is opened from elsewhere.
     */
    More: Navigator;
    Drawer: undefined;
    Settings: undefined;
    Account: OptionsParams;
    Security: OptionsParams;
    Billing: OptionsParams;
    SettingsNotifications: OptionsParams;
    Other: OptionsParams;
    ChooseBrowser: undefined;
    /**
     * May be opened with no parameters at all, so a reader of onSelected has to allow for both
     * being absent.
     */
    ChooseBrowserModal: { onSelected?: () => void } | undefined;
    Resources: undefined;
    SettingsEmail: undefined;
    SettingsPassword: undefined;
    TwoFactorAuthSettingsScreen: undefined;
    /**
     * The two-factor screens are handed the living store that TwoFactorAuthSettingsScreen made,
     * not a copy of its values. What one of them changes is seen by the others, and none of them
     * can be opened by name alone.
     */
    RecoveryCodesScreen: { store: TwoFactorStore };
    VerifyAuthAppScreen: { store: TwoFactorStore };
    DisableTFA: { store: TwoFactorStore };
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
    Pro: undefined;
    AppInfo: undefined;
    ReportedContent: undefined;
    UpgradeOptionsScreen: undefined;
    /**
     * What is reported must be given; the title, the reason and the demand for a note may be left
     * out.
     */
    Report: {
      entity: ReportedEntity;
      title?: string;
      /** The one whose own reasons, or whose note, are asked for. */
      reason?: ReportReason;
      requireNote?: boolean;
    };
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
  }
}

/**
 * Shared by the menus that OptionsListScreen draws. The undefined lets them be opened by name
 * without a list builder.
 */
type OptionsParams = { options: OptionListBuilder } | undefined;

/**
 * One loader for five names: the screen behind them is the same, and the route's name and options
 * are what set them apart.
 */
const optionsList = () => import('./menus/OptionsListScreen');

/**
 * Here satisfies checks the map against ScreenLoaders and yet keeps its own exact type, so the
 * names remain known one by one. An annotation with that type would widen them to whatever it
 * declares.
 */
export const settingsScreens = {
  More: () => import('./MoreStack'),
  Drawer: () => import('./menus/Drawer'),
  Settings: () => import('./menus/SettingsScreen'),
  Account: optionsList,
  Security: optionsList,
  Billing: optionsList,
  SettingsNotifications: optionsList,
  Other: optionsList,
  Resources: () => import('./menus/ResourcesScreen'),
  SettingsEmail: () => import('./account/SettingsEmailScreen'),
  SettingsPassword: () => import('./account/SettingsPasswordScreen'),
  DeactivateChannel: () => import('./account/DeactivateChannelScreen'),
  DeleteChannel: () => import('./account/DeleteChannelScreen'),
  DevicesScreen: () => import('./account/DeviceScreen'),
  LanguageScreen: () => import('./preferences/LanguageScreen'),
  NSFWScreen: () => import('./preferences/NSFWScreen'),
  AutoplaySettingsScreen: () => import('./preferences/AutoplaySettingsScreen'),
  VideoSoundSettingsScreen: () => import('./preferences/VideoSoundSettingsScreen'),
  DataSaverScreen: () => import('./preferences/DataSaverScreen'),
  PushNotificationsSettings: () => import('./preferences/PushNotificationsSettings'),
  EmailNotificationsSettings: () => import('./preferences/EmailNotificationsSettings'),
  BlockedChannels: () => import('./preferences/BlockedChannelsScreen'),
  RssScreen: () => import('./rss/RssScreen'),
  UserDataScreen: () => import('./account/UserDataScreen'),
  // Navigation goes by the key, and the module may be called otherwise: this one loads
  // BillingScreen, and Pro loads CancelProScreen. Renaming a file changes the import alone, while
  // renaming a key changes the callers too.
  PaymentMethods: () => import('./billing/BillingScreen'),
  RecurringPayments: () => import('./billing/RecurringPayments'),
  Pro: () => import('./billing/CancelProScreen'),
  TwoFactorAuthSettingsScreen: () => import('./twoFactor/TwoFactorAuthSettingsScreen'),
  VerifyAuthAppScreen: () => import('./twoFactor/VerifyAuthAppScreen'),
  RecoveryCodesScreen: () => import('./twoFactor/RecoveryCodesScreen'),
  DisableTFA: () => import('./twoFactor/DisableTFA'),
  ChooseBrowser: () => import('./browser/ChooseBrowserScreen'),
  ChooseBrowserModal: () => import('./browser/ChooseBrowserModalScreen'),
  AppInfo: () => import('./AppInfoScreen'),
  WebView: () => import('./WebViewScreen'),
  WebContent: () => import('./pages/WebContentScreen'),
  CustomPages: () => import('./pages/CustomPageScreen'),
  Report: () => import('./report/ReportScreen'),
  ReportedContent: () => import('./appeals/ReportedContentScreen'),
  UpgradeOptionsScreen: () => import('./upgrades/UpgradeOptionsScreen'),
  DevTools: () => import('./developer/DevToolsScreen'),
} satisfies ScreenLoaders;
