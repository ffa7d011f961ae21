/*
 * Reads feeds page by page and brings each reply into the common page form. Every read goes
 * through `readFeed` with the service itself as the tag, so loading one feed, boosts included,
 * cancels whichever other is still loading on the same instance.
 */
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import { listPage, type ListPage, type ListReply } from './listPage';

const PAGE_SIZE = 12;

/** The feeds that are read by offset. `FeedStore` has the others. */
export class NewsfeedService {
  constructor(private readonly api: ApiService) {}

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

  /**
   * Boosts come under a name of their own, so this goes past `getPage`.
   */
  async getBoosts(offset = '', limit = 15, rating = 1): Promise<ListPage> {
    const params = { limit, offset, rating, platform: 'other' };
    return listPage(await this.readFeed('api/v1/boost/fetch/newsfeed', params), 'boosts');
  }

  private async getPage(feed: string, offset: string, limit: number): Promise<ListPage> {
    const reply = await this.readFeed(feed, { offset, limit });
    // Feeds differ in where they put their posts. An empty `activity` list still counts as
    // present; only a reply without one is read from `entities`.
    return listPage(reply, reply.activity ? 'activity' : 'entities');
  }

  /** One feed is read at a time: a newer request cancels the last. */
  private readFeed(feed: string, params: object): Promise<ListReply> {
    return this.api.get(feed, params, this);
  }
}
