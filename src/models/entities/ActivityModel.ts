import { runInAction } from 'mobx';

import { APP_URI, GOOGLE_PLAY_STORE, VELMS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { isHandled } from '@/foundation/errors/isHandled';
import { isNetworkError } from '@/foundation/errors/NetworkError';
import { rememberPlace } from '@/foundation/navigation/rememberPlace';
import { showNotification } from '@/foundation/toasts/showNotification';
import { deliver } from '@/network/changes/deliver';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { path } from '@/network/rest/path';
import { showAlert } from '@/platform/alert';
import {
  deleteItem,
  fetchHasRevelmed,
  findPost,
  hidePost,
  revelmPost,
  undoRevelm,
} from '../services/postsApi';
import type { ModelClass } from './AbstractModel';
import { BaseModel } from './BaseModel';
import { bindOperations } from './bindOperations';
import { followed, pinned } from './changeables';
import { getExternalHandle, type ExternalHandle } from './getExternalHandle';
import { getLockType, type LockType } from './getLockType';
import { GroupModel } from './GroupModel';
import { mediaProxyUrl } from './mediaProxyUrl';
import type { ModelList } from './ModelList';
import { observeFields } from './observeFields';
import { PostMetrics } from './PostMetrics';
import type { EntityRecord, MediaData, PictureData, SupportTier, WireThreshold } from './records';
import { toCount } from './toCount';
import { UserModel } from './UserModel';
import { change, type Changeable, updateAll } from './viewerChanges';

type MediaKind = 'image' | 'batch' | 'video' | 'audio';

export type ThumbSize = 'small' | 'medium' | 'large' | 'xlarge';

export interface ThumbSource {
  uri: string;
  headers?: Record<string, string>;
  cacheKey?: string;
}

const MEDIA_KINDS: readonly (string | undefined)[] = ['image', 'video', 'batch', 'audio'];

/** Nudity, pornography and violence. The other reasons cover no post. */
const COVERED_REASONS = [1, 2, 4];

/** A post, and what is shown like one: reposts, quotes, blogs and comments. */
export class ActivityModel extends BaseModel {
  ownerObj!: UserModel;
  /** The group that the post was made in. */
  containerObj?: GroupModel | null;
  container_guid?: string;
  /** The post that this one passes on or quotes. */
  revelm_object?: ActivityModel | null;
  revelm_deleted?: boolean;
  /** Those through whom the viewer gets to see a reposted post. */
  revelm_users?: { guid: string; username: string }[];

  /** The picture, clip or blog of the post. */
  entity_guid = '';
  override subtype = '';
  override owner_guid = '';
  custom_type?: MediaKind | '';
  custom_data?: PictureData[] | MediaData | null;
  thumbnail_src?: string;
  /** Addresses by size; an empty list if there are none. */
  thumbnails?: Partial<Record<string, string>> | [];
  blurhash?: string;
  attachments?: unknown[];

  perma_url?: string;
  link_title = '';
  blurb?: string;
  description?: string;
  tags?: string[];
  license?: string;
  /** The network that the post comes from, if it is another one, and its address there. */
  source?: string;
  canonical_url?: string;

  nsfw?: number[];
  flags?: { mature?: boolean };

  paywall_unlocked = false;
  paywall_thumbnail?: { width: number; height: number } | null;
  wire_threshold?: WireThreshold | null;
  /** Reserved for members of the network's own membership. */
  site_membership = false;
  site_membership_unlocked = false;
  supervelm?: { is_reply?: boolean };

  time_updated = '';
  impressions = 0;
  goal_button_text?: number | null;
  goal_button_url?: string | null;
  dontPin?: boolean;
  /** Stands among the highlights of a newsfeed, which may show the same post again further down. */
  isHighlighted?: boolean;

  message!: string;
  title!: string;
  /** "0" while it is as it was written. */
  edited!: string;
  pinned!: boolean;
  paywall!: string | boolean;
  'comments:count'?: number | string;
  revelms!: number;
  quotes!: number;
  /** The viewer has reposted it. Nothing: the server was not asked yet. */
  has_revelmed?: boolean;
  /** The viewer is told of what happens to the post. Nothing: the server was not asked yet. */
  'is:following'?: boolean;
  /** The viewer wants to see the explicit post. */
  mature_visibility!: boolean;
  /** On the screen now. */
  is_visible!: boolean;
  /** Being deleted or hidden: no list shows it any more. */
  is_leaving!: boolean;
  /** By the viewer. Others may still quote it. */
  is_deleted?: boolean;
  /** The viewer has looked at it as a moment of its channel. */
  seen?: boolean;

  private _metrics?: PostMetrics;

  override childModels(): Record<string, ModelClass> {
    return { ownerObj: UserModel, containerObj: GroupModel, revelm_object: ActivityModel };
  }

  override assign(record: object): void {
    super.assign(record);
    this.tieQuotedPost();
    if (this.isOwnRevelm) this.has_revelmed = true;
  }

  override update(record: object): void {
    super.update(record);
    this.tieQuotedPost();
  }

  override get _list(): ModelList | null {
    return super._list;
  }

  override set _list(list: ModelList | null) {
    super._list = list;
    if (this.revelm_object) this.revelm_object._list = list;
  }

  get text(): string {
    return this.message || this.description || '';
  }

  getExternalData(): ExternalHandle | undefined {
    const username = this.getOwner()?.username;
    return this.source && username ? getExternalHandle(username) : undefined;
  }

  hasMedia(): boolean {
    return (
      MEDIA_KINDS.includes(this.mediaKind) ||
      Boolean(this.perma_url && this.thumbnail_src) ||
      Boolean(this.paywall_thumbnail)
    );
  }

  hasVideo(): boolean {
    return this.mediaKind === 'video';
  }

  hasImage(): boolean {
    return this.mediaKind === 'image' || this.mediaKind === 'batch';
  }

  hasThumbnails(): boolean {
    if (this.thumbnail_src) return true;
    return Array.isArray(this.thumbnails) ? this.thumbnails.length > 0 : Boolean(this.thumbnails);
  }

  isGif(): boolean {
    return Boolean(this.firstPicture?.gif);
  }

  /** Open to members of the network's membership, which the viewer is not. */
  get isOnlyForMembers(): boolean {
    return this.site_membership && !this.site_membership_unlocked;
  }

  /** A picture stands in for what only members of the network's membership see. */
  get hasSiteMembershipPaywallThumbnail(): boolean {
    return this.isOnlyForMembers && Boolean(this.paywall_thumbnail);
  }

  /**
   * Gives a picture of the post a place of its own in the cache of the device. What the server sends
   * depends on who asks, and on whether they have paid: an address alone does not tell that.
   */
  withCacheKey(source: ThumbSource, name = source.uri): ThumbSource {
    const lock = this.paywall || this.isOnlyForMembers ? 'locked' : 'open';
    return { ...source, cacheKey: `${serviceLocator.session.guid}-${lock}-${name}` };
  }

  /** The still picture of the post. */
  getThumbSource(size: ThumbSize = 'medium'): ThumbSource {
    const { guid, entity_guid } = this;
    const fromServer = (uri: string, name?: string) =>
      this.withCacheKey(serviceLocator.api.mediaSource(uri), name);
    // The record of a link without a picture may hold null.
    const thumbnail_src = this.thumbnail_src ?? '';
    const shownSize = this.isGif() ? 'xlarge' : size;

    if (this.perma_url) {
      const isComment = this.type === 'comment';
      return fromServer(isComment ? thumbnail_src : mediaProxyUrl(thumbnail_src));
    }
    if (this.type === 'object' && this.subtype === 'image' && thumbnail_src) {
      return fromServer(thumbnail_src);
    }
    const thumbnail = Array.isArray(this.thumbnails) ? undefined : this.thumbnails?.[shownSize];
    if (thumbnail) return fromServer(thumbnail, guid + shownSize);

    if (!this.paywall && !this.paywall_unlocked) {
      const pictureGuid = this.mediaKind === 'batch' ? entity_guid : guid;
      return fromServer(VELMS_CDN_URI + path`fs/v1/thumbnail/${pictureGuid}/${shownSize}`);
    }
    // The main server knows who may see it; the owner always may.
    const unlocked = this.isOwner() ? '?unlock_paywall=1' : '';
    return fromServer(APP_URI + path`fs/v1/thumbnail/${entity_guid || guid}` + unlocked);
  }

  /** Whether the post is covered until the viewer asks to see it. */
  shouldBeBlured(): boolean {
    if (serviceLocator.session.getUser().mature) return false;
    if (this.nsfw?.some((reason) => COVERED_REASONS.includes(reason))) return true;
    if (this.flags) return Boolean(this.flags.mature);
    // A record may hold null here, for "see the picture".
    if (this.mature != null) return this.mature;
    const data = this.firstPicture ?? (this.custom_data as MediaData | null | undefined);
    return Boolean(data?.mature);
  }

  /** Whether it is covered now. */
  isCovered(): boolean {
    return this.shouldBeBlured() && !this.mature_visibility;
  }

  toggleMatureVisibility(): void {
    if (GOOGLE_PLAY_STORE) {
      showNotification(serviceLocator.i18n.t('activity.notSafeComment'));
      return;
    }
    runInAction(() => {
      this.mature_visibility = !this.mature_visibility;
      if (this.revelm_object) this.revelm_object.mature_visibility = this.mature_visibility;
    });
  }

  /** Nothing for a post that no membership opens. */
  getLockType(): LockType | undefined {
    const tier = this.supportTier;
    return tier && getLockType(tier);
  }

  isLocked(): boolean {
    if (this.isOwner() || this.hasVideo() || !this.paywall) return false;
    return Boolean(this.supportTier || this.wire_threshold?.min);
  }

  /**
   * Asks the server to open the post, which then shows in place. Answers the open post's record, false
   * if the viewer has no right to it, and -1 if that could not be found out.
   *
   * @param isStillThere whether the viewer still wants to be taken to the blog that the post leads to
   * @param hasPaid whether the viewer has just paid for it, which may take the server a while to book
   */
  async unlock(
    isSilent = false,
    isStillThere = () => true,
    hasPaid = false,
  ): Promise<EntityRecord | false | -1> {
    try {
      const record = await serviceLocator.resolve('wire').unlock(this.guid);
      if (record) updateAll(this, { paywall: '', ...record });
      else if (hasPaid) tellOfBooking();
      const { entity_guid, guid, perma_url } = this;
      // A blog itself is read where it was unlocked.
      const leadsToBlog = entity_guid && entity_guid !== guid && perma_url?.startsWith(APP_URI);
      if (leadsToBlog && isStillThere()) {
        serviceLocator.navigation.push('BlogView', { guid: entity_guid, unlock: true });
      }
      return record;
    } catch (failure) {
      if (!isSilent && isNetworkError(failure)) warnUnreachable();
      if (!isApiError(failure)) return -1;
      if (!isSilent) showNotification(failure.message, 'warning', 3000);
      // A server in trouble has refused nothing: a member who has paid must not be asked to pay again.
      return failure.status >= 500 ? -1 : false;
    }
  }

  /** Opens the post, or the screen on which the viewer can pay for it. */
  async unlockOrPay(): Promise<void> {
    const isStillThere = rememberPlace();
    const isSameAccount = new LoadGuard().start();
    const record = await this.unlock(true, isStillThere);
    if (record === -1 && isSameAccount()) warnUnreachable();
    if (record !== false || !isStillThere()) return;
    const lockType = this.getLockType();
    if (!lockType) return;
    const onComplete = () => this.unlock(false, undefined, true);
    const { navigation } = serviceLocator;
    if (lockType === 'zuro') {
      const support_tier = this.supportTier;
      navigation.push('UpgradeScreen', { support_tier, entity: this, onComplete });
    } else {
      navigation.push('JoinMembershipScreen', { entity: this, onComplete });
    }
  }

  /** Pins the post to the top of its owner's channel, or takes it down. */
  async togglePin(): Promise<void> {
    if (!this.isOwner()) return;
    try {
      await change(this, pinned, !this.pinned);
    } catch (failure) {
      if (!isHandled(failure)) showAlert(serviceLocator.i18n.t('errorPinnedPost'));
    }
  }

  async deleteEntity(): Promise<void> {
    const { guid } = this;
    const isGone = async () => ((await findPost(guid)) ? undefined : true);
    await this.leaveWith(deliver<unknown>(() => deleteItem(guid), isGone));
    updateAll(this, { is_deleted: true });
    this.removeFromList();
    BaseModel.events.emit('deleteEntity', this);
  }

  /** Hides the post from the viewer's feeds. */
  async hideEntity(): Promise<void> {
    const hide = () => hidePost(this.guid);
    // No record tells whether it is hidden, but it can be hidden twice.
    await this.leaveWith(deliver(hide, hide));
    this.removeFromList();
    BaseModel.events.emit('hideEntity', this);
  }

  /** Passes the post on to the viewer's subscribers. */
  async revelm(): Promise<void> {
    this.has_revelmed ??= false;
    await this.orLog(change(this, revelmed, true));
  }

  /** Takes the viewer's repost of the post back. */
  async deleteRevelm(): Promise<void> {
    const undo = async () => {
      await undoRevelm(this.guid);
      return true;
    };
    // An admin takes back the reposts of others too. No record tells, but it can be done twice.
    const undone = this.has_revelmed ? change(this, revelmed, false) : deliver(undo, undo);
    const isGone = this.canUndoRevelm();
    await (isGone ? this.leaveWith(undone) : this.orLog(undone));
    if (isGone) this.removeFromList();
    BaseModel.events.emit('deleteRevelm', this);
    // The post's own screen still shows it.
    if (isGone) this.revelm_users = [];
  }

  /** Whether the post is shown for a repost that the viewer can take back. Admins can for others. */
  canUndoRevelm(): boolean {
    return (
      this.isOwnRevelm ||
      (Boolean(this.revelm_users?.length) && serviceLocator.session.getUser().isAdmin())
    );
  }

  /** Whether the viewer has reposted the post; asks the server once. */
  async hasRevelmed(): Promise<boolean> {
    const answer = this.has_revelmed ?? (await fetchHasRevelmed(this.guid).catch(() => undefined));
    // The viewer may have reposted it, or taken that back, meanwhile.
    this.has_revelmed ??= answer;
    return this.has_revelmed ?? false;
  }

  setHasRevelmed(hasRevelmed: boolean): void {
    this.has_revelmed = hasRevelmed;
  }

  /** Starts or stops telling the viewer of what happens to the post. */
  async toggleFollow(): Promise<void> {
    await this.orLog(change(this, followed, !this['is:following']));
  }

  override async blockOwner(): Promise<void> {
    await super.blockOwner();
    if (this.getOwner()?.blocked) await this._list?.refresh();
  }

  override async unblockOwner(): Promise<void> {
    await super.unblockOwner();
    if (!this.getOwner()?.blocked) await this._list?.refresh();
  }

  /** The feed lists tell when the post comes onto the screen and when it goes. */
  setVisible(isVisible: boolean): void {
    if (isVisible) {
      (this._metrics ??= new PostMetrics(this)).follow();
    } else {
      this._metrics?.stop();
      this._metrics = undefined;
    }
    // Comes last: a screen that shows the post may answer that it is still there.
    runInAction(() => {
      this.is_visible = isVisible;
      if (this.revelm_object) this.revelm_object.is_visible = isVisible;
    });
  }

  setCollapsed(isCollapsed = true): void {
    this._collapsed = isCollapsed;
    this._list?.updateEntity?.(this.guid, this);
  }

  setEdited(edited: string): void {
    this.edited = edited;
  }

  incrementCommentsCounter(): void {
    this['comments:count'] = toCount(this['comments:count']) + 1;
  }

  decrementCommentsCounter(): void {
    this['comments:count'] = toCount(this['comments:count']) - 1;
  }

  /** Where the server tells of new votes for the post. */
  get metricsRoom(): string {
    return `entity:metrics:${this.entity_guid || this.guid}`;
  }

  private get isOwnRevelm(): boolean {
    return this.revelm_users?.some(({ guid }) => guid === serviceLocator.session.guid) ?? false;
  }

  private get mediaKind(): string | undefined {
    return this.custom_type || this.subtype;
  }

  private get firstPicture(): PictureData | undefined {
    return Array.isArray(this.custom_data) ? this.custom_data[0] : undefined;
  }

  private get supportTier(): SupportTier | undefined {
    return this.wire_threshold?.support_tier;
  }

  /** What is quoted is in the same list, and on the screen as long as the post is. */
  private tieQuotedPost(): void {
    if (!this.revelm_object) return;
    this.revelm_object._list = this._list;
    this.revelm_object.is_visible = this.is_visible;
  }

  /** The viewer sees the post go at once, and come back if the server refuses it. */
  private async leaveWith(request: Promise<unknown>): Promise<void> {
    this.is_leaving = true;
    BaseModel.events.emit('leaving', this);
    try {
      await this.orLog(request);
    } catch (failure) {
      this.is_leaving = false;
      throw failure;
    }
  }

  private async orLog(request: Promise<unknown>): Promise<void> {
    try {
      await request;
    } catch (failure) {
      serviceLocator.log.exception('[ActivityModel]', failure);
      throw failure;
    }
  }
}

const revelmed: Changeable<ActivityModel> = {
  get: ({ has_revelmed }) => Boolean(has_revelmed),
  fields: ['has_revelmed', 'revelms'],
  show(post, isRevelmed) {
    // Before the server was asked, its number counts the repost already.
    if (post.has_revelmed === !isRevelmed) {
      post.revelms = Math.max(0, toCount(post.revelms) + (isRevelmed ? 1 : -1));
    }
    post.has_revelmed = isRevelmed;
  },
  async send({ guid }, isRevelmed) {
    if (!isRevelmed) return undoRevelm(guid);
    const record = await revelmPost(guid);
    if (record) {
      BaseModel.events.emit('newPost', ActivityModel.create({ ...record, has_revelmed: true }));
    }
    return record;
  },
  fetch: async ({ guid }) => Boolean(await fetchHasRevelmed(guid)),
};

function tellOfBooking(): void {
  const { i18n } = serviceLocator;
  const message = i18n.t('wire.pleaseTryUnlockingMessage');
  showAlert(i18n.t('wire.weHaveReceivedYourTransaction'), message);
}

function warnUnreachable(): void {
  showNotification(serviceLocator.i18n.t('cantReachServer'), 'warning', 3000);
}

observeFields(ActivityModel, {
  time_created: '',
  message: '',
  title: '',
  edited: '0',
  pinned: false,
  paywall: '',
  'comments:count': undefined,
  revelms: 0,
  quotes: 0,
  has_revelmed: undefined,
  revelm_users: undefined,
  'is:following': undefined,
  mature_visibility: false,
  seen: undefined,
  is_leaving: false,
  is_deleted: undefined,
});
observeFields(ActivityModel, { is_visible: false });
bindOperations(ActivityModel, 'toggleMatureVisibility', 'getLockType');
