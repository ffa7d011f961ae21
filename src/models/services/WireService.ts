import { countBy } from 'es-toolkit/array/countBy';
import { mapValues } from 'es-toolkit/object/mapValues';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import type { EntityRecord } from '../entities/records';
import type { PaymentService } from './PaymentService';
import { payOnce } from './payOnce';
import type { WalletService } from './WalletService';

export interface WirePayment {
  /** Of the channel that is paid. */
  guid: string;
  /** In units of the currency. */
  amount: number | string;
  /** "tokens" or "usd". */
  currency: string;
  /** Tokens come from the balance that the network keeps, not from a wallet of the member's own. */
  offchain?: boolean;
  /** Every month, until it is cancelled. */
  recurring?: boolean;
  /** The saved card that pays dollars. */
  paymentMethodId?: string;
  /** What the network sells, unless the member has it already. */
  plan?: 'zuro' | 'pro';
}

type WirePayload =
  { method: 'offchain'; address: 'offchain' } | { method: 'usd'; paymentMethodId?: string };

/** What tells, before and after, whether a payment has arrived. */
type Traces = string[] | { count: number; money: number };
type Traced = Pick<WirePayment, 'guid' | 'amount' | 'currency' | 'recurring' | 'plan'>;

/** In milliseconds. The server counts the seconds, and a phone may be days off. */
const YEAR = 365 * 24 * 60 * 60 * 1000;

interface WireReward {
  amount: number;
  description: string;
}

interface RewardsReply {
  wire_rewards?: { rewards: Record<string, WireReward[]> };
}

/** Payments from member to member, and the posts that they open. */
export class WireService {
  constructor(
    private readonly api: ApiService,
    private readonly wallet: WalletService,
    private readonly payment: PaymentService,
  ) {}

  /** Answers the open post, or false when the server does not say what it has opened. */
  async unlock(guid: string): Promise<EntityRecord | false> {
    const { activity, entity } = await this.api.get<
      Partial<Record<'activity' | 'entity', EntityRecord>>
    >(path`api/v1/wire/threshold/${guid}`);
    return activity ?? entity ?? false;
  }

  /** What a channel has received of late. */
  overview(guid: string): Promise<{ count: number; tokens: number; money: number }> {
    return this.api.get(path`api/v1/wire/sums/overview/${guid}`, { merchant: 1 });
  }

  userRewards(guid: string): Promise<RewardsReply> {
    return this.api.get(path`api/v1/wire/rewards/${guid}/entity`);
  }

  /** What a channel promises to whom it is paid by, for each way to pay. */
  async rewards(guid: string): Promise<Record<string, (WireReward & { type: string })[]> | null> {
    const reply = await this.api.get<RewardsReply>(path`api/v1/wire/rewards/${guid}`);
    if (!reply.wire_rewards) return null;
    return mapValues(reply.wire_rewards.rewards, (rewards, type) =>
      rewards.map((reward) => ({ ...reward, type })),
    );
  }

  async send(payment: WirePayment): Promise<{ payload: WirePayload }> {
    const { guid, amount, currency, recurring = false, plan } = payment;
    const payload = getTransactionPayloads(payment);
    const reply = await payOnce<Traced, Traces>({
      purpose: guid,
      what: { guid, amount, currency, recurring, ...(plan && { plan }) },
      send: () =>
        this.api.post(path`api/v2/wire/${guid}`, {
          payload,
          method: payload.method,
          amount,
          recurring,
        }),
      look: (sent) => this.getTraces(sent),
      judge: hasArrived,
    });
    return { ...reply, payload };
  }

  private async getTraces({ guid, currency, recurring, plan }: Traced): Promise<Traces> {
    if (plan) {
      // The channels that sell the plans are paid all the time.
      const { channel } = await this.api.get<{ channel: Record<string, unknown> }>(
        'api/v1/channel/me',
      );
      return channel[plan] ? [plan] : [];
    }
    if (recurring) {
      const payments = await this.payment.subscriptions();
      return payments.filter(({ entity }) => entity?.guid === guid).map(({ id }) => id);
    }
    if (currency === 'usd') {
      // The member's own list holds no single payments in dollars.
      const { count, money } = await this.overview(guid);
      return { count, money };
    }
    const { entities } = await this.wallet.getFilteredTransactionsLedger({
      transactionType: 'offchain:wire',
      dateRange: { from: new Date(Date.now() - YEAR), to: new Date(Date.now() + YEAR) },
    });
    return entities
      .filter(({ receiver }) => receiver?.guid === guid)
      .map(({ timestamp, amount }) => `${timestamp} ${amount}`);
  }
}

function hasArrived(before: Traces, now: Traces, { amount }: Traced): boolean | undefined {
  if (Array.isArray(before) && Array.isArray(now)) {
    // Old ones leave the list, and two in the same second look alike.
    const known = countBy(before, String);
    return Object.entries(countBy(now, String)).some(
      ([trace, count]) => count > (known[trace] ?? 0),
    );
  }
  if (Array.isArray(before) || Array.isArray(now)) return undefined;
  if (isEqual(now, before)) return false;
  const isThis =
    now.count === before.count + 1 && toCents(now.money - before.money) === toCents(Number(amount));
  return isThis || undefined;
}

/** Dollars with cents do not add up exactly. */
const toCents = (dollars: number) => Math.round(dollars * 100);

function getTransactionPayloads({ currency, offchain, paymentMethodId }: WirePayment): WirePayload {
  if (currency === 'usd') return { method: 'usd', paymentMethodId };
  if (currency === 'tokens' && offchain) return { method: 'offchain', address: 'offchain' };
  throw new Error(
    ['tokens', 'eth'].includes(currency) ? 'Onchain is not supported on mobile' : 'Unknown type',
  );
}
