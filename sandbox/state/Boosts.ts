/*
 * Keeps the boosts that members buy for their posts or channels. Buying takes the payment first
 * and then adds a pending boost; only approved ones count as running, and only pending ones can be
 * cancelled by their owner.
 */
import type { Boost, Guid } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

/**
 * The payment method that spends the owner's tokens; the others pay in cash.
 */
const TOKENS = 2;
/** Stands for the gift cards of a member, however many they are. */
export const CREDITS = 'gift_card';

const PENDING = 1;
const APPROVED = 2;
const CANCELLED = 10;

export type BoostFields = Pick<
  Boost,
  | 'entity_guid'
  | 'target_location'
  | 'target_suitability'
  | 'payment_method'
  | 'daily_bid'
  | 'duration_days'
> &
  Partial<Pick<Boost, 'goal' | 'goal_button_text' | 'goal_button_url'>>;

export class Boosts extends Table<Boost> {
  constructor(private readonly state: SandboxState) {
    super('Boost');
  }

  /** The newest first. */
  of(owner: Guid): Boost[] {
    return this.newest().filter((boost) => boost.owner_guid === owner);
  }

  /** What is shown to the viewer at the moment. */
  running(location: Boost['target_location'], viewer: Guid | null): Boost[] {
    // Without a viewer the check for members who are kept apart is skipped.
    return this.newest().filter(
      (boost) =>
        boost.boost_status === APPROVED &&
        boost.target_location === location &&
        (!viewer || !this.state.members.areApart(viewer, boost.owner_guid)),
    );
  }

  /** @param source the saved card, or the credits, that pay in cash */
  buy(owner: Guid, fields: BoostFields, source?: string): Boost {
    const { cards, giftCards, wires } = this.state;
    // A daily bid of 5 for 3 days makes 15.
    const total = fields.daily_bid * fields.duration_days;
    // Made before paying, because the gift cards are given the guid of the boost they pay for.
    const guid = this.state.newGuid();
    // If a payment throws, `create` is not reached and no boost is left behind.
    if (fields.payment_method === TOKENS) wires.spend(owner, total);
    else if (source === CREDITS) giftCards.spend(owner, total, guid);
    else cards.charge(owner, source ?? '');
    return this.create(owner, fields, guid);
  }

  /**
   * Takes no payment itself. The fields are spread last, so a given goal replaces the null above
   * it.
   */
  create(owner: Guid, fields: BoostFields, guid = this.state.newGuid()): Boost {
    return this.add({
      guid,
      owner_guid: owner,
      boost_status: PENDING,
      payment_amount: fields.daily_bid * fields.duration_days,
      created_timestamp: this.state.now(),
      approved_timestamp: null,
      rejection_reason: null,
      goal: null,
      goal_button_text: null,
      goal_button_url: null,
      views_delivered: 0,
      total_clicks: 0,
      ...fields,
    });
  }

  cancel(viewer: Guid, guid: Guid): void {
    const boost = this.get(guid);
    // Ownership is checked before the status, so strangers get 403 whatever state the boost is in.
    if (boost.owner_guid !== viewer) throw new Refusal(403, 'This is not your boost');
    if (boost.boost_status !== PENDING) throw new Refusal(400, 'The boost can not be cancelled');
    boost.boost_status = CANCELLED;
  }

  private newest(): Boost[] {
    // Times are whole seconds; boosts of the same second keep their order from `all()`.
    return this.all().sort((a, b) => b.created_timestamp - a.created_timestamp);
  }
}
