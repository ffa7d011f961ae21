import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { SettingsService } from '@/foundation/settings/SettingsService';
import type { Storages } from '@/foundation/storages/Storages';
import type { ThemedStyles } from '@/foundation/styles/ThemedStyles';
import type { ConnectivityService } from '@/network/connectivity/ConnectivityService';
import type { DevModeService } from '@/network/connectivity/DevModeService';
import type { ApiService } from '@/network/rest/ApiService';
import type { AuthService } from '@/network/sessions/AuthService';
import type { SessionService } from '@/network/sessions/SessionService';
import type { SessionStorageService } from '@/network/sessions/SessionStorageService';
import type { SettingsApiService } from '@/network/settings/SettingsApiService';
import type { TwoFactorAuthenticationService } from '@/network/settings/TwoFactorAuthenticationService';

/**
 * Every service of the app, by the key it is resolved with, in the order of registration.
 * `unknown` marks a service that is still to be built: its class takes that place.
 */
export interface ServiceMap {
  navigation: NavigationService;
  storages: Storages;
  styles: ThemedStyles;
  i18n: I18nService;
  log: LogService;
  settings: SettingsService;
  sessionStorage: SessionStorageService;
  settingsApi: SettingsApiService;
  session: SessionService;
  connectivity: ConnectivityService;
  devMode: DevModeService;
  socket: unknown;
  api: ApiService;
  apiNoActiveSession: ApiService;
  config: { update(): Promise<unknown> };
  permissions: unknown;
  translation: unknown;
  auth: AuthService;
  download: unknown;
  update: unknown;
  wire: unknown;
  attachment: unknown;
  storeRating: unknown;
  blockList: unknown;
  channels: unknown;
  analytics: {
    onNavigatorStateChange(name?: string, params?: object): void;
    setUserId(id: string): void;
  };
  searchBar: unknown;
  commentsStorage: unknown;
  inFeedNotices: unknown;
  push: { registerToken(): void };
  videoPlayer: unknown;
  openURL: unknown;
  referrer: { get(): string | undefined };
  deepLinks: unknown;
  newsfeed: unknown;
  blogs: unknown;
  entities: unknown;
  wallet: unknown;
  entitiesStorage: unknown;
  feed: unknown;
  metadata: unknown;
  payment: unknown;
  richEmbed: unknown;
  hashtag: unknown;
  supportTiers: unknown;
  subscriptionPro: unknown;
  twoFactorAuth: TwoFactorAuthenticationService;
  boostedContent: unknown;
  portraitBoostedContent: unknown;
  channelBoostedContent: unknown;
  share: unknown;
  portraitContent: unknown;
  report: unknown;
  channel: unknown;
  groups: unknown;
  imagePicker: unknown;
  previewUpdate: unknown;
  chatImageUpload: unknown;
  audioPlayer: unknown;
}

/** What `resolve` takes after the key, for the services that need it. */
export interface ServiceArguments {
  /** The position of a stored session, 0 for the first. */
  apiNoActiveSession: number;
  channelBoostedContent: { guid: string; source: string };
}
