import { useEffect } from 'react';

import { useApiFetch } from '@/network/rest/useApiFetch';
import type { BoostStore, ReachEstimate } from './createBoostStore';

/** For observers: how many people the boost will reach, about. The review step shows it too. */
export function useBoostInsights(store: BoostStore): ReachEstimate | undefined {
  const { amount, duration, paymentType, audience } = store;
  const { result } = useApiFetch<ReachEstimate>('api/v3/boosts/insights/estimate', {
    params: {
      daily_bid: amount,
      duration,
      payment_method: paymentType === 'cash' ? 1 : 2,
      audience: audience === 'safe' ? 1 : 2,
    },
  });
  useEffect(() => {
    if (result) store.setInsights(result);
  }, [result, store]);
  return result;
}
