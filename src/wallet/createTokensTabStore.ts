import dayjs from 'dayjs';
import { observable, observableRef, runInAction } from 'mobx';

import '@/foundation/i18n/dates';
import { LoadGuard } from '@/network/sessions/accountBoundary';

import type {
  ContributionScore,
  Earning,
  LiquiditySummary,
  Rewards,
  WalletStore,
} from './createWalletStore';
import { toMonth } from './earnings/months';

/** In milliseconds: the time of day may differ by as much. */
const SAME_DATE = 300_000;

const getMonthStart = (date: Date) => dayjs.utc(date).startOf('month');

/** What a visit to the wallet shows of tokens, and of the earnings in any currency. */
export function createTokensTabStore(wallet: WalletStore) {
  const rewardLoads = new LoadGuard();
  const liquidityLoads = new LoadGuard();
  const loadMonth = (date: Date) => {
    const start = getMonthStart(date);
    return wallet.loadEarnings(start.unix(), start.add(1, 'month').unix());
  };

  return observable(
    {
      /** The section that is open. */
      option: wallet.initialTab ?? 'rewards',
      /** The day in UTC that the next four are about. */
      rewardsSelectedDate: new Date(),
      rewards: {} as Rewards,
      contributionScores: [] as ContributionScore[],
      /** False if they could not be loaded. */
      liquidityPositions: {} as LiquiditySummary | false,
      rewardsFailed: false,
      /** In the middle of the month that is shown. */
      earningsSelectedDate: toMonth(new Date()),
      /** Nothing has been asked for before the screen is in view. */
      runningLoads: undefined as number | undefined,

      /** Rewards or earnings are on their way, or about to be. */
      get loading(): boolean {
        return this.runningLoads !== 0;
      },
      get isToday(): boolean {
        return dayjs.utc(this.rewardsSelectedDate).isSame(dayjs.utc(), 'day');
      },
      /** Of the chosen month; nothing until they are there. */
      get earnings(): Earning[] | undefined {
        const from = getMonthStart(this.earningsSelectedDate).unix();
        return wallet.earningsFrom === from ? wallet.usdEarnings : undefined;
      },

      setOption(option: string): void {
        this.option = option;
      },

      /** Another day was picked. */
      onConfirm(date: Date): void {
        if (Math.abs(date.getTime() - this.rewardsSelectedDate.getTime()) <= SAME_DATE) return;
        this.rewardsSelectedDate = date;
        this.rewards = {};
        this.contributionScores = [];
        this.liquidityPositions = {};
      },

      async loadRewards(date: Date): Promise<void> {
        const isWanted = rewardLoads.start();
        this.countLoad(1);
        this.rewardsFailed = false;
        const result = await wallet.loadRewards(date);
        runInAction(() => {
          this.countLoad(-1);
          if (!isWanted()) return;
          if (result) Object.assign(this, result);
          else this.rewardsFailed = true;
        });
      },

      async loadLiquidityPositions(): Promise<void> {
        const isWanted = liquidityLoads.start();
        const positions = await wallet.loadLiquiditySummary(this.rewardsSelectedDate);
        runInAction(() => {
          if (isWanted()) this.liquidityPositions = positions;
        });
      },

      /** Another month was picked. */
      monthPickerOnConfirm(date: Date): void {
        this.earningsSelectedDate = toMonth(date);
      },

      async loadEarnings(date: Date): Promise<void> {
        this.countLoad(1);
        await loadMonth(date);
        this.countLoad(-1);
      },
      /** Those that are there stay in sight until the new ones have come. */
      async renewEarnings(): Promise<void> {
        if (this.earnings) await loadMonth(this.earningsSelectedDate);
      },
      countLoad(step: 1 | -1): void {
        this.runningLoads = (this.runningLoads ?? 0) + step;
      },
    },
    {
      rewardsSelectedDate: observableRef,
      earningsSelectedDate: observableRef,
      // Time goes on without a word.
      isToday: false,
    },
    { autoBind: true },
  );
}

export type TokensTabStore = ReturnType<typeof createTokensTabStore>;
