import { useApiFetch } from '@/network/rest/useApiFetch';
import type { SupportTier } from '../entities/records';
import { SUPPORT_TIERS } from './SupportTiersService';

/** The memberships that the member offers, for observers. The last known ones show at once. */
export function useSupportTiers(skip = false) {
  const { result, loading, error, refresh } = useApiFetch<{ support_tiers?: SupportTier[] }>(
    SUPPORT_TIERS,
    { persist: true, refreshOnFocus: true, skip },
  );
  return { supportTiers: result?.support_tiers ?? [], loading, error, refresh };
}
