import dayjs from 'dayjs';

import { deliver } from '@/network/changes/deliver';
import type { ApiService } from '@/network/rest/ApiService';
import type { EntityRecord } from '../entities/records';
import { listPage, type ListPage, type ListReply } from './listPage';

/** Tokens are counted in their smallest unit, of which 10^18 make one. */
type BaseUnits = string;

export interface LedgerEntry {
  /** The kind of transaction, such as "offchain:reward". */
  contract: string;
  /** Below 0 for what the member has spent. */
  amount: BaseUnits;
  /** In seconds since 1970. */
  timestamp: number;
  failed: boolean;
  sender?: EntityRecord;
  receiver?: EntityRecord;
  reward_type?: string;
}

export interface LedgerFilters {
  /** A kind of transaction, or "all". */
  transactionType: string;
  /** Whole days; `none` for all there ever were. */
  dateRange: { from: Date; to: Date; none?: boolean };
}

interface Contribution {
  timestamp: number;
  amount: number;
  metrics: Record<string, { metric: string; amount: number; score: number }>;
}

const HISTORY_PAGE_SIZE = 12;

/** The member's tokens, and how they were earned. */
export class WalletService {
  constructor(private readonly api: ApiService) {}

  async getCount(): Promise<number> {
    const { count } = await this.api.get<{ count: number }>('api/v1/wallet/count');
    return count;
  }

  async getHistory(offset?: string): Promise<ListPage<LedgerEntry>> {
    const reply = await this.api.get<ListReply<LedgerEntry>>('api/v1/wallet/transactions', {
      offset,
      limit: HISTORY_PAGE_SIZE,
    });
    return listPage(reply, 'transactions');
  }

  getContributionsOverview(): Promise<{ contributionValues: Record<string, number> }> {
    return this.api.get('api/v2/blockchain/contributions/overview');
  }

  getBalances(): Promise<{
    balance: BaseUnits;
    addresses: {
      address: string;
      label: string;
      balance: BaseUnits;
      ether_balance?: BaseUnits;
    }[];
  }> {
    return this.api.get('api/v2/blockchain/wallet/balance');
  }

  /** Has a code sent to the phone. `confirm` needs the secret that is answered. */
  join(number: string, isRetry?: boolean): Promise<{ secret: string }> {
    const ask = () =>
      this.api.post<{ secret: string }>('api/v2/blockchain/rewards/verify', {
        number,
        ...(isRetry && { retry: 1 }),
      });
    // Without its secret a code is worth nothing, so another one has to be sent.
    return deliver(ask, ask);
  }

  /** The code counts once: who has confirmed a number gets rewards. */
  confirm(number: string, code: string, secret: string): Promise<unknown> {
    return deliver<unknown>(
      () => this.api.post('api/v2/blockchain/rewards/confirm', { number, code, secret }),
      async () => {
        const { channel } = await this.api.get<{ channel: { rewards?: boolean } }>(
          'api/v1/channel/me',
        );
        return channel.rewards || undefined;
      },
    );
  }

  getTransactionsLedger(from: Date, to: Date, offset?: string): Promise<ListPage<LedgerEntry>> {
    return this.getLedger({ ...wholeDays(from, to), offset });
  }

  getFilteredTransactionsLedger(
    { transactionType, dateRange }: LedgerFilters,
    offset?: string,
  ): Promise<ListPage<LedgerEntry>> {
    const { from, to, none } = dateRange;
    return this.getLedger({
      ...(none ? { from: 0, to: dayjs().unix() } : wholeDays(from, to)),
      contract: transactionType === 'all' ? '' : transactionType,
      offset,
    });
  }

  async getContributions(from: Date, to: Date, offset?: string): Promise<ListPage<Contribution>> {
    const reply = await this.api.get<ListReply<Contribution>>('api/v2/blockchain/contributions', {
      ...wholeDays(from, to),
      offset,
    });
    return listPage(reply, 'contributions');
  }

  private async getLedger(params: object): Promise<ListPage<LedgerEntry>> {
    const reply = await this.api.get<ListReply<LedgerEntry>>(
      'api/v2/blockchain/transactions/ledger',
      params,
    );
    return listPage(reply, 'transactions');
  }
}

/** From the first second to the last, where the member is. */
function wholeDays(from: Date, to: Date): { from: number; to: number } {
  return { from: dayjs(from).startOf('day').unix(), to: dayjs(to).endOf('day').unix() };
}
