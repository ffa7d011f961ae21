import type { Guid, Seconds } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';

export interface PayoutAccount {
  id: string;
  verified: boolean;
  /** Why nothing is paid out yet, if that is so. */
  requirements: { disabled_reason: string | null };
  bankAccount: { country: string; last4: string } | null;
  [field: string]: unknown;
}

export interface CashMovement {
  type: 'payout' | 'wire' | 'supervelm';
  /** Below 0 for what went to the member's bank. */
  cents: number;
  time_created: Seconds;
  sender_guid?: Guid;
}

/** The processor has not asked its questions yet. */
const UNANSWERED = 'requirements.past_due';

/** Where a payment processor sends what a member earns in dollars. */
export class PayoutAccounts {
  private readonly accounts = new Map<Guid, PayoutAccount>();
  private readonly payouts: { owner: Guid; cents: number; time_created: Seconds }[] = [];

  constructor(private readonly state: SandboxState) {}

  find(owner: Guid): PayoutAccount | undefined {
    return this.accounts.get(owner);
  }

  get(owner: Guid): PayoutAccount {
    const account = this.find(owner);
    if (!account) throw new Refusal(404, 'Account not found');
    return account;
  }

  /** Without fields the processor itself asks for them, on a page of its own. */
  open(owner: Guid, fields?: Record<string, unknown>): PayoutAccount {
    if (this.accounts.has(owner)) throw new Refusal(400, 'You already have an account');
    const account: PayoutAccount = {
      ...fields,
      id: `acct_${owner}`,
      verified: Boolean(fields),
      requirements: { disabled_reason: fields ? null : UNANSWERED },
      bankAccount: null,
    };
    this.accounts.set(owner, account);
    return account;
  }

  /** The member has told the processor everything. */
  complete(owner: Guid): void {
    Object.assign(this.get(owner), {
      verified: true,
      requirements: { disabled_reason: null },
      bankAccount: { country: 'US', last4: '6789' },
    });
  }

  close(owner: Guid): void {
    this.get(owner);
    this.accounts.delete(owner);
  }

  /** Sends to the bank what has come in until then. */
  payOut(owner: Guid, time_created: Seconds): void {
    const { unpaid } = this.balanceOf(owner, time_created);
    this.payouts.push({ owner, cents: unpaid, time_created });
  }

  /** In cents: everything ever earned, and what of it is still to be paid out. */
  balanceOf(owner: Guid, until = Infinity): { earned: number; unpaid: number } {
    const movements = this.movementsOf(owner).filter(({ time_created }) => time_created <= until);
    const sumOf = (all: CashMovement[]) => all.reduce((sum, { cents }) => sum + cents, 0);
    return {
      earned: sumOf(movements.filter(({ type }) => type !== 'payout')),
      unpaid: sumOf(movements),
    };
  }

  /** The newest first. */
  movementsOf(owner: Guid): CashMovement[] {
    const tips = this.state.wires
      .of(owner)
      .filter(({ method, receiver_guid }) => method === 'usd' && receiver_guid === owner)
      .map(({ amount, time_created, sender_guid }): CashMovement => ({
        type: 'wire',
        cents: Math.round(amount * 100),
        time_created,
        sender_guid,
      }));
    const replies = this.state.supervelms
      .earnedInCash(owner)
      .map(({ payment_amount, created_timestamp, sender_guid }): CashMovement => ({
        type: 'supervelm',
        cents: Math.round(payment_amount * 100),
        time_created: created_timestamp,
        sender_guid,
      }));
    const payouts = this.payouts
      .filter((payout) => payout.owner === owner)
      .map(({ cents, time_created }): CashMovement => ({
        type: 'payout',
        cents: -cents,
        time_created,
      }));
    return [...tips, ...replies, ...payouts].sort((a, b) => b.time_created - a.time_created);
  }
}
