/*
 * Reads the member's boost cards of one status in pages of 12, and again when the screen gets the
 * focus. The status is one of the variables the query key is built from, so active and expired
 * cards are cached apart.
 */
import {
  GiftCardOrderingEnum,
  GiftCardProductIdEnum,
  GiftCardStatusFilterEnum,
  useGetGiftCardsQuery,
} from '@/network/graphql/generated';
import { useCursorPages } from './useCursorPages';
import { useRefetchOnFocus } from './useRefetchOnFocus';

/**
 * The names of the enum's members, not their values; the hook looks the value up before it asks
 * the server.
 */
export type GiftCardStatus = keyof typeof GiftCardStatusFilterEnum;

/** The member's cards with credit for boosts, the first to expire first. */
export function useGetGiftCards(status: GiftCardStatus = 'Active') {
  const pages = useCursorPages(
    useGetGiftCardsQuery,
    {
      first: 12,
      productId: GiftCardProductIdEnum.Boost,
      ordering: GiftCardOrderingEnum.ExpiringAsc,
      statusFilter: GiftCardStatusFilterEnum[status],
    },
    'giftCards',
  );
  useRefetchOnFocus(pages.refetch);
  return pages;
}
