/*
 * Answers queries about gift cards and lets a member claim one by its code. Each resolver passes
 * the asker through viewerOf before it touches a card, so visitors and banned members are refused.
 * Cards leave through presentCard, which adds the balance worked out from the card, and lists are
 * paged by offset.
 */
import type { Guid } from '../data/records';
import type { Asker } from '../graphql';
import type { SandboxState } from '../state';
import { balanceOf, sumOf, type GiftCard, type GiftCardProduct } from '../state/GiftCards';
import { connectByOffset, type PageArguments } from './connection';
import { viewerOf } from './viewer';

interface GiftCardsArguments extends PageArguments {
  ordering?: 'CREATED_ASC' | 'CREATED_DESC' | 'EXPIRING_ASC' | 'EXPIRING_DESC' | null;
  productId?: GiftCardProduct | null;
  statusFilter?: 'ACTIVE' | 'EXPIRED' | null;
}

export function walletResolvers(state: SandboxState) {
  const { giftCards } = state;

  // Filters that are absent let everything pass. For ACTIVE, hasExpired must equal false, for
  // EXPIRED true. The filters also make a new array, so sorting and reversing in place don't
  // disturb the list they started from.
  function find(viewer: Guid, { ordering, productId, statusFilter }: GiftCardsArguments) {
    const cards = giftCards
      .of(viewer)
      .filter((card) => !productId || card.productId === productId)
      .filter(
        (card) => !statusFilter || giftCards.hasExpired(card) === (statusFilter === 'EXPIRED'),
      );
    // Guids stand in for the time of creation here. The EXPIRING orders don't sort: they take the
    // order of giftCards.of as it comes, and DESC turns it round.
    if (ordering?.startsWith('CREATED')) cards.sort((a, b) => (a.guid < b.guid ? -1 : 1));
    return ordering?.endsWith('DESC') ? cards.reverse() : cards;
  }

  const presentCard = (card: GiftCard) => ({ ...card, balance: balanceOf(card) });

  return {
    Query: {
      giftCards: (args: GiftCardsArguments, asker: Asker) =>
        connectByOffset(find(viewerOf(asker), args), args, (card, cursor) => ({
          cursor,
          node: presentCard(card),
        })),

      giftCardsBalances(_: unknown, asker: Asker) {
        const usable = giftCards.usable(viewerOf(asker));
        // One entry for each product with a usable card, in the order in which the products first
        // appear.
        return [...new Set(usable.map(({ productId }) => productId))].map((productId) => {
          // The filter keeps the order of usable, so cards[0] is the earliest to expire only as
          // long as usable lists the cards by expiry.
          const cards = usable.filter((card) => card.productId === productId);
          return {
            productId,
            balance: sumOf(cards.map(balanceOf)),
            earliestExpiringGiftCard: cards[0] && presentCard(cards[0]),
          };
        });
      },

      giftCardByClaimCode({ claimCode }: { claimCode: string }, asker: Asker) {
        // The guid isn't needed, only the refusal of visitors and banned members.
        viewerOf(asker);
        return presentCard(giftCards.getByCode(claimCode));
      },

      giftCardTransactionLedger(
        { giftCardGuid, ...page }: PageArguments & { giftCardGuid: Guid },
        asker: Asker,
      ) {
        const card = giftCards.getOwn(viewerOf(asker), giftCardGuid);
        // A reversed copy, so the card's own transactions stay in the order in which they were
        // stored.
        const newestFirst = card.transactions.toReversed();
        return connectByOffset(newestFirst, page, (transaction, cursor) => ({
          cursor,
          node: {
            ...transaction,
            id: transaction.paymentGuid,
            giftCardGuid,
            refundedAt: null,
            giftCardIssuerGuid: card.issuerGuid,
            giftCardIssuerName: state.members.find(card.issuerGuid)?.name,
          },
        }));
      },
    },

    Mutation: {
      claimGiftCard: ({ claimCode }: { claimCode: string }, asker: Asker) =>
        presentCard(giftCards.claim(viewerOf(asker), claimCode)),
    },
  };
}
