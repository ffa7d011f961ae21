import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { BaseModel } from '@/models/entities/BaseModel';
import { observeFields } from '@/models/entities/observeFields';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { updateAll } from '@/models/entities/viewerChanges';
import { deliver } from '@/network/changes/deliver';
import {
  type BoostPaymentMethod,
  type BoostRejectionReason,
  BoostStatus,
  type BoostTargetLocation,
} from '../boostEnums';
import { getSingleBoost, revokeBoost } from './boostsApi';

const REVOKED: readonly unknown[] = [
  BoostStatus.REFUND_IN_PROGRESS,
  BoostStatus.REFUND_PROCESSED,
  BoostStatus.CANCELLED,
];

/** The promotion of a post, a channel or a group that a member has paid for. */
export class BoostModel extends BaseModel {
  static override readonly localFields = [...BaseModel.localFields, 'model'];

  boost_status!: BoostStatus;
  payment_method!: BoostPaymentMethod;
  /** For all days together, in dollars or tokens. */
  payment_amount!: number;
  duration_days!: number;
  /** In seconds since 1970, as the next one. */
  created_timestamp!: number;
  approved_timestamp?: number | null;
  target_location!: BoostTargetLocation;
  rejection_reason?: BoostRejectionReason | null;
  /** What is promoted, unless it is gone. */
  entity?: EntityRecord | null;
  goal_button_text?: number | null;
  goal_button_url?: string | null;
  summary?: { views_delivered?: number; total_clicks?: number };
  ownerObj?: UserModel;
  destination?: UserModel;
  /** In a list, where the same boost may stand twice. */
  rowKey?: string;

  private model?: BaseModel;

  override childModels() {
    return { ownerObj: UserModel, destination: UserModel };
  }

  override async fetchRecord(): Promise<EntityRecord> {
    return (await getSingleBoost(this.guid))!;
  }

  /** One model for the card and the screen that it opens. A post has the button of the boost. */
  get mappedEntity(): BaseModel | undefined {
    const { entity, goal_button_text, goal_button_url } = this;
    if (!entity) return undefined;
    const record =
      entity.type === 'activity' ? { ...entity, goal_button_text, goal_button_url } : entity;
    return (this.model ??= serviceLocator.resolve('entities').mapToModel(record));
  }

  /** Takes the boost back, and the money with it. */
  async revoke(): Promise<void> {
    try {
      await deliver(
        () => revokeBoost(this.guid),
        async () => REVOKED.includes((await this.fetchRecord()).boost_status) || undefined,
      );
      updateAll(this, { boost_status: BoostStatus.REFUND_IN_PROGRESS });
    } catch (failure) {
      serviceLocator.log.exception('[BaseModel]', failure);
      if (isHandled(failure)) throw failure;
      // It may have been looked at meanwhile, and be on its way or over.
      const held = await this.fetchRecord().catch(() => undefined);
      if (held) updateAll(this, held);
      if (!REVOKED.includes(held?.boost_status)) throw failure;
    }
    showNotification(serviceLocator.i18n.t('notification.boostRevoked'), 'success');
  }
}

observeFields(BoostModel, { boost_status: BoostStatus.PENDING });
