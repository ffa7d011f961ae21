import dayjs from 'dayjs';
import { runInAction } from 'mobx';

import '@/foundation/i18n/dates';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { token } from '@/models/services/token';
import { deliver } from '@/network/changes/deliver';
import { LoadGuard } from '@/network/sessions/accountBoundary';

import {
  createPayoutDetails,
  type PayoutAccount,
  type PayoutDetails,
  readPayoutAccount,
} from './payoutDetails';

export type WalletCurrency = 'tokens' | 'usd' | 'credits';

/** What one source brought in, and the parts of it. */
export interface Earning {
  id: string;
  /** In the smallest unit. */
  amount_tokens?: number | string;
  /** In dollars. */
  amount_usd?: number;
  items?: Omit<Earning, 'items'>[];
}

/** What a member got for one kind of contribution. */
export interface RewardCategory {
  reward_type: 'engagement' | 'holding' | 'liquidity';
  score: number;
  multiplier: number;
  /** Of what all members got, from 0 to 1. */
  share_pct: number;
  token_amount: string;
  global_summary?: { score: number; token_amount: string };
}

/** The rewards of a day. The server leaves out what it does not know. */
export interface Rewards {
  total?: { daily: number | string };
  engagement?: RewardCategory;
  holding?: RewardCategory;
  liquidity?: RewardCategory;
}

interface ContributionMetric {
  metric: string;
  amount: number;
  score: number;
}

/** What others did with the member's posts, and the points for it. */
export interface ContributionScore extends ContributionMetric {
  id: string;
  label: string;
}

/** Each in dollars. */
export type LiquiditySummary = Partial<
  Record<'provided_liquidity' | 'current_liquidity' | 'yield_liquidity', { USD?: number | string }>
>;

const PAYOUT_ACCOUNT = 'api/v2/payments/stripe/connect';
const BTC_ADDRESS = 'api/v2/wallet/btc/address';

const isNotFound = (failure: unknown) =>
  isApiError(failure) && failure.message === 'Account not found';

const createAccount = (label: string, unit: string, address: string | null = null) => ({
  label,
  unit,
  balance: 0,
  address,
});

function createAccounts() {
  const { i18n } = serviceLocator;
  return {
    /** Whether the balances are known. */
    loaded: false,
    offchain: createAccount(i18n.t('blockchain.offchain'), 'tokens', 'offchain'),
    onchain: createAccount(i18n.t('blockchain.onchain'), 'tokens'),
    receiver: createAccount(i18n.t('blockchain.receiver'), 'tokens'),
    /** Has an address once there is a payout account. */
    cash: createAccount(i18n.t('wallet.cash'), 'cash'),
    eth: createAccount(i18n.t('ether'), 'eth'),
    btc: createAccount(i18n.t('bitcoin'), 'btc'),
  };
}

/** The member's money, for every screen that shows or spends it. */
export function createWalletStore() {
  const { log } = serviceLocator;
  const loads = {
    balances: new LoadGuard(),
    payout: new LoadGuard(),
    btc: new LoadGuard(),
    earnings: new LoadGuard(),
  };

  return {
    /** The tab that is open. */
    currency: 'tokens' as WalletCurrency,
    /** Where the tokens tab begins. */
    initialTab: undefined as string | undefined,
    /** The time span of the balance chart. */
    chart: '7d',
    /** In tokens. */
    balance: 0,
    /** The last attempt to load the balances has failed. */
    failed: false,
    wallet: createAccounts(),
    stripeDetails: createPayoutDetails(),
    usdEarnings: [] as Earning[],
    /** The second in which the month of `usdEarnings` begins. */
    earningsFrom: undefined as number | undefined,
    prices: { velms: '0', eth: '0' },

    setCurrent(currency: WalletCurrency, initialTab?: string): void {
      this.currency = currency;
      this.initialTab = initialTab;
    },

    async loadWallet(): Promise<void> {
      void this.loadBtcAccount();
      void this.getTokenAccounts();
      void this.loadStripeAccount();
    },

    getTokenAccounts(): Promise<void> {
      return this.loadOffchainAndReceiver();
    },

    async loadOffchainAndReceiver(): Promise<void> {
      const isWanted = loads.balances.start();
      this.failed = false;
      try {
        const { balance, addresses } = await serviceLocator.resolve('wallet').getBalances();
        if (!addresses) throw new Error('The server has sent no balances');
        if (!isWanted()) return;
        runInAction(() => {
          const { offchain, onchain, receiver, eth } = this.wallet;
          this.balance = token(balance);
          for (const account of addresses) {
            if (account.address === 'offchain') {
              offchain.balance = token(account.balance);
            } else if (account.label === 'Receiver' && account.address) {
              receiver.address = account.address;
              receiver.balance = token(account.balance);
              onchain.balance = receiver.balance;
              eth.balance = token(account.ether_balance ?? 0);
            }
          }
          this.wallet.loaded = true;
        });
      } catch (failure) {
        log.exception('[WalletStore] balances', failure);
        if (isWanted()) runInAction(() => (this.failed = true));
      }
    },

    async loadStripeAccount() {
      const isWanted = loads.payout.start();
      try {
        const { account } = await serviceLocator.api.get<{ account: PayoutAccount }>(
          PAYOUT_ACCOUNT,
        );
        if (isWanted()) this.setStripeAccount(account);
      } catch (failure) {
        log.exception('[WalletStore] payout account', failure);
        if (isWanted() && isNotFound(failure)) this.forgetStripeAccount();
      }
      return this.stripeDetails;
    },

    setStripeAccount(account: PayoutAccount): void {
      Object.assign(this.stripeDetails, readPayoutAccount(account), { loaded: true });
      this.wallet.cash.address = 'stripe';
    },

    /** There is none, or none any more. */
    forgetStripeAccount(): void {
      // Who is about to open one keeps what was typed for it.
      if (this.stripeDetails.hasAccount) this.stripeDetails = createPayoutDetails();
      this.stripeDetails.loaded = true;
      this.wallet.cash.address = null;
    },

    async loadBtcAccount(): Promise<void> {
      const isWanted = loads.btc.start();
      try {
        const { address } = await serviceLocator.api.get<{ address?: string }>(BTC_ADDRESS);
        if (address && isWanted()) this.setBtc(address);
      } catch (failure) {
        log.exception('[WalletStore] Bitcoin address', failure);
      }
    },

    /** Answers whether the server has taken it. */
    async setBtcAccount(address: string): Promise<boolean> {
      const isSameAccount = new LoadGuard().start();
      const send = () => serviceLocator.api.post<{ status: string }>(BTC_ADDRESS, { address });
      try {
        // A second time changes nothing, so that is how to find out.
        const { status } = await deliver(send, send);
        if (status === 'success' && isSameAccount()) {
          loads.btc.cancel();
          this.setBtc(address);
        }
        return true;
      } catch (failure) {
        log.exception('[WalletStore] Bitcoin address', failure);
        return false;
      }
    },

    setBtc(address: string): void {
      this.wallet.btc.address = address;
    },

    /** Fails if there is no account afterwards. */
    async createStripeAccount(form: object): Promise<void> {
      const isSameAccount = new LoadGuard().start();
      const { api, session } = serviceLocator;
      const { account } = await deliver(
        () => api.put<{ account: PayoutAccount }>('api/v2/wallet/usd/account', form),
        () => findPayoutAccount(),
      );
      if (!isSameAccount()) return;
      const user = session.getUser();
      runInAction(() => {
        user.programs = [...(user.programs ?? []), 'affiliate'];
        user.merchant = { id: account.id, service: 'stripe' };
      });
      // A look-up from before would not find it.
      loads.payout.cancel();
      this.setStripeAccount(account);
    },

    async addStripeBank(
      form: Pick<PayoutDetails, 'country' | 'accountNumber' | 'routingNumber' | 'phoneNumber'>,
    ): Promise<object> {
      const { country, accountNumber, routingNumber, phoneNumber } = form;
      const bank = { country, accountNumber, routingNumber, phoneNumber };
      const send = () => serviceLocator.api.post<object>(`${PAYOUT_ACCOUNT}/bank`, bank);
      const reply = await deliver(send, send);
      await this.loadStripeAccount();
      return reply;
    },

    /** Gives the payout account up for good. Answers with false if the server has refused. */
    async leaveMonetization(): Promise<object | false> {
      try {
        const reply = await deliver(
          () => serviceLocator.api.delete<object>(PAYOUT_ACCOUNT),
          async () => ((await findPayoutAccount()) ? undefined : {}),
        );
        // A look-up from before would bring it back.
        loads.payout.cancel();
        this.forgetStripeAccount();
        return reply;
      } catch (failure) {
        log.exception('[WalletStore] leave', failure);
        return false;
      }
    },

    /** From a second to another. What was loaded before stays if it fails. */
    async loadEarnings(from: number, to: number): Promise<void | false> {
      const isWanted = loads.earnings.start();
      try {
        const { earnings } = await serviceLocator.api.get<{ earnings?: Earning[] }>(
          'api/v3/monetization/earnings/overview',
          { from, to },
        );
        if (!earnings || !isWanted()) return;
        runInAction(() => {
          this.usdEarnings = earnings;
          this.earningsFrom = from;
        });
      } catch (failure) {
        log.exception('[WalletStore] earnings', failure);
        return false;
      }
    },

    /** Nobody tells them at the moment. */
    async loadPrices(): Promise<void> {},

    /** What the day brought, which is a day in UTC. */
    async loadRewards(date: Date) {
      void this.loadPrices();
      const day = dayjs.utc(date).startOf('day');
      const from = day.unix();
      try {
        const rewards = await serviceLocator.api.get<Rewards>('api/v3/rewards/', {
          date: day.format('YYYY-M-D'),
        });
        const { contributions } = await serviceLocator.api.get<{
          contributions?: { metrics: Record<string, ContributionMetric> }[];
        }>('api/v2/blockchain/contributions', { from, to: from + 1 });
        const contributionScores = Object.entries(contributions?.[0]?.metrics ?? {}).map(
          ([id, metric]): ContributionScore => ({ ...metric, id, label: metric.metric }),
        );
        return { rewards, contributionScores };
      } catch (failure) {
        log.exception('[WalletStore] rewards', failure);
        return false;
      }
    },

    async loadLiquiditySummary(date: Date): Promise<LiquiditySummary | false> {
      const timestamp = dayjs.utc(date).startOf('day').unix();
      try {
        return await serviceLocator.api.get<LiquiditySummary>(
          'api/v3/blockchain/liquidity-positions',
          { timestamp },
        );
      } catch {
        return false;
      }
    },

    reset(): void {
      for (const load of Object.values(loads)) load.cancel();
      this.balance = 0;
      this.failed = false;
      this.wallet = createAccounts();
      this.stripeDetails = createPayoutDetails();
      this.usdEarnings = [];
      this.earningsFrom = undefined;
    },
  };
}

async function findPayoutAccount(): Promise<{ account: PayoutAccount } | undefined> {
  try {
    return await serviceLocator.api.get<{ account: PayoutAccount }>(PAYOUT_ACCOUNT);
  } catch (failure) {
    if (isNotFound(failure)) return undefined;
    throw failure;
  }
}

export type WalletStore = ReturnType<typeof createWalletStore>;
