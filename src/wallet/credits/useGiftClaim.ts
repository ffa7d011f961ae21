import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { deliver } from '@/network/changes/deliver';
import {
  type GetGiftCardByCodeQuery,
  GiftCardOrderingEnum,
  useClaimGiftCardMutation,
  useGetGiftCardBalancesQuery,
  useGetGiftCardByCodeQuery,
  useGetGiftCardsQuery,
} from '@/network/graphql/generated';

type Card = GetGiftCardByCodeQuery['giftCardByClaimCode'];

export type GiftClaim = ReturnType<typeof useGiftClaim>;

/** The gift card of a code, and what makes it the member's own. */
export function useGiftClaim(claimCode: string) {
  const queries = useQueryClient();
  const { data, isError, isFetching, refetch } = useGetGiftCardByCodeQuery({ claimCode });
  const card = data?.giftCardByClaimCode;
  const [isClaimed, setClaimed] = useState(false);

  const { isBusy: isClaiming, press: claim } = useBusyTap(async () => {
    // The button is there for a moment longer.
    if (!card || isClaimed) return;
    try {
      await deliver<unknown>(useClaimGiftCardMutation.fetcher({ claimCode }), () => findOwn(card));
      setClaimed(true);
      // A wallet that is open below shows its credits only if it knows of them.
      void queries.invalidateQueries({ queryKey: useGetGiftCardBalancesQuery.getKey() });
    } catch (failure) {
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[GifCardClaimScreen]', failure);
      showNotification(getErrorMessage(failure) || (failure as Error).message, 'danger');
      // Somebody else may have been faster.
      await refetch();
    }
  });
  return {
    card,
    // Whoever sees the card can claim it, even if it could not be read once more.
    isLoading: isFetching && !card,
    hasFailed: isError && !card,
    refetch,
    claim,
    isClaiming,
    isClaimed,
  };
}

/** The code alone does not tell whose the card has become. */
async function findOwn({ guid, productId }: Card) {
  const ordering = GiftCardOrderingEnum.ExpiringDesc;
  const { giftCards } = await useGetGiftCardsQuery.fetcher({ first: 100, ordering, productId })();
  return giftCards.edges.find(({ node }) => node.guid === guid);
}
