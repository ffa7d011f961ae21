/*
 * Prints the member's total in dollars. Without data, be it still loading or failed, it shows "-";
 * a reply whose amount is missing or zero gives "$0".
 */
import { B2, H2 } from '@/kit/typography/texts';
import { useReferralsMetrics } from './useReferralsMetrics';

/** What the member has earned with links so far. */
export function TotalEarnings() {
  const { data } = useReferralsMetrics();
  return (
    <>
      <H2 top="XL">Total Earnings</H2>
      <B2 color="secondary" top="XS">
        Track your total earnings through your unique affiliate link, for both existing and new
        members on Velms
      </B2>
      <H2 testID="totalEarnings" vertical="M">
        {data ? `$${data.amount_usd || 0}` : '-'}
      </H2>
    </>
  );
}
