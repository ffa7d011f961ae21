/*
 * Turns questions and changes about one channel into requests, and the lists among the replies
 * into pages. Nothing is kept between calls: the offset comes from the caller. Images, videos and
 * blogs go through `getEntities`, which logs a failure and throws a translated message instead;
 * the other methods let failures through as they come.
 */
import dayjs from 'dayjs';

import '@/foundation/i18n/dates';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import type { ApiService } from '@/network/rest/ApiService';
import type { Cancellable } from '@/network/rest/cancellable';
import { path } from '@/network/rest/path';
import type { ProgressListener } from '@/network/rest/sendFile';
import type { LocalFile } from '@/platform/localFile';
import type { ClientMetadata } from '../entities/ClientMetadata';
import type { EntityRecord, SocialProfile } from '../entities/records';
import { listPage, type ListPage, type ListReply } from './listPage';

export interface ProfileChanges {
  name?: string;
  briefdescription?: string;
  city?: string;
  /** The day, as "YYYY-MM-DD". */
  dob?: string;
  tags?: string[];
  social_profiles?: SocialProfile[];
}

const PAGE_SIZE = 12;

/** What can be asked about one channel, and done with it. */
export class ChannelService {
  constructor(
    private readonly api: ApiService,
    private readonly log: LogService,
    private readonly i18n: Pick<I18nService, 't'>,
  ) {}

  /** By guid, by user name, or "me". */
  load(channel: string): Promise<{ channel: EntityRecord }> {
    return this.api.get(path`api/v1/channel/${channel}`);
  }

  /**
   * Not async, so that the caller gets the request itself and can still cancel it; an async method
   * would wrap it in a plain promise.
   */
  upload(
    kind: 'avatar' | 'banner',
    file: LocalFile,
    onProgress?: ProgressListener,
  ): Cancellable<unknown> {
    return this.api.upload(path`api/v1/channel/${kind}`, { file }, null, onProgress);
  }

  /**
   * The day is read as UTC, so "1990-05-17" becomes "1990-05-17T00:00:00.000Z" on every device.
   * Read as local time, it would fall on the 16th two hours east of UTC. A missing or empty day is
   * passed on unconverted.
   */
  save({ dob, ...changes }: ProfileChanges): Promise<{ status?: string }> {
    // The server takes the time at which the day begins.
    return this.api.post('api/v1/channel/info', {
      ...changes,
      dob: dob && dayjs.utc(dob).toJSON(),
    });
  }

  /**
   * `isSubscribed` is the state wanted, not the present one: true subscribes, false ends the
   * subscription. The metadata goes along either way.
   */
  toggleSubscription(
    guid: string,
    isSubscribed: boolean,
    metadata?: ClientMetadata,
  ): Promise<unknown> {
    const subscription = path`api/v1/subscribe/${guid}`;
    return isSubscribed
      ? this.api.post(subscription, metadata)
      : this.api.delete(subscription, metadata);
  }

  /**
   * Here too the flag is the state wanted. Only the server is told; the list in `BlockListService`
   * has to be changed separately.
   */
  toggleBlock(guid: string, isBlocked: boolean): Promise<unknown> {
    const block = path`api/v1/block/${guid}`;
    return isBlocked ? this.api.put(block) : this.api.delete(block);
  }

  /**
   * Params from the caller replace the default as a whole, so they must bring their own limit if
   * there is to be one.
   */
  async getFeed(guid: string, params: object = { limit: PAGE_SIZE }): Promise<ListPage> {
    const reply = await this.api.get<ListReply>(
      path`api/v1/newsfeed/personal/${guid}`,
      params,
      `channel:feed:${guid}`,
    );
    return listPage(reply, 'pinned', 'activity');
  }

  getImageFeed(guid: string, offset: string): Promise<ListPage> {
    // The tag is the same as for videos: for guid "7" both use "channel:images:7", while blogs
    // have "channel:blog:7" and do not compete with them.
    const tag = `channel:images:${guid}`;
    return this.getEntities(path`api/v1/entities/owner/image/${guid}`, offset, tag);
  }

  /** Takes the place of a list of images that is still on its way. */
  getVideoFeed(guid: string, offset: string): Promise<ListPage> {
    const tag = `channel:images:${guid}`;
    return this.getEntities(path`api/v1/entities/owner/video/${guid}`, offset, tag);
  }

  getBlogFeed(guid: string, offset: string): Promise<ListPage> {
    return this.getEntities(path`api/v1/blog/owner/${guid}`, offset, `channel:blog:${guid}`);
  }

  /**
   * Has no tag, unlike the other lists, so a later call does not take the place of an earlier one.
   */
  async getSubscribers(guid: string, filter: string, offset: string): Promise<ListPage> {
    const reply = await this.api.get<ListReply>(path`api/v1/subscribe/${filter}/${guid}`, {
      offset,
      limit: PAGE_SIZE,
    });
    return listPage(reply, 'users');
  }

  /**
   * The count is returned as the server sent it, perhaps as a string; convert it before
   * calculating with it.
   */
  async getScheduledCount(guid: string): Promise<number | string> {
    const { count } = await this.api.get<{ count: number | string }>(
      path`api/v2/feeds/scheduled/${guid}/count`,
    );
    return count;
  }

  private async getEntities(list: string, offset: string, tag: string): Promise<ListPage> {
    try {
      // Awaited inside the `try`, since the `catch` would otherwise miss a failed request. What
      // went wrong is found only in the log, as the caller gets a plain error with a text to show.
      const reply = await this.api.get<ListReply>(list, { offset, limit: PAGE_SIZE }, tag);
      return listPage(reply, 'entities');
    } catch (failure) {
      this.log.exception('[ChannelService]', failure);
      throw new Error(this.i18n.t('errorMessage'));
    }
  }
}
