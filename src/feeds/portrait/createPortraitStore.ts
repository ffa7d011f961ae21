import { partition } from 'es-toolkit/array/partition';
import { runInAction } from 'mobx';

import { IS_TENANT, VELMS_GUID } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';
import type { UserModel } from '@/models/entities/UserModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { shouldInjectBoostAtIndex } from '@/models/feeds/FeedsService';
import { LoadGuard } from '@/network/sessions/accountBoundary';

import { PortraitBarBoostItem, PortraitBarItem } from './PortraitBarItem';

/** One request brings the whole list. */
const MOST_POSTS = 150;
const NETWORK_DAYS = 30;
/** A boost also stands here, where those who look at few channels get to see it. */
const FIRST_BOOST = 2;

const createFeed = (endpoint: string) =>
  new FeedStore().setEndpoint(endpoint).setLimit(MOST_POSTS).setPaginated(false);

/** The moments of the channels that the member follows. */
export function createPortraitStore() {
  const subscriptions = createFeed('api/v2/feeds/subscribed/activities');
  const network = createFeed(`api/v2/feeds/container/${VELMS_GUID}/activities`);
  const loads = new LoadGuard();
  let isLoading = false;
  let isAskedAgain = false;

  return {
    items: [] as PortraitBarItem[],
    loading: false,
    /** Ends what `listenSubscriptions` has begun. */
    subscription: undefined as (() => void) | undefined,

    /** Never fails. One load runs at a time; whoever asks meanwhile gets another one after it. */
    async load(): Promise<void> {
      this.listenSubscriptions();
      isAskedAgain = true;
      if (isLoading) return;
      isLoading = true;
      const isWanted = loads.start();
      try {
        while (isAskedAgain && isWanted()) {
          isAskedAgain = false;
          await this.loadOnce(isWanted);
        }
      } catch (failure) {
        serviceLocator.log.exception('[PortraitStore] load', failure);
      }
      if (!isWanted()) return;
      isLoading = false;
      runInAction(() => (this.loading = false));
    },

    async loadOnce(isWanted: () => boolean): Promise<void> {
      subscriptions.clear().setParams({
        portrait: true,
        from_timestamp: getMidnight(0),
        to_timestamp: getMidnight(-1),
      });
      if (this.items.length === 0) {
        await subscriptions.fetch(true, true);
        if (!isWanted()) return;
        this.show(subscriptions, false);
      }
      runInAction(() => (this.loading = true));

      await subscriptions.fetch(false, true);
      // What is shown is better than nothing.
      if (!isWanted() || (subscriptions.errorLoading && this.items.length > 0)) return;
      if (IS_TENANT || subscriptions.entities.length > 0) {
        this.show(subscriptions);
        return;
      }
      // Whole days, because what the device has stored is found by the same parameters.
      network.setParams({ portrait: true, to_timestamp: getMidnight(-NETWORK_DAYS) });
      // As `fetchRemoteOrLocal`, without loading the pictures of all these posts at once.
      await network.fetch(false, true);
      if (isWanted() && network.errorLoading) await network.fetch(true, true);
      if (isWanted()) this.show(network);
    },

    show({ entities }: FeedStore, boosts = true): void {
      const user = serviceLocator.session.getUser();
      const seenList = serviceLocator.resolve('portraitContent').getSeen();
      const posts = entities.filter((row) => row instanceof ActivityModel);
      this.items = postProcessPortraitEntities({ entities: posts, seenList, user, boosts });
    },

    /** Whoever has moments that are yet to be seen comes first. */
    sort(): void {
      const channels = this.items.filter((item) => !(item instanceof PortraitBarBoostItem));
      // A newer list may have come while the viewer still showed the posts of the last one.
      const moments = channels.flatMap(({ activities }) => activities);
      markSeen(moments, serviceLocator.resolve('portraitContent').getSeen());
      this.items = injectBoosts(unseenFirst(channels));
    },

    /** A post was deleted or hidden. Who has no other leaves the bar. */
    remove({ guid }: BaseModel): void {
      this.items = this.items.flatMap((item) => item.without(guid) ?? []);
    },

    listenSubscriptions(): void {
      if (this.subscription) return;
      const onChange = ({ shouldUpdateFeed }: { shouldUpdateFeed: boolean }) => {
        if (shouldUpdateFeed) void this.load();
      };
      const onPost = (post: ActivityModel) => {
        if (post.hasMedia()) void this.load();
      };
      const { remove } = this;
      const { events } = BaseModel;
      events
        .on('toggleSubscription', onChange)
        .on('newPost', onPost)
        .on('deleteEntity', remove)
        .on('hideEntity', remove);
      this.subscription = () =>
        void events
          .off('toggleSubscription', onChange)
          .off('newPost', onPost)
          .off('deleteEntity', remove)
          .off('hideEntity', remove);
    },

    reset(): void {
      loads.cancel();
      isLoading = false;
      subscriptions.reset();
      network.reset();
      this.items = [];
      this.loading = false;
    },
  };
}

export type PortraitStore = ReturnType<typeof createPortraitStore>;

interface PortraitPosts {
  /** The newest first. */
  entities: readonly ActivityModel[];
  /** Urns of the posts that the viewer has seen. */
  seenList: ReadonlyMap<string, unknown>;
  user: Pick<UserModel, 'zuro'>;
  boosts?: boolean;
}

export function postProcessPortraitEntities({
  entities,
  seenList,
  user,
  boosts = true,
}: PortraitPosts): PortraitBarItem[] {
  markSeen(entities, seenList);
  const readable = entities.filter((post) => post.getOwner() && isReadable(post, user));
  const channels = new Map<string, ActivityModel[]>();
  for (const post of readable) {
    const posts = channels.get(post.owner_guid);
    if (posts) posts.unshift(post);
    else channels.set(post.owner_guid, [post]);
  }
  const items = unseenFirst(
    [...channels.values()].map((posts) => new PortraitBarItem(posts.at(-1)!.ownerObj, posts)),
  );
  items
    .flatMap(({ activities }) => activities)
    .forEach((post, index) => (post.position = index + 1));
  return boosts ? injectBoosts(items) : items;
}

/** Puts posts that somebody paid for between the channels, as long as there are any. */
export function injectBoosts(items: readonly PortraitBarItem[]): PortraitBarItem[] {
  const boosts = serviceLocator.resolve('portraitBoostedContent');
  const mixed = [...items];
  for (let index = 0; index < mixed.length; index++) {
    if (index !== FIRST_BOOST && !shouldInjectBoostAtIndex(index)) continue;
    const boost = boosts.getMediaBoost();
    if (!boost?.ownerObj) continue;
    boost.position = index;
    mixed.splice(index, 0, new PortraitBarBoostItem(boost.ownerObj, [boost]));
  }
  return mixed;
}

function markSeen(posts: readonly ActivityModel[], seenList: PortraitPosts['seenList']): void {
  for (const post of posts) post.seen = seenList.has(post.urn);
}

const unseenFirst = (items: readonly PortraitBarItem[]) =>
  partition(items, ({ unseen }) => unseen).flat();

/** Of what is paid for, the members' plan of the network opens its own part. */
function isReadable({ paywall, wire_threshold }: ActivityModel, user: Pick<UserModel, 'zuro'>) {
  if (paywall !== '1') return true;
  const plan = serviceLocator.resolve('config').getSettings()?.zuro?.support_tier_urn;
  return Boolean(user.zuro && plan && wire_threshold?.support_tier?.urn === plan);
}

/** The start of a day from today on, where the member is, in milliseconds. */
function getMidnight(days: number): number {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return day.setHours(0, 0, 0, 0);
}
