/*
 * Enters the services of the models in the container, each as a name with a function that makes
 * it. Those functions resolve what a service depends on when they run, so the order of the entries
 * here does not matter. The older stores go into a registry of their own, and the session code is
 * given a way to reach the user store in it.
 */
import { Lifetime } from '@/foundation/container/InjectionContainer';
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { provideUserStore } from '@/network/sessions/userStore';
import { BoostedContentService } from './feeds/BoostedContentService';
import { FeedsService } from './feeds/FeedsService';
import { MetadataService } from './feeds/MetadataService';
import { BlockListService } from './services/BlockListService';
import { BlogsService } from './services/BlogsService';
import { ChannelService } from './services/ChannelService';
import { ChannelsService } from './services/ChannelsService';
import { CommentStorageService } from './services/CommentStorageService';
import { EntitiesService } from './services/EntitiesService';
import { EntitiesStorage } from './services/EntitiesStorage';
import { GroupsService } from './services/GroupsService';
import { HashtagService } from './services/HashtagService';
import { NewsfeedService } from './services/NewsfeedService';
import { PaymentService } from './services/PaymentService';
import { PortraitContentService } from './services/PortraitContentService';
import { ReportService } from './services/ReportService';
import { RichEmbedService } from './services/RichEmbedService';
import { SearchBarService } from './services/SearchBarService';
import { ShareService } from './services/ShareService';
import { SubscriptionProService } from './services/SubscriptionProService';
import { SupportTiersService } from './services/SupportTiersService';
import { TranslationService } from './services/TranslationService';
import { WalletService } from './services/WalletService';
import { WireService } from './services/WireService';
import { DismissalStore } from './stores/DismissalStore';
import { getStores, registerLegacyStores } from './stores/getStores';
import { HashtagStore } from './stores/HashtagStore';
import { NewsfeedStore } from './stores/NewsfeedStore';
import { RecentSubscriptionsStore } from './stores/RecentSubscriptionsStore';
import { UserStore } from './stores/UserStore';

export function registerModelServices(container: ServiceContainer): void {
  // Taken out of the container and called without it, so these functions must not rely on `this`.
  const { register, resolve, resolveLazy } = container;

  register(
    'translation',
    () => new TranslationService(resolve('storages'), resolve('api'), resolve('log')),
  );
  // Has to be shared: `fetch` notices a block made meanwhile only if it went through the same
  // instance, which counts the changes. Making the service does not yet follow the sign-ins; that
  // begins with its `init`.
  register(
    'blockList',
    () => new BlockListService(resolve('api'), resolve('log'), resolve('session')),
  );
  // Not to be confused with "channel" below, which sends the requests about one channel; this one
  // also works with the stored entities.
  register(
    'channels',
    () => new ChannelsService(resolve('api'), resolveLazy('entitiesStorage'), resolve('log')),
  );
  register('searchBar', () => new SearchBarService(resolve('api')));
  register('newsfeed', () => new NewsfeedService(resolve('api')));
  register('blogs', () => new BlogsService(resolve('api')), Lifetime.Scoped);
  register(
    'entities',
    () => new EntitiesService(resolve('api'), resolve('entitiesStorage'), resolve('log')),
  );
  register('entitiesStorage', () => new EntitiesStorage(resolve('log')));
  register(
    'feed',
    () =>
      new FeedsService(
        resolve('api'),
        resolve('log'),
        resolve('session'),
        resolve('entities'),
        resolveLazy('boostedContent'),
      ),
    Lifetime.Scoped,
  );
  // Holds the source, medium, campaign and salt of one feed or screen. With a single instance for
  // all, `setSource` on one screen would change what the others report, and their page tokens too.
  register(
    'metadata',
    () => new MetadataService(resolve('session'), resolve('navigation')),
    Lifetime.Scoped,
  );
  register('richEmbed', () => new RichEmbedService(resolve('api')), Lifetime.Scoped);
  register('hashtag', () => new HashtagService(resolve('api')), Lifetime.Scoped);
  // Made in the same way as "portraitBoostedContent", without a channel, but under a name of its
  // own, so the two do not share an instance. The feed service takes this one.
  register('boostedContent', () => createBoostedContent());
  register('portraitBoostedContent', () => createBoostedContent());
  // The only entry here whose maker takes arguments: whoever resolves it passes the guid of the
  // channel and the source.
  register(
    'channelBoostedContent',
    ({ guid, source }) => createBoostedContent(guid, source),
    Lifetime.Scoped,
  );
  register('share', () => new ShareService(resolve('navigation'), resolve('log'), resolve('i18n')));
  register('report', () => new ReportService(resolve('api')));
  register('channel', () => new ChannelService(resolve('api'), resolve('log'), resolve('i18n')));
  register('groups', () => new GroupsService(resolve('api')));
  // "wallet" and "payment" are registered further down, which is fine because they are looked up
  // only when this function runs.
  register('wire', () => new WireService(resolve('api'), resolve('wallet'), resolve('payment')));
  register('wallet', () => new WalletService(resolve('api')));
  register('payment', () => new PaymentService(resolve('api')), Lifetime.Scoped);
  register('supportTiers', () => new SupportTiersService(resolve('api')), Lifetime.Scoped);
  register('subscriptionPro', () => new SubscriptionProService(resolve('api')), Lifetime.Scoped);
  register('commentsStorage', () => new CommentStorageService(resolve('log')));
  register('portraitContent', () => new PortraitContentService(resolve('log')));

  // These names are apart from those of the container: "newsfeed" and "hashtag" stand for a store
  // here and for a service above.
  registerLegacyStores({
    newsfeed: () => new NewsfeedStore(),
    user: () => new UserStore(),
    hashtag: () => new HashtagStore(),
    recentSubscriptions: () => new RecentSubscriptionsStore(),
    dismissal: () => new DismissalStore(),
  });
  // Passes a function and not the store, so `getStores` is not called until somebody asks for the
  // user.
  provideUserStore(() => getStores().user);

  // A function declaration, so the entries above can use it before it appears. Without a channel
  // and a source, both are passed on as undefined.
  function createBoostedContent(channel?: string, source?: string): BoostedContentService {
    return new BoostedContentService(resolveLazy('session'), resolveLazy('log'), channel, source);
  }
}
