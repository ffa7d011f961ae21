import type { Guid } from '../data/records';
import { Refusal } from './Refusal';

export interface PayoutAccount {
  id: string;
  verified: boolean;
  /** In cents, as the other: everything ever earned, and what of it is still to be paid out. */
  totalBalance: { amount: number; currency: 'usd' };
  pendingBalance: { amount: number; currency: 'usd' };
  bankAccount: { country: string; last4: string } | null;
  [field: string]: unknown;
}

/** Where a payment processor sends what a member earns in dollars. */
export class PayoutAccounts {
  private readonly accounts = new Map<Guid, PayoutAccount>();

  get(owner: Guid): PayoutAccount {
    const account = this.accounts.get(owner);
    if (!account) throw new Refusal(404, 'Account not found');
    return account;
  }

  open(owner: Guid, fields: Record<string, unknown>): PayoutAccount {
    if (this.accounts.has(owner)) throw new Refusal(400, 'You already have an account');
    const account: PayoutAccount = {
      ...fields,
      id: `acct_${owner}`,
      verified: true,
      totalBalance: { amount: 0, currency: 'usd' },
      pendingBalance: { amount: 0, currency: 'usd' },
      bankAccount: null,
    };
    this.accounts.set(owner, account);
    return account;
  }

  close(owner: Guid): void {
    this.get(owner);
    this.accounts.delete(owner);
  }
}
