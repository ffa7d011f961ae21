import type { ServiceMap } from '@/foundation/container/ServiceMap';
import { isAbort } from '@/foundation/errors/isAbort';
import type { LogService } from '@/foundation/log/LogService';
import type { ConnectivityService } from '@/network/connectivity/ConnectivityService';
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import type { ClientMetadata } from '../entities/ClientMetadata';
import type { EntityRecord } from '../entities/records';
import { listPage, type ListPage, type ListReply } from './listPage';

const PAGE_SIZE = 12;

/** What can be done with a single post, and the feeds that are read by offset. `FeedStore` has the others. */
export class NewsfeedService {
  constructor(
    private readonly api: ApiService,
    private readonly log: LogService,
    private readonly connectivity: Pick<ConnectivityService, 'isConnected'>,
    private readonly storeRating: Pick<ServiceMap['storeRating'], 'track'>,
  ) {}

  /** Does nothing while the device is offline. */
  async recordView(
    entity: { guid: string; boosted_guid?: string },
    metadata: ClientMetadata,
  ): Promise<void> {
    if (!this.connectivity.isConnected) return;
    await this.api.post(
      entity.boosted_guid
        ? path`api/v2/analytics/views/boost/${entity.boosted_guid}`
        : path`api/v2/analytics/views/entity/${entity.guid}`,
      metadata,
    );
    this.storeRating.track('viewPost');
  }

  toggleExplicit(guid: string, value: boolean): Promise<{ data: unknown }> {
    return this.orFailWith('Oops, an error has occurred toggling explicit content', async () => ({
      data: await this.api.post(path`api/v1/entities/explicit/${guid}`, { value }),
    }));
  }

  follow(guid: string): Promise<unknown> {
    return this.orFailWith('Ooops', () => this.api.put(followPath(guid)));
  }

  unfollow(guid: string): Promise<unknown> {
    return this.orFailWith('Oops, an error has occurred whilst unfollowing.', () =>
      this.api.delete(followPath(guid)),
    );
  }

  /** False also when the server could not tell. */
  async isFollowing(guid: string): Promise<boolean> {
    try {
      const reply = await this.api.get<{ postSubscription: { following: boolean } }>(
        followPath(guid),
      );
      return reply.postSubscription.following;
    } catch (failure) {
      this.log.exception('[NewsfeedService]', failure);
      return false;
    }
  }

  toggleMuteNotifications(guid: string, isMuted: boolean): Promise<unknown> {
    return this.orFailWith('Oops, an error occurred muting notifications.', () =>
      this.api.post(path`api/v1/entities/notifications/${guid}/${isMuted ? 'mute' : 'unmute'}`),
    );
  }

  setPinPost(guid: string, isPinned: boolean): Promise<unknown> {
    const pin = path`api/v2/newsfeed/pin/${guid}`;
    return isPinned ? this.api.post(pin) : this.api.delete(pin);
  }

  deleteItem(guid: string): Promise<unknown> {
    return this.api.delete(path`api/v1/newsfeed/${guid}`);
  }

  async update(post: EntityRecord): Promise<{ entity: EntityRecord }> {
    const { activity } = await this.api.post<{ activity: EntityRecord }>(
      path`api/v2/newsfeed/${post.guid}`,
      post,
    );
    return { entity: activity };
  }

  async getSingle(guid: string): Promise<{ activity: EntityRecord }> {
    const { entities } = await this.api.get<ListReply>('api/v2/entities', {
      urns: `urn:activity:${guid}`,
      as_activities: 1,
    });
    const activity = entities?.[0];
    if (!activity) throw new Error('Not found');
    return { activity };
  }

  toggleComments(guid: string, isDisabled: boolean): Promise<unknown> {
    const disable = path`api/v1/comments/disable/${guid}`;
    return isDisabled ? this.api.put(disable) : this.api.delete(disable);
  }

  /** Takes the present state. */
  toggleFeatured(guid: string, isFeatured: boolean, category: string): Promise<unknown> {
    return isFeatured
      ? this.api.delete(path`api/v1/admin/feature/${guid}`)
      : this.api.put(path`api/v1/admin/feature/${guid}/${category}`);
  }

  /** Takes the present state. */
  monetize(guid: string, isMonetized: boolean): Promise<unknown> {
    const monetize = path`api/v1/monetize/${guid}`;
    return isMonetized ? this.api.delete(monetize) : this.api.put(monetize);
  }

  getFeed(offset: string, limit = PAGE_SIZE): Promise<ListPage> {
    return this.getPage('api/v1/newsfeed/', offset, limit);
  }

  getFeedLegacy(offset: string, limit = PAGE_SIZE): Promise<ListPage> {
    return this.getFeed(offset, limit);
  }

  getFeedSuggested(offset: string, limit = PAGE_SIZE): Promise<ListPage> {
    return this.getPage('api/v2/entities/suggested/activities', offset, limit);
  }

  getFeedChannel(guid: string, offset: string, limit = PAGE_SIZE): Promise<ListPage> {
    return this.getPage(path`api/v1/newsfeed/personal/${guid}`, offset, limit);
  }

  async getBoosts(offset = '', limit = 15, rating = 1): Promise<ListPage> {
    const params = { limit, offset, rating, platform: 'other' };
    return listPage(await this.readFeed('api/v1/boost/fetch/newsfeed', params), 'boosts');
  }

  private async getPage(feed: string, offset: string, limit: number): Promise<ListPage> {
    const reply = await this.readFeed(feed, { offset, limit });
    return listPage(reply, reply.activity ? 'activity' : 'entities');
  }

  /** One feed is read at a time: a newer request cancels the last. */
  private readFeed(feed: string, params: object): Promise<ListReply> {
    return this.api.get(feed, params, this);
  }

  /** Fails in words that the member can be shown. */
  private async orFailWith<Result>(
    message: string,
    request: () => Promise<Result>,
  ): Promise<Result> {
    try {
      return await request();
    } catch (failure) {
      if (isAbort(failure)) throw failure;
      this.log.exception('[NewsfeedService]', failure);
      throw new Error(message);
    }
  }
}

function followPath(guid: string): string {
  return path`api/v2/notifications/follow/${guid}`;
}
