import { GiftCardProductIdEnum, useGetGiftCardBalancesQuery } from '@/network/graphql/generated';
import { useRefetchOnFocus } from './useRefetchOnFocus';

/** The member's credit for boosts, in dollars; nothing without a card, or while it is not known. */
export function useGetGiftBalance(isRefetchedOnFocus = true): number | undefined {
  // The wallet has no place for credits, nor for another try, until it knows of any.
  const { data, refetch } = useGetGiftCardBalancesQuery(undefined, { retry: true });
  useRefetchOnFocus(isRefetchedOnFocus ? refetch : undefined);
  return data?.giftCardsBalances.find(({ productId }) => productId === GiftCardProductIdEnum.Boost)
    ?.balance;
}
