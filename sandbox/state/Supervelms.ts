import type { Guid, Seconds } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

const CREATED = 1;
const ACCEPTED = 2;
const REJECTED = 4;
const LIVE = 3;
const TOKENS = 1;
const SEVEN_DAYS = 7 * 86_400;

/** Money or tokens that a member offers another for a reply to a post. */
export interface Supervelm {
  guid: Guid;
  activity_guid: Guid;
  sender_guid: Guid;
  receiver_guid: Guid;
  /** 1 open, 2 accepted, 3 revoked, 4 declined, 7 expired (and more). */
  status: number;
  payment_amount: number;
  /** 0 cash, 1 tokens. */
  payment_method: 0 | 1;
  /** 0 text, 1 picture, 2 clip, 3 live. */
  reply_type: number;
  twitter_required: boolean;
  created_timestamp: Seconds;
  /** How long the receiver can reply, in seconds. */
  expiry_threshold: Seconds;
  reply_activity_guid: Guid | null;
}

export type SupervelmFields = Pick<
  Supervelm,
  'receiver_guid' | 'payment_amount' | 'payment_method' | 'reply_type' | 'twitter_required'
>;

export class Supervelms extends Table<Supervelm> {
  constructor(private readonly state: SandboxState) {
    super('Supervelm');
  }

  /** Between the two it concerns, it is nobody else's business. */
  getVisible(viewer: Guid, guid: Guid): Supervelm {
    const offer = this.get(guid);
    if (viewer !== offer.sender_guid && viewer !== offer.receiver_guid) {
      throw new Refusal(403, 'This is not your offer');
    }
    return offer;
  }

  /** Refuses what the sender cannot offer, before there is a post. */
  check(sender: Guid, fields: SupervelmFields, card = ''): void {
    const { receiver_guid, payment_amount, payment_method } = fields;
    this.state.members.get(receiver_guid);
    if (sender === receiver_guid) throw new Refusal(400, 'You can not make yourself an offer');
    if (payment_method === TOKENS) this.state.tokenLedger.checkFunds(sender, payment_amount);
    else this.state.cards.charge(sender, card);
  }

  /** Those that have moved the tokens of a member. An open one keeps them back; a vain one returns them. */
  paidInTokens(member: Guid): Supervelm[] {
    return this.all().filter((offer) => {
      const { payment_method, receiver_guid, sender_guid, status } = offer;
      if (payment_method !== TOKENS) return false;
      if (status === ACCEPTED && receiver_guid === member) return true;
      return sender_guid === member && (status === ACCEPTED || this.isOpen(offer));
    });
  }

  /** The replies for which a member was paid in dollars. */
  earnedInCash(member: Guid): Supervelm[] {
    return this.all().filter(
      ({ payment_method, receiver_guid, status }) =>
        payment_method !== TOKENS && receiver_guid === member && status === ACCEPTED,
    );
  }

  offer(sender: Guid, post: Guid, fields: SupervelmFields): Supervelm {
    const offer = this.add({
      guid: this.state.newGuid(),
      activity_guid: post,
      sender_guid: sender,
      status: CREATED,
      created_timestamp: this.state.now(),
      expiry_threshold: SEVEN_DAYS,
      reply_activity_guid: null,
      ...fields,
    });
    this.tell('supervelm_created', sender, fields.receiver_guid, offer);
    return offer;
  }

  /** With the post that replies; a live reply has none. */
  accept(receiver: Guid, guid: Guid, reply: Guid | null): void {
    const offer = this.getOpen(receiver, guid);
    if (!reply && offer.reply_type !== LIVE) throw new Refusal(400, 'This offer needs a reply');
    Object.assign(offer, { status: ACCEPTED, reply_activity_guid: reply });
    this.tell('supervelm_accepted', receiver, offer.sender_guid, offer);
  }

  reject(receiver: Guid, guid: Guid): void {
    const offer = this.getOpen(receiver, guid);
    offer.status = REJECTED;
    this.tell('supervelm_rejected', receiver, offer.sender_guid, offer);
  }

  getOpen(receiver: Guid, guid: Guid): Supervelm {
    const offer = this.getVisible(receiver, guid);
    if (receiver !== offer.receiver_guid) throw new Refusal(403, 'This offer is not made to you');
    if (!this.isOpen(offer)) throw new Refusal(400, 'The offer is not open');
    return offer;
  }

  private isOpen({ status, created_timestamp, expiry_threshold }: Supervelm): boolean {
    return status === CREATED && created_timestamp + expiry_threshold > this.state.now();
  }

  private tell(type: string, from: Guid, to: Guid, { guid }: Supervelm): void {
    this.state.notifications.send({ type, from, to, about: guid });
  }
}
