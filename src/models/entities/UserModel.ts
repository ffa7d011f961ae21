import { GOOGLE_PLAY_STORE, VELMS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { path } from '@/network/rest/path';
import { BaseModel } from './BaseModel';
import { bindOperations } from './bindOperations';
import { autoplayOff, blocked, subscribed } from './changeables';
import { getExternalHandle, type ExternalHandle } from './getExternalHandle';
import { observeFields } from './observeFields';
import type { EntityRecord, SocialProfile } from './records';
import { change } from './viewerChanges';

export const USER_MODE_OPEN = 0;
export const USER_MODE_MODERATED = 1;
export const USER_MODE_CLOSED = 2;

export type AvatarSize = 'tiny' | 'small' | 'medium' | 'large' | 'master';

interface TipReward {
  amount: number;
  description: string;
}

/** A channel: the public side of a member. The signed-in member is one too. */
export class UserModel extends BaseModel {
  name!: string;
  briefdescription!: string;
  city?: string;
  dob?: string;
  eth_wallet = '';
  time_updated = '';
  /** Changes with the avatar and the banner, so that no cache answers with an old one. */
  icontime?: string | number;
  carousels?: { src: string }[] | false;
  social_profiles!: readonly SocialProfile[];
  tags!: readonly string[];
  /** Reasons for which the channel is explicit. */
  nsfw: number[] = [];
  is_mature?: boolean;
  is_admin = false;
  /** Takes part in early releases. */
  canary = false;
  verified = false;
  founder = false;
  rewards = false;
  /** How the channel takes dollars, if it does. */
  merchant?: { id?: string; service: string } | false;
  /** Ways to earn money that the member takes part in. */
  programs?: string[];
  banned?: 'yes' | 'no';
  last_accepted_tos = 0;
  subscriptions_count = 0;
  /** The channel subscribes to the viewer. */
  subscriber = false;
  /** The network that the member belongs to, if it is another one. */
  source?: string;
  supervelm_settings?: { min_cash: number; min_offchain_tokens: number };
  liquidity_spot_opt_out?: boolean | 0 | 1;

  zuro!: boolean;
  pro!: boolean;
  mode!: number;
  email_confirmed!: boolean;
  /** The viewer wants to see the explicit channel. */
  mature_visibility!: boolean;
  disable_autoplay_videos?: boolean;
  disabled_boost?: boolean;
  /** By the viewer. */
  blocked?: boolean;
  /** The viewer subscribes to the channel. */
  subscribed?: boolean;
  subscribers_count?: number;
  impressions?: number;
  wire_rewards?: { rewards?: { money?: TipReward[]; tokens?: TipReward[] } };
  /** Roles in the group whose members are listed. */
  'is:owner'?: boolean;
  'is:moderator'?: boolean;

  /** Whether it is the viewer's own channel. */
  override isOwner(): boolean {
    return serviceLocator.session.guid === this.guid;
  }

  /** The server keeps the channel from the viewer: it is banned, or has blocked them. */
  isClosed(): boolean {
    return (this.permissions as { permissions?: unknown[] }).permissions?.length === 0;
  }

  isSubscribed(): boolean {
    return Boolean(this.subscribed);
  }

  isOpen(): boolean {
    return this.mode === USER_MODE_OPEN;
  }

  isAdmin(): boolean {
    return this.is_admin;
  }

  isNSFW(): boolean {
    return Boolean(this.nsfw?.length || this.is_mature);
  }

  shouldShowMaskNSFW(): boolean {
    return (
      this.isNSFW() &&
      !serviceLocator.session.getUser().mature &&
      !this.isOwner() &&
      !this.mature_visibility
    );
  }

  toggleMatureVisibility(): void {
    if (!GOOGLE_PLAY_STORE) this.mature_visibility = !this.mature_visibility;
  }

  override async fetchRecord(): Promise<EntityRecord> {
    return (await serviceLocator.resolve('channel').load(this.guid)).channel;
  }

  /** Subscribes or unsubscribes: on the screen at once. */
  async toggleSubscription(): Promise<void> {
    if (await change(this, subscribed, !this.subscribed)) {
      BaseModel.events.emit('toggleSubscription', { user: this, shouldUpdateFeed: false });
    }
  }

  /** Blocks or unblocks the channel. Never fails. */
  async toggleBlock(isBlocked = !this.blocked): Promise<void> {
    try {
      await change(this, blocked, isBlocked);
    } catch (failure) {
      serviceLocator.log.exception('[ChannelStore] toggleBlock', failure);
    }
  }

  getAvatarSource(size: AvatarSize = 'medium') {
    const { guid, icontime = '' } = this;
    return serviceLocator.api.mediaSource(VELMS_CDN_URI + path`icon/${guid}/${size}/${icontime}`);
  }

  getBannerSource() {
    const { guid, icontime = '' } = this;
    const banner = this.carousels && this.carousels[0];
    return serviceLocator.api.mediaSource(
      banner ? banner.src + icontime : VELMS_CDN_URI + path`fs/v1/banners/${guid}/fat/${icontime}`,
    );
  }

  /** Whether an avatar was ever uploaded. */
  hasAvatar(): boolean {
    return String(this.icontime) !== String(this.time_created);
  }

  /** What the member is called where there is room for one name: some have none but the username. */
  get shownName(): string {
    return this.name || this.username;
  }

  getExternalData(): ExternalHandle | undefined {
    return this.source ? getExternalHandle(this.username) : undefined;
  }

  /** Answers whether the server has taken the member's address for confirmed. */
  async confirmEmailCode(): Promise<boolean> {
    try {
      await serviceLocator.api.post('api/v3/email/confirm');
      this.setEmailConfirmed(true);
      const notices = serviceLocator.resolve('inFeedNotices');
      notices.markAsCompleted('verify-email');
      void notices.load();
      return true;
    } catch {
      return false;
    }
  }

  setMode(mode: number): void {
    this.mode = mode;
  }

  setMature(isShown: boolean): void {
    this.mature = isShown;
  }

  setEmailConfirmed(isConfirmed: boolean): void {
    this.email_confirmed = isConfirmed;
  }

  toggleDisabledBoost(isDisabled: boolean): void {
    this.disabled_boost = isDisabled;
  }

  setLiquiditySpotOptOut(isOut: boolean): void {
    this.liquidity_spot_opt_out = isOut;
  }

  /** A purchase is complete; the server knows of it already. */
  toggleZuro(): void {
    this.zuro = !this.zuro;
  }

  togglePro(): void {
    this.pro = !this.pro;
  }

  toggleDisableAutoplayVideos(): void {
    void this.saveAutoplay(!this.disable_autoplay_videos);
  }

  private async saveAutoplay(isDisabled: boolean): Promise<void> {
    try {
      if (!(await change(this, autoplayOff, isDisabled))) return;
      showNotification(serviceLocator.i18n.t('settings.autoplay.saved'));
    } catch (failure) {
      if (isHandled(failure)) return;
      showNotification(
        failure instanceof Error ? failure.message : String(failure),
        'danger',
        3000,
      );
    }
  }
}

observeFields(UserModel, {
  city: undefined,
  dob: undefined,
  social_profiles: [],
  tags: [],
});
observeFields(UserModel, {
  name: '',
  briefdescription: '',
  icontime: undefined,
  carousels: undefined,
  zuro: false,
  pro: false,
  mode: USER_MODE_OPEN,
  email_confirmed: false,
  mature_visibility: false,
  disable_autoplay_videos: undefined,
  disabled_boost: undefined,
  blocked: undefined,
  subscribed: undefined,
  subscribers_count: undefined,
  impressions: undefined,
  wire_rewards: undefined,
  'is:owner': undefined,
  'is:moderator': undefined,
});
bindOperations(UserModel, 'isOwner', 'toggleSubscription');
