/*
 * Keeps payments between members in one table and decides from it who may open a locked post. Both
 * send and spend add a row after the token ledger has been asked about funds, but only send
 * notifies the receiver. For a locked post, unlock has hasPaid search the viewer's rows and
 * records a success in the posts' own unlocked table.
 */
import { NETWORK_CHANNELS } from '../data/network';
import type { Activity, Guid, Seconds } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';
import { toBaseUnits } from './TokenLedger';

/** A payment from one member to another. */
export interface Wire {
  guid: Guid;
  sender_guid: Guid;
  receiver_guid: Guid;
  method: 'usd' | 'offchain';
  /** What tokens were paid for; by default to a member. */
  contract?: 'offchain:boost';
  /** Dollars or tokens. */
  amount: number;
  /** Monthly, until it is cancelled. */
  recurring: boolean;
  time_created: Seconds;
}

export class Wires extends Table<Wire> {
  constructor(private readonly state: SandboxState) {
    super('Payment');
  }

  /** The newest first. */
  of(member: Guid): Wire[] {
    // filter makes a new array, so reverse leaves the order of the table alone.
    return this.all()
      .filter(({ sender_guid, receiver_guid }) => [sender_guid, receiver_guid].includes(member))
      .reverse();
  }

  send(sender: Guid, receiver: Guid, fields: Pick<Wire, 'method' | 'amount' | 'recurring'>): Wire {
    this.state.members.get(receiver);
    if (sender === receiver) throw new Refusal(400, 'You can not pay yourself');
    // Comes before add, so a throw here leaves neither a payment nor a notification. Dollars have
    // no balance to check.
    if (fields.method === 'offchain') this.state.tokenLedger.checkFunds(sender, fields.amount);
    const wire = this.add({
      guid: this.state.newGuid(),
      sender_guid: sender,
      receiver_guid: receiver,
      time_created: this.state.now(),
      ...fields,
    });
    // Dollars are reported in whole cents. Rounding matters: 19.99 * 100 gives 1998.9999999999998,
    // which becomes 1999.
    const { amount, method } = fields;
    this.state.notifications.send({
      type: 'wire_received',
      from: sender,
      to: receiver,
      about: receiver,
      data:
        method === 'usd'
          ? { method, amount: Math.round(amount * 100) }
          : { method: 'tokens', amount: toBaseUnits(amount) },
    });
    return wire;
  }

  /** Tokens that a member pays to the network for a boost. */
  spend(sender: Guid, amount: number): void {
    this.state.tokenLedger.checkFunds(sender, amount);
    this.add({
      guid: this.state.newGuid(),
      sender_guid: sender,
      receiver_guid: NETWORK_CHANNELS.zuro,
      method: 'offchain',
      contract: 'offchain:boost',
      amount,
      recurring: false,
      time_created: this.state.now(),
    });
  }

  cancel(sender: Guid, guid: Guid): void {
    const wire = this.get(guid);
    if (wire.sender_guid !== sender) throw new Refusal(403, 'This is not your payment');
    // The row stays, so its amount still counts where payments are summed, but a public support
    // tier no longer accepts it.
    wire.recurring = false;
  }

  /** Opens a locked post to whoever has paid its owner enough. */
  unlock(viewer: Guid, post: Activity): void {
    if (this.state.posts.isUnlocked(post, viewer)) return;
    if (!post.wire_threshold || !this.hasPaid(viewer, post.owner_guid, post.wire_threshold)) {
      throw new Refusal(403, 'You have not paid for this post');
    }
    this.state.posts.unlocked.set(viewer, post.guid, true);
  }

  private hasPaid(
    viewer: Guid,
    owner: Guid,
    threshold: NonNullable<Activity['wire_threshold']>,
  ): boolean {
    // Drops what the owner paid to the viewer, which of returns as well.
    const paid = this.of(viewer).filter(({ receiver_guid }) => receiver_guid === owner);
    if ('support_tier' in threshold) {
      const tier = threshold.support_tier;
      // One payment must reach the price by itself: for a tier of 10 dollars, two of 5 do not do.
      return paid.some(
        ({ method, recurring, amount }) =>
          (recurring || !tier.public) &&
          amount >= Number(method === 'usd' ? tier.usd : tier.tokens),
      );
    }
    const method = threshold.type === 'money' ? 'usd' : 'offchain';
    const amounts = paid.filter((wire) => wire.method === method).map(({ amount }) => amount);
    // Here payments of the same method add up: 4 and 6 reach a minimum of 10.
    return amounts.reduce((sum, amount) => sum + amount, 0) >= threshold.min;
  }
}
