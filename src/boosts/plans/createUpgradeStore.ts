/*
 * Loads the plans of one family, `pro` or `zuro`, and keeps the list, the payment method and the
 * selected plan in step with each other. `init` refreshes the config, looks up the account that
 * sells the plans and hands both to `setPlans`, which fills the dollar and token lists and marks
 * the store as loaded. The `plans` getter picks the list for the current method, and whatever
 * changes the lists or the method selects again from it.
 */
import { observable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { UserModel } from '@/models/entities/UserModel';
import { LoadGuard } from '@/network/sessions/accountBoundary';

export type PlanMethod = 'usd' | 'tokens';

export interface Plan {
  /** "monthly", "yearly" or "lifetime". */
  id: string;
  /** In dollars or tokens. */
  cost: number;
}

export type UpgradeStore = ReturnType<typeof createUpgradeStore>;

/** What a plan of the network costs, and how the member wants to pay for it. */
export function createUpgradeStore() {
  const { config, log, resolve, session } = serviceLocator;
  const loads = new LoadGuard();
  return observable(
    {
      loaded: false,
      hasFailed: false,
      /** When the screen opened. */
      hadPlan: false,
      method: 'usd' as PlanMethod,
      plansTokens: [] as Plan[],
      plansUSD: [] as Plan[],
      owner: undefined as UserModel | undefined,
      selectedOption: undefined as Plan | undefined,

      get plans(): Plan[] {
        return this.method === 'usd' ? this.plansUSD : this.plansTokens;
      },

      async init(isPro = false): Promise<void> {
        // `isWanted` is asked after the awaits, on success and on failure alike, so that a load
        // that is no longer wanted overwrites neither the plans nor the failure flag.
        const isWanted = loads.start();
        const family = isPro ? 'pro' : 'zuro';
        this.hadPlan = Boolean(session.getUser()[family]);
        // Clears `loaded` as well, so a second `init` starts from the loading state.
        this.setFailed(false);
        try {
          await config.update();
          const { upgrades, handlers } = config.getSettings() ?? {};
          const owner = await resolve('entities').single(`urn:user:${handlers?.[family]}`);
          if (!isWanted()) return;
          if (!owner) throw new Error('Nobody sells the plans');
          this.setPlans(upgrades?.[family] ?? {}, owner as UserModel);
        } catch (failure) {
          if (!isWanted()) return;
          log.exception('[UpgradeScreen]', failure);
          this.setFailed(true);
        }
      },
      setFailed(hasFailed: boolean): void {
        this.hasFailed = hasFailed;
        if (!hasFailed) this.loaded = false;
      },
      setPlans(
        prices: Record<string, { usd?: number; tokens?: number } | undefined>,
        owner: UserModel,
      ): void {
        // A price that is missing or 0 drops the plan from that list. With `{ monthly: { usd: 5,
        // tokens: 5 }, lifetime: { usd: 90, tokens: 40 } }` dollars offer both plans, and tokens
        // only `lifetime`.
        const list = (method: PlanMethod): Plan[] =>
          Object.entries(prices).flatMap(([id, price]) =>
            price?.[method] ? { id, cost: price[method] } : [],
          );
        this.plansUSD = list('usd');
        // What is paid again and again is paid in dollars.
        this.plansTokens = list('tokens').filter(({ id }) => !['monthly', 'yearly'].includes(id));
        this.owner = owner;
        // Has to come after both lists are set, because `plans` reads them. It is undefined if the
        // current method has no plan.
        this.selectedOption = this.plans[0];
        this.loaded = true;
      },

      toogleMethod(): void {
        this.method = this.method === 'usd' ? 'tokens' : 'usd';
        // The old selection belongs to the other list, with a cost in the other currency.
        this.selectedOption = this.plans[0];
      },
      setSelectedOption(plan: Plan): void {
        this.selectedOption = plan;
      },
    },
    undefined,
    { autoBind: true },
  );
}
