/*
 * Ties each service key to the type that `resolve` returns for it. The imports are types alone and
 * vanish at run time, so naming services from all these folders creates no import cycle there.
 * `serviceLocator` gives both interfaces to the container, which lets the compiler check keys,
 * factories and arguments. A key in `ServiceArguments` makes `resolve` demand a second argument
 * and shuts the key out of `useService`. The compiler does not check that a key is registered:
 * resolving one that is not throws at run time.
 */
import type { ChatImageUploadService } from '@/chat/conversation/ChatImageUploadService';
import type { InFeedNoticesService } from '@/feeds/notices/InFeedNoticesService';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { SettingsService } from '@/foundation/settings/SettingsService';
import type { Storages } from '@/foundation/storages/Storages';
import type { ThemedStyles } from '@/foundation/styles/ThemedStyles';
import type { DeepLinksRouterService } from '@/frame/links/DeepLinksRouterService';
import type { OpenURLService } from '@/frame/links/OpenURLService';
import type { PushService } from '@/frame/links/PushService';
import type { ReferrerService } from '@/frame/links/ReferrerService';
import type { StoreRatingService } from '@/frame/rating/StoreRatingService';
import type { AnalyticsService } from '@/frame/services/AnalyticsService';
import type { PreviewUpdateService } from '@/frame/updates/PreviewUpdateService';
import type { UpdateService } from '@/frame/updates/UpdateService';
import type { AudioPlayerDownloadService } from '@/media/audio/AudioPlayerDownloadService';
import type { AttachmentService } from '@/media/services/AttachmentService';
import type { DownloadService } from '@/media/services/DownloadService';
import type { ImagePickerService } from '@/media/services/ImagePickerService';
import type { VideoPlayerService } from '@/media/video/VideoPlayerService';
import type { BoostedContentService } from '@/models/feeds/BoostedContentService';
import type { FeedsService } from '@/models/feeds/FeedsService';
import type { MetadataService } from '@/models/feeds/MetadataService';
import type { BlockListService } from '@/models/services/BlockListService';
import type { BlogsService } from '@/models/services/BlogsService';
import type { ChannelService } from '@/models/services/ChannelService';
import type { ChannelsService } from '@/models/services/ChannelsService';
import type { CommentStorageService } from '@/models/services/CommentStorageService';
import type { EntitiesService } from '@/models/services/EntitiesService';
import type { EntitiesStorage } from '@/models/services/EntitiesStorage';
import type { GroupsService } from '@/models/services/GroupsService';
import type { HashtagService } from '@/models/services/HashtagService';
import type { NewsfeedService } from '@/models/services/NewsfeedService';
import type { PaymentService } from '@/models/services/PaymentService';
import type { PortraitContentService } from '@/models/services/PortraitContentService';
import type { ReportService } from '@/models/services/ReportService';
import type { RichEmbedService } from '@/models/services/RichEmbedService';
import type { SearchBarService } from '@/models/services/SearchBarService';
import type { ShareService } from '@/models/services/ShareService';
import type { SubscriptionProService } from '@/models/services/SubscriptionProService';
import type { SupportTiersService } from '@/models/services/SupportTiersService';
import type { TranslationService } from '@/models/services/TranslationService';
import type { WalletService } from '@/models/services/WalletService';
import type { WireService } from '@/models/services/WireService';
import type { PermissionsService } from '@/network/config/PermissionsService';
import type { VelmsConfigService } from '@/network/config/VelmsConfigService';
import type { ConnectivityService } from '@/network/connectivity/ConnectivityService';
import type { DevModeService } from '@/network/connectivity/DevModeService';
import type { SocketService } from '@/network/live/SocketService';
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
  /**
   * This key and some others, such as `log` and `api`, are also getters on `serviceLocator`. A
   * getter resolves at each read, so importing the locator demands no registration yet.
   */
  navigation: NavigationService;
  /**
   * Its `app` storage keeps, among other things, the chosen language under 'locale'.
   */
  storages: Storages;
  styles: ThemedStyles;
  /**
   * A MobX `observer` that reads the locale or a friendly date from it is redrawn when that
   * changes.
   */
  i18n: I18nService;
  /**
   * Needed to build `inFeedNotices`, as are `api` and `session`: if one of them is not registered
   * by then, resolving the notices throws.
   */
  log: LogService;
  settings: SettingsService;
  sessionStorage: SessionStorageService;
  settingsApi: SettingsApiService;
  session: SessionService;
  connectivity: ConnectivityService;
  devMode: DevModeService;
  socket: SocketService;
  /**
   * The container looks up keys and not classes, so this entry and the next are registered and
   * built separately although they share a class.
   */
  api: ApiService;
  /**
   * Resolved with a position, as in `resolve('apiNoActiveSession', 0)`. The container ignores the
   * argument once it holds a singleton, so only a scoped registration can give each position its
   * own instance.
   */
  apiNoActiveSession: ApiService;
  config: VelmsConfigService;
  permissions: PermissionsService;
  translation: TranslationService;
  auth: AuthService;
  download: DownloadService;
  update: UpdateService;
  wire: WireService;
  attachment: AttachmentService;
  storeRating: StoreRatingService;
  blockList: BlockListService;
  channels: ChannelsService;
  analytics: AnalyticsService;
  searchBar: SearchBarService;
  commentsStorage: CommentStorageService;
  /**
   * Registered by `registerFeedsServices` with the default lifetime: the first resolve builds it,
   * and later ones return the same instance.
   */
  inFeedNotices: InFeedNoticesService;
  push: PushService;
  videoPlayer: VideoPlayerService;
  openURL: OpenURLService;
  referrer: ReferrerService;
  deepLinks: DeepLinksRouterService;
  newsfeed: NewsfeedService;
  blogs: BlogsService;
  entities: EntitiesService;
  wallet: WalletService;
  entitiesStorage: EntitiesStorage;
  feed: FeedsService;
  metadata: MetadataService;
  payment: PaymentService;
  richEmbed: RichEmbedService;
  hashtag: HashtagService;
  supportTiers: SupportTiersService;
  subscriptionPro: SubscriptionProService;
  twoFactorAuth: TwoFactorAuthenticationService;
  /**
   * One class serves three keys. Each key has its own registration and its own singleton slot, so
   * registering or building one leaves the other two as they were.
   */
  boostedContent: BoostedContentService;
  portraitBoostedContent: BoostedContentService;
  /**
   * The one of the three that takes an argument, which names the channel by `guid` and adds a
   * `source`. A component cannot get it through `useService`, whose keys exclude those with
   * arguments.
   */
  channelBoostedContent: BoostedContentService;
  share: ShareService;
  portraitContent: PortraitContentService;
  report: ReportService;
  channel: ChannelService;
  groups: GroupsService;
  imagePicker: ImagePickerService;
  previewUpdate: PreviewUpdateService;
  chatImageUpload: ChatImageUploadService;
  audioPlayer: AudioPlayerDownloadService;
}

/** What `resolve` takes after the key, for the services that need it. */
export interface ServiceArguments {
  /** The position of a stored session, 0 for the first. */
  apiNoActiveSession: number;
  /**
   * Both fields are required, so a call without them does not compile. The object goes to the
   * factory as it is. Only a direct `resolve` passes it: a lazy reference calls the factory
   * without an argument.
   */
  channelBoostedContent: { guid: string; source: string };
}
