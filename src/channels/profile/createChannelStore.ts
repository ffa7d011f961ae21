import { omitBy } from 'es-toolkit/object/omitBy';
import { isUndefined } from 'es-toolkit/predicate/isUndefined';
import {
  action,
  computed,
  makeObservable,
  observable,
  observableRef,
  runInAction,
  when,
} from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { isNetworkError } from '@/foundation/errors/NetworkError';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteParams } from '@/frame/navigation/routes';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord, SupportTier } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import type { ProfileChanges } from '@/models/services/ChannelService';
import { ChannelProfile } from '@/models/stores/ChannelProfile';
import { LoadGuard } from '@/network/sessions/accountBoundary';

export type ChannelTab = 'feed' | 'memberships' | 'groups' | 'about';

export type ChannelFeedType = 'all' | 'images' | 'videos' | 'blogs' | 'audio';

/** In milliseconds. */
interface DateRange {
  from: number;
  to: number;
}

const SOURCE = 'feed/channel';
const PAGE_SIZE = 12;

/** A channel with its posts, as one screen shows it. */
export class ChannelStore extends ChannelProfile {
  tab: ChannelTab = 'feed';
  channel: UserModel | undefined = undefined;
  /** It is known whether there is such a channel. */
  loaded = false;
  /** The server could not be asked for the channel. */
  errorLoading = false;
  tiers: readonly SupportTier[] = [];
  filter: ChannelFeedType = 'all';
  range: DateRange | undefined = undefined;
  /** The posts that are yet to come, in the place of those that are out. */
  showScheduled = false;
  channelSearch = '';
  /** The feed leaves out what does not fit the search or the dates. */
  isSearched = false;
  readonly feedStore = new FeedStore(true);

  private readonly loads = new LoadGuard();
  private readonly tierLoads = new LoadGuard();
  private readonly supportTiers = serviceLocator.resolve('supportTiers');

  /** `close` leaves the screen that shows the channel. */
  constructor(private readonly close: () => void) {
    super();
    this.feedStore.getMetadataService()?.setSource(SOURCE);
    makeObservable(this, {
      tab: observable,
      channel: observableRef,
      loaded: observable,
      errorLoading: observable,
      tiers: observableRef,
      filter: observable,
      range: observableRef,
      showScheduled: observable,
      channelSearch: observable,
      isSearched: observable,
      esFeedfilter: computed,
      endpoint: computed,
      setChannel: action,
      filterChannelFeed: action,
      setFilter: action,
      setDateRange: action,
      clearDateRange: action,
      setChannelSearch: action,
      clearSearch: action,
      toggleScheduled: action,
      setTab: action,
    });
  }

  /** What the feed's address calls the chosen type. */
  get esFeedfilter(): string {
    return this.filter === 'all' ? 'activities' : this.filter;
  }

  get endpoint(): string {
    return this.showScheduled ? 'feeds/scheduled' : 'feeds/container';
  }

  /** Never fails. What an earlier call still waits for is not shown any more. */
  async initialLoad({ entity, guid, username }: RouteParams['Channel']): Promise<void> {
    const isWanted = this.loads.start();
    runInAction(() => (this.errorLoading = false));
    if (entity) await this.loadFromEntity(entity, isWanted);
    else if (guid || username) await this.loadFromGuidOrUsername((guid || username)!, isWanted);
    if (!isWanted() || !this.channel) return;
    this.channel.sendViewed('single');
    await this.loadTiers();
  }

  /** The screen has closed. */
  cancelLoads(): void {
    this.loads.cancel();
  }

  setChannel(channel: UserModel): void {
    this.channel = channel;
    if (this.loaded) return;
    this.loaded = true;
    void this.countScheduled(channel);
    if (channel.isOwner()) return;
    const { guid } = channel;
    const boosts = serviceLocator.resolve('channelBoostedContent', { guid, source: SOURCE });
    this.feedStore.setInjectBoost(true).feedsService.setBoostedContent(boosts);
  }

  /** Shows the posts of the chosen type from the top. */
  loadFeed(): void {
    this.fetchFeed(this.esFeedfilter !== 'blogs');
  }

  /** Shows the posts that fit the search and the dates. */
  filterChannelFeed(): void {
    const { channelSearch, range } = this;
    this.isSearched = Boolean(channelSearch || range);
    this.feedStore.setParams({
      period: 'all',
      all: 1,
      query: channelSearch,
      sync: 1,
      force_public: 1,
      // The feed runs back in time.
      ...(range && { from_timestamp: range.to, to_timestamp: range.from }),
    });
    this.loadFeed();
  }

  /** The member has posted something. Their own channel shows it at the top, if it fits the filters. */
  addNewPost(post: ActivityModel): void {
    // A group has a feed of its own.
    if (!this.channel?.isOwner() || post.containerObj) return;
    if (!this.showScheduled && this.fitsFilters(post)) this.feedStore.prepend(post);
  }

  /** The member has scheduled a post, or changed one that may be. */
  updateScheduled(): void {
    if (!this.channel?.isOwner()) return;
    void this.countScheduled(this.channel);
    if (this.showScheduled) void this.feedStore.refresh();
  }

  /** Keeps the search and the dates. */
  setFilter(type: ChannelFeedType): void {
    this.filter = type;
    this.fetchFeed(false);
  }

  /** Both days are those of the calendar in UTC, and both are part of the range. */
  setDateRange(start: Date, end: Date): void {
    this.range = {
      from: new Date(start).setUTCHours(0, 0, 0, 0),
      to: new Date(end).setUTCHours(23, 59, 59, 999),
    };
    this.filterChannelFeed();
  }

  clearDateRange(): void {
    this.range = undefined;
    this.filterChannelFeed();
  }

  /** Takes effect with `filterChannelFeed`. */
  setChannelSearch(text: string): void {
    this.channelSearch = text;
  }

  clearSearch(): void {
    this.channelSearch = '';
    if (this.range) {
      this.filterChannelFeed();
    } else {
      this.isSearched = false;
      this.feedStore.setParams({});
      this.loadFeed();
    }
  }

  /** Keeps the search and the dates. */
  toggleScheduled(): void {
    this.showScheduled = !this.showScheduled;
    this.loadFeed();
  }

  setTab(tab: ChannelTab): void {
    this.tab = tab;
  }

  /** Shows the channel as the server has it now. */
  async updateFromRemote(guidOrName: string): Promise<void> {
    const channel = await serviceLocator.resolve('channels').get(guidOrName, undefined, true);
    if (!channel) return;
    this.setChannel(channel);
    if (channel.isOwner()) void serviceLocator.session.loadUser();
  }

  override async save(changes: ProfileChanges): Promise<void> {
    await super.save(changes);
    const { channel } = this;
    if (!channel) return;
    const { resolve, session } = serviceLocator;
    const saved = omitBy(changes, isUndefined);
    channel.update(saved);
    session.getUser().update(saved);
    resolve('channels').getFromEntity(channel.guid, channel);
    void session.loadUser();
  }

  /** Reads the memberships on offer, and which of them the viewer holds. */
  async loadTiers(): Promise<void> {
    if (!this.channel) return;
    const isWanted = this.tierLoads.start();
    try {
      const tiers = await this.supportTiers.getAllFromGuid(this.channel.guid);
      if (isWanted()) runInAction(() => (this.tiers = tiers ?? []));
    } catch (failure) {
      serviceLocator.log.error('[ChannelStore] tiers', failure);
    }
  }

  async getGroupCount(): Promise<number> {
    return this.channel ? serviceLocator.resolve('channels').getGroupCount(this.channel) : 0;
  }

  protected override async showPicture(): Promise<void> {
    if (this.channel) await this.updateFromRemote('me');
  }

  private async loadFromEntity(
    entity: UserModel | EntityRecord,
    isWanted: () => boolean,
  ): Promise<void> {
    const channel = await serviceLocator.resolve('channels').get(entity.guid, entity);
    if (!channel || !isWanted() || this.checkBanned(channel)) return;
    this.setChannel(channel);
    void this.loadFeedOnceUnblocked(channel, isWanted);
  }

  private async loadFeedOnceUnblocked(channel: UserModel, isWanted: () => boolean): Promise<void> {
    while (channel.blocked) {
      await when(() => !channel.blocked);
      // It shows before the server knows of it. This waits for that.
      await channel.toggleBlock(false);
    }
    if (isWanted()) this.startFeed();
  }

  /** A feed that the member is reading stays until its new posts are there. */
  private startFeed(): void {
    if (this.feedStore.loaded) void this.feedStore.refresh();
    else this.loadFeed();
  }

  private async loadFromGuidOrUsername(guidOrName: string, isWanted: () => boolean): Promise<void> {
    let channel: UserModel | undefined;
    let hasFailed = false;
    try {
      channel = await serviceLocator.resolve('channels').find(guidOrName);
    } catch (failure) {
      serviceLocator.log.error('[ChannelStore]', failure);
      hasFailed = isNetworkError(failure) || (isApiError(failure) && failure.status >= 500);
    }
    if (!isWanted()) return;
    if (channel) {
      if (this.checkBanned(channel)) return;
      this.setChannel(channel);
      void this.loadFeedOnceUnblocked(channel, isWanted);
    } else if (!this.channel) {
      runInAction(() => {
        this.errorLoading = hasFailed;
        this.loaded = !hasFailed;
      });
    }
  }

  private async countScheduled({ guid }: UserModel): Promise<void> {
    try {
      await this.feedStore.getScheduledCount(guid);
    } catch (failure) {
      serviceLocator.log.error('[ChannelStore] scheduled posts', failure);
    }
  }

  private fitsFilters(post: ActivityModel): boolean {
    if (this.isSearched) return false;
    switch (this.filter) {
      case 'all':
        return true;
      case 'images':
        return post.hasImage();
      case 'videos':
        return post.hasVideo();
      case 'audio':
        return post.custom_type === 'audio';
      case 'blogs':
        return false;
    }
  }

  /** Leaves the screen of a channel that nobody may see. */
  private checkBanned({ banned }: UserModel): boolean {
    if (banned !== 'yes') return false;
    showNotification(serviceLocator.i18n.t('channel.banned'), 'warning');
    this.close();
    return true;
  }

  private fetchFeed(asActivities: boolean): void {
    const { channel, feedStore, endpoint, esFeedfilter } = this;
    feedStore.clear();
    if (!channel) return;
    feedStore
      .setEndpoint(`api/v2/${endpoint}/${channel.guid}/${esFeedfilter}`)
      .setAsActivities(asActivities)
      .setLimit(PAGE_SIZE);
    void feedStore.fetchRemoteOrLocal();
  }
}

export const createChannelStore = (close: () => void = () => {}) => new ChannelStore(close);
