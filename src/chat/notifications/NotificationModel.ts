import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AbstractModel } from '@/models/entities/AbstractModel';
import type { BaseModel } from '@/models/entities/BaseModel';
import { observeFields } from '@/models/entities/observeFields';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { token } from '@/models/services/token';
import { NOTIFICATION_KINDS, type NotificationKind } from './notificationKinds';
import { NotificationType } from './NotificationType';

/** What a notification is about: a post, a comment, a channel, a group, a boost or an offer. */
export interface NotificationEntity extends Partial<EntityRecord> {
  owner_guid?: string;
  /** Of a group. */
  name?: string;
  /** Of a comment: the post that it stands under. */
  entity_guid?: string;
  /** Of a comment: its text. */
  description?: string;
  /** Of an accepted offer: the post that replies. */
  reply_activity_guid?: string;
  /** Of a boost: what is promoted. */
  entity?: EntityRecord | null;
}

interface NotificationData {
  /** Of a payment. Tokens come in base units, money in cents. */
  method?: 'tokens' | 'usd';
  amount?: number | string;
  is_reply?: boolean;
  tokens_formatted?: string;
  amount_usd?: string;
  comment_urn?: string;
  comment_excerpt?: string;
  /** 2: beside the feeds. */
  boost_location?: number;
  gift_card?: { claimCode?: string };
}

/** Something that the member is told, and the parts of the sentence that tells it. */
export class NotificationModel extends AbstractModel {
  urn!: string;
  type!: NotificationType;
  /** Who did it. */
  from?: UserModel;
  to_guid?: string;
  entity?: NotificationEntity | null;
  data?: NotificationData;
  /** Others who did the same. */
  merged_from?: UserModel[];
  merged_count?: number;
  /** In seconds since 1970. */
  created_timestamp!: number;
  /** The member has seen it. */
  read?: boolean;

  private model?: BaseModel;

  override childModels() {
    return { from: UserModel };
  }

  /** A newer server may send types that this app does not know. */
  isOfNotificationType(): boolean {
    return Object.hasOwn(NOTIFICATION_KINDS, this.type);
  }

  get kind(): Partial<NotificationKind> {
    return this.isOfNotificationType() ? NOTIFICATION_KINDS[this.type] : {};
  }

  /**
   * The post, channel or group that it is about. There is one model for the row and the screen that it
   * opens, so that what the member does to it shows in both. A boost is about what it promotes.
   */
  get mappedEntity(): BaseModel | undefined {
    const { entity, type } = this;
    const isBoost = type.startsWith('boost_') && entity && 'entity' in entity;
    const record = isBoost ? entity.entity : entity;
    if (!record?.type || record.type === 'comment') return undefined;
    return (this.model ??= serviceLocator.resolve('entities').mapToModel(record));
  }

  get hasMerged(): boolean {
    return Boolean(this.merged_count && this.merged_from?.[0]);
  }

  /** Whoever it is about stands behind the verb. */
  get isImperative(): boolean {
    return this.type === NotificationType.supervelm_expired;
  }

  get Subject(): string | undefined {
    return this.kind.isImpersonal ? '' : this.from?.shownName;
  }

  get Verb(): string {
    const { is_reply, tokens_formatted, amount_usd } = this.data ?? {};
    const verb =
      this.type === NotificationType.boost_rejected
        ? 'boost_rejected_v2'
        : is_reply
          ? 'reply'
          : this.type;
    return serviceLocator.i18n.t(`notification.verbs.${verb}`, {
      amount: tokens_formatted ?? amount_usd,
      TENANT,
    });
  }

  get Pronoun(): string {
    const { pronoun } = this.kind;
    if (pronoun === 'none') return '';
    if (pronoun === 'amount') return this.getPayment();
    return pronoun ?? (this.isAboutOwn() ? 'your' : 'their');
  }

  get Noun(): string {
    const { noun } = this.kind;
    if (noun) return noun === 'none' ? '' : noun;
    const { type, subtype, name } = this.entity ?? {};
    if (this.type === NotificationType.group_invite) return name || 'group';
    if (type === 'comment') return 'comment';
    if (type === 'user') return 'you';
    return (type === 'object' && subtype) || 'post';
  }

  private isAboutOwn(): boolean {
    const { guid } = serviceLocator.session;
    if (this.entity?.owner_guid === guid) return true;
    // Others tag the member in posts of their own.
    return this.to_guid === guid && this.type !== NotificationType.tag;
  }

  private getPayment(): string {
    const { method, amount = 0 } = this.data ?? {};
    if (method === 'tokens') return `you ${token(amount)} tokens`;
    if (method !== 'usd') return '';
    const cents = Math.round(Number(amount));
    return `you $${cents % 100 ? (cents / 100).toFixed(2) : cents / 100}`;
  }
}

observeFields(NotificationModel, { read: undefined });
