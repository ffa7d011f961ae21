import type { Guid, Seconds } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

/** What the network gives a member for a day. */
interface Reward {
  guid: Guid;
  member_guid: Guid;
  type: 'engagement' | 'holding' | 'liquidity' | 'welcome';
  amount: number;
  time_created: Seconds;
}

export interface TokenMovement {
  guid: Guid;
  contract: `offchain:${'reward' | 'wire' | 'boost' | 'supervelm' | 'withdraw'}`;
  /** Below 0 for what was spent. */
  amount: number;
  time_created: Seconds;
  reward_type?: Reward['type'];
  sender_guid?: Guid;
  receiver_guid?: Guid;
}

const WELCOME_TOKENS = 100;

/** Everything that moves a member's tokens, so that the balance is always the sum of it. */
export class TokenLedger extends Table<Reward> {
  constructor(private readonly state: SandboxState) {
    super('Reward');
  }

  rewardsOf(member: Guid): Reward[] {
    const welcome: Reward = {
      guid: `welcome-${member}`,
      member_guid: member,
      type: 'welcome',
      amount: WELCOME_TOKENS,
      time_created: this.state.members.get(member).time_created,
    };
    return [welcome, ...this.all().filter(({ member_guid }) => member_guid === member)];
  }

  /** The newest first. */
  of(member: Guid): TokenMovement[] {
    const rewards = this.rewardsOf(member).map(
      ({ guid, type, amount, time_created }): TokenMovement => ({
        guid,
        contract: 'offchain:reward',
        reward_type: type,
        amount,
        time_created,
      }),
    );
    const wires = this.state.wires
      .of(member)
      .filter(({ method }) => method === 'offchain')
      .map(
        ({ guid, contract, sender_guid, receiver_guid, amount, time_created }): TokenMovement => ({
          guid,
          contract: contract ?? 'offchain:wire',
          amount: sender_guid === member ? -amount : amount,
          time_created,
          sender_guid,
          receiver_guid,
        }),
      );
    const offers = this.state.supervelms
      .paidInTokens(member)
      .map(({ guid, sender_guid, receiver_guid, ...offer }): TokenMovement => ({
        guid,
        contract: 'offchain:supervelm',
        amount: sender_guid === member ? -offer.payment_amount : offer.payment_amount,
        time_created: offer.created_timestamp,
        sender_guid,
        receiver_guid,
      }));
    const withdrawals = this.state.withdrawals
      .of(member)
      .filter(({ status }) => !['failed', 'rejected'].includes(status))
      .map(({ guid, amount, time_created }): TokenMovement => ({
        guid,
        contract: 'offchain:withdraw',
        amount: -amount,
        time_created,
      }));
    return [...wires, ...offers, ...rewards, ...withdrawals].sort(
      (a, b) => b.time_created - a.time_created,
    );
  }

  balance(member: Guid): number {
    return this.of(member).reduce((sum, { amount }) => sum + amount, 0);
  }

  /** Refuses to let a member spend more than they have. */
  checkFunds(member: Guid, amount: number): void {
    if (amount > this.balance(member)) throw new Refusal(400, 'You have insufficient tokens');
  }
}

/** Tokens travel in their smallest unit, of which 10^18 make one: as a text, since no number can hold them. */
export function toBaseUnits(tokens: number): string {
  return String(BigInt(Math.round(tokens * 1e6)) * 10n ** 12n);
}
