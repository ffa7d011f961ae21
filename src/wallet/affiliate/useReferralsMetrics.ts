import { useApiQuery } from '@/network/rest/useApiQuery';

interface ReferralsMetrics {
  amount_usd?: number;
}

/** What others have brought in through the member's links. */
export const useReferralsMetrics = () =>
  useApiQuery<ReferralsMetrics>(['referrals/metrics'], 'api/v3/referrals/metrics', {});
