/*
 * Answers queries about running boosts, gift card credits and memberships, all for the member who
 * asks. It changes nothing: each resolver reads from the state's stores and shapes the rows for
 * the schema, memberships through the shared `present`.
 */
import type { Guid } from '../data/records';
import type { Asker } from '../graphql';
import type { SandboxState } from '../state';
import { CREDITS } from '../state/Boosts';
import { balanceOf, sumOf, type GiftCardProduct } from '../state/GiftCards';
import type { Membership } from '../state/Memberships';
import { connectByOffset } from './connection';
import { boostNode, groupNode } from './nodes';
import { viewerOf } from './viewer';

export function boostResolvers(state: SandboxState) {
  const { boosts, giftCards, memberships } = state;

  const present = (membership: Membership, asker: Asker) => ({
    id: membership.guid,
    membershipGuid: membership.guid,
    membershipName: membership.name,
    membershipDescription: membership.description,
    membershipPriceInCents: membership.priceInCents,
    priceCurrency: membership.priceCurrency ?? 'USD',
    membershipBillingPeriod: membership.billingPeriod,
    membershipPricingModel: membership.pricingModel,
    archived: membership.archived,
    roles: [],
    // As a function it runs when a query selects the field, so groups aren't looked up for queries
    // that leave them out.
    groups: () =>
      membership.group_guids.map((guid) => groupNode(asker.present, state.groups.get(guid))),
    isExternal: !!membership.purchaseUrl,
    purchaseUrl: membership.purchaseUrl,
    manageUrl: null,
  });

  return {
    Query: {
      boosts(
        { targetLocation, ...page }: { targetLocation?: 1 | 2; first?: number; after?: number },
        asker: Asker,
      ) {
        // A boost without a node is dropped before the paging, so that offsets count just what is
        // shown and no page comes out short.
        const nodes = boosts
          .running(targetLocation ?? 1, viewerOf(asker))
          .flatMap((boost) => boostNode(asker.present, boost) ?? []);
        return connectByOffset(nodes, page, (node, cursor) => ({ node, cursor }));
      },

      /** Credits are one method, however many cards they come from. */
      paymentMethods({ productId }: { productId?: GiftCardProduct | null }, asker: Asker) {
        // Without a product, or with null, the cards of all products count.
        const cards = giftCards
          .usable(viewerOf(asker))
          .filter((card) => !productId || card.productId === productId);
        // Without a matching card there is no method at all, rather than one with a balance of 0.
        if (!cards.length) return [];
        return [{ id: CREDITS, name: 'Gift Cards', balance: sumOf(cards.map(balanceOf)) }];
      },

      siteMembership({ membershipGuid }: { membershipGuid: Guid }, asker: Asker) {
        viewerOf(asker);
        return present(memberships.get(membershipGuid), asker);
      },

      siteMemberships(_: unknown, asker: Asker) {
        viewerOf(asker);
        return memberships.offered().map((membership) => present(membership, asker));
      },

      siteMembershipSubscriptions(_: unknown, asker: Asker) {
        const viewer = viewerOf(asker);
        // The subscription's id is the membership's place among all memberships, not among the
        // viewer's own: whoever has joined just the third gets the id 3. It stays the same as long
        // as the order of the list does. A recurring membership renews itself until an end is set
        // for it.
        return memberships.all().flatMap(({ guid, members, pricingModel }, index) => {
          const membership = members.get(viewer);
          if (!membership) return [];
          return {
            membershipGuid: guid,
            membershipSubscriptionId: index + 1,
            autoRenew: pricingModel === 'RECURRING' && membership.until === null,
            isManual: false,
            validFromTimestamp: membership.since,
            validToTimestamp: membership.until,
          };
        });
      },

      lowestPriceSiteMembershipForActivity(
        { activityGuid, externalOnly }: { activityGuid: Guid; externalOnly?: boolean | null },
        asker: Asker,
      ) {
        // Finding no membership is an ordinary outcome here and answers null, not an error.
        const found = memberships.cheapestFor(viewerOf(asker), activityGuid, !!externalOnly);
        return found ? present(found, asker) : null;
      },
    },
  };
}
