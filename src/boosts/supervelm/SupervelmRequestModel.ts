import { PaymentType, ReplyType } from '@/composer/store/SupervelmOffer';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { abbrev } from '@/kit/controls/abbrev';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';
import { observeFields } from '@/models/entities/observeFields';
import type { EntityRecord } from '@/models/entities/records';
import { updateAll } from '@/models/entities/viewerChanges';
import { deliver } from '@/network/changes/deliver';
import { path } from '@/network/rest/path';
import { SupervelmRequestStatus } from './SupervelmRequestStatus';

const SEVEN_DAYS = 7 * 24 * 60 * 60;

/** Money or tokens that one member offers another for a reply to a post. */
export class SupervelmRequestModel extends BaseModel {
  /** The post that is to be replied to, which may be gone. */
  entity?: ActivityModel | null;
  activity_guid = '';
  sender_guid = '';
  receiver_guid = '';
  receiver_entity: { username: string } | null = null;
  /** In dollars or tokens. */
  payment_amount = 0;
  payment_method = PaymentType.cash;
  reply_type = ReplyType.text;
  /** The reply has to be posted to Twitter too. */
  twitter_required = false;
  /** In seconds since 1970. */
  created_timestamp = 0;
  /** How long the receiver can reply, in seconds. */
  expiry_threshold = SEVEN_DAYS;

  status!: SupervelmRequestStatus;
  /** The post that replies; a live reply has none. */
  reply_activity_guid?: string | null;
  /** Above 0 while an answer is on its way to the server. */
  isLoading!: number;

  override childModels() {
    return { entity: ActivityModel };
  }

  override async fetchRecord(): Promise<EntityRecord> {
    const [record] = await serviceLocator.api.get<[EntityRecord]>(
      path`api/v3/supervelm/${this.guid}`,
    );
    return record;
  }

  get formattedAmount(): string {
    const amount = abbrev(this.payment_amount, 2);
    return this.payment_method === PaymentType.cash ? `$${amount}` : `${amount} token`;
  }

  get formattedExpiration(): string {
    const timeLeft = this.getExpiry() - Date.now();
    return timeLeft > 0 ? serviceLocator.i18n.duration(timeLeft) : 'Expired';
  }

  isExpired(): boolean {
    return this.getExpiry() < Date.now();
  }

  isOpen(): boolean {
    return this.status === SupervelmRequestStatus.CREATED && !this.isExpired();
  }

  /** A post that is gone can not be quoted any more. */
  canBeAccepted(): boolean {
    return Boolean(this.entity) || this.reply_type === ReplyType.live;
  }

  viewReply(): void {
    const { reply_activity_guid: guid } = this;
    if (guid) serviceLocator.navigation.push('Activity', { guid });
  }

  setReplyGuid(guid: string): void {
    updateAll(this, { reply_activity_guid: guid });
  }

  setStatus(status: SupervelmRequestStatus): void {
    updateAll(this, { status });
  }

  /** Declines the offer. Never fails. */
  async reject(): Promise<void> {
    if (await this.answer('reject', SupervelmRequestStatus.REJECTED)) {
      showNotification(serviceLocator.i18n.t('supervelm.rejected'), 'info');
    }
  }

  /** Accepts an offer that is answered elsewhere, and not by a post. Never fails; tells whether it has. */
  acceptLive(): Promise<boolean> {
    return this.answer('accept-live', SupervelmRequestStatus.ACCEPTED);
  }

  private async answer(
    action: 'reject' | 'accept-live',
    status: SupervelmRequestStatus,
  ): Promise<boolean> {
    if (this.isLoading) return false;
    this.isLoading = 1;
    try {
      await deliver(
        () => serviceLocator.api.post(path`api/v3/supervelm/${this.guid}/${action}`),
        async () => (await this.fetchRecord()).status === status || undefined,
      );
      this.setStatus(status);
      return true;
    } catch (failure) {
      if (isHandled(failure)) return false;
      // Whoever has answered on another phone, or has been kept waiting, finds the offer closed.
      const held = await this.fetchRecord().catch(() => undefined);
      if (held) updateAll(this, held);
      if (held?.status === status) return true;
      showNotification(serviceLocator.i18n.t('errorMessage'), 'danger');
      return false;
    } finally {
      this.isLoading = 0;
    }
  }

  /** In milliseconds since 1970. */
  private getExpiry(): number {
    return (this.created_timestamp + this.expiry_threshold) * 1000;
  }
}

observeFields(SupervelmRequestModel, {
  status: SupervelmRequestStatus.PENDING,
  reply_activity_guid: undefined,
  isLoading: 0,
});
