import { GiftCardProductIdEnum, useGetGiftCardBalancesQuery } from '@/network/graphql/generated';
import { useRefetchOnFocus } from './useRefetchOnFocus';

/** The member's credit for boosts, in dollars; nothing while it is looked up for the first time. */
export function useGetGiftBalance(isRefetchedOnFocus = true): number | undefined {
  // The wallet has no place for credits, nor for another try, until it knows of any.
  const { data, failureCount, isPaused, refetch } = useGetGiftCardBalancesQuery(undefined, {
    retry: true,
  });
  useRefetchOnFocus(isRefetchedOnFocus ? refetch : undefined);
  if (!data) return failureCount || isPaused ? 0 : undefined;
  const credit = data.giftCardsBalances.find(
    ({ productId }) => productId === GiftCardProductIdEnum.Boost,
  );
  return credit?.balance ?? 0;
}
