import { action, makeObservable, observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { SupportTier } from '@/models/entities/records';

/** The memberships in a list that can be changed. */
export class TierManagementStore {
  loaded = false;
  errorLoading = false;
  /** What the screen of a tier changes in its record shows here too. */
  support_tiers: SupportTier[] = [];

  constructor() {
    makeObservable(this, {
      loaded: observable,
      errorLoading: observable,
      support_tiers: observable,
      setSupportTIers: action,
      addTier: action,
      removeTier: action,
    });
  }

  /** Those of the member. Never fails: `errorLoading` tells. */
  async load(): Promise<void> {
    runInAction(() => (this.errorLoading = false));
    try {
      const tiers = await serviceLocator.resolve('supportTiers').getAllFromUser();
      if (!tiers) throw new Error('The reply has no tiers');
      this.setSupportTIers(tiers);
    } catch (failure) {
      serviceLocator.log.exception('[TierManagementStore]', failure);
      runInAction(() => (this.errorLoading = true));
    }
  }

  setSupportTIers(tiers: readonly SupportTier[]): void {
    this.support_tiers = [...tiers];
    this.loaded = true;
  }

  addTier(tier: SupportTier): void {
    this.support_tiers.push(tier);
  }

  removeTier({ urn }: Pick<SupportTier, 'urn'>): void {
    this.support_tiers = this.support_tiers.filter((tier) => tier.urn !== urn);
  }
}

export const createTierManagementStore = () => new TierManagementStore();
