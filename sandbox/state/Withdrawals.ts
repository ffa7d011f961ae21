import type { Guid, Seconds } from '../data/records';
import { Table } from './Table';

/** Tokens that a member wants to have on the chain. */
export interface Withdrawal {
  guid: Guid;
  member_guid: Guid;
  /** Of the transaction on the chain, once there is one. */
  tx?: string;
  amount: number;
  status: 'approved' | 'pending' | 'pending_review' | 'failed' | 'rejected';
  time_created: Seconds;
}

export class Withdrawals extends Table<Withdrawal> {
  /** The newest first. */
  of(member: Guid): Withdrawal[] {
    return this.all()
      .filter(({ member_guid }) => member_guid === member)
      .reverse();
  }
}
