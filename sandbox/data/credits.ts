/*
 * Gives Ada gift cards from Grace and sets up memberships for Grace's groups. Three cards are
 * claimed in Ada's name and an amount of 4 is spent for her, while a fourth card stays unclaimed
 * and reaches her as a notification with its code. Boosts and groups are read from the state, so
 * they have to be added earlier.
 */
import type { GiftCard } from '../state/GiftCards';
import type { Membership } from '../state/Memberships';
import type { SandboxState } from '../state';

const DAY = 86_400;

/** What can be paid with or paid for beside the wallet: gift cards and memberships. */
export function addCredits(state: SandboxState): void {
  const ada = state.members.lookUp('ada');
  const grace = state.members.lookUp('grace');
  if (!ada || !grace) return;
  const now = state.now();

  // Negative `days` put the expiry in the past: −20 gives a card that ran out twenty days ago.
  const issue = (claimCode: string, amount: number, days: number): GiftCard =>
    state.giftCards.issue(grace.guid, {
      claimCode,
      amount,
      productId: 'BOOST',
      expiresAt: now + days * DAY,
    });

  for (const card of [
    issue('welcome-to-boosts', 25, 300),
    issue('spring-credits', 10, 40),
    issue('last-year', 5, -20),
  ]) {
    // The claim lies 30 days back, so even the card that expired 20 days ago was claimed before
    // its end.
    Object.assign(card, { claimedAt: now - 30 * DAY, claimedByGuid: ada.guid });
  }
  // Follows the claims, because none of these cards carries Ada's guid before them. If she has no
  // boost, a new guid is used.
  state.giftCards.spend(ada.guid, 4, state.boosts.of(ada.guid)[0]?.guid ?? state.newGuid());

  const present = issue('for-ada', 20, 365);
  state.notifications.send({
    type: 'gift_card_recipient_notified',
    from: grace.guid,
    to: ada.guid,
    about: grace.guid,
    data: { gift_card: { guid: present.guid, claimCode: present.claimCode } },
  });

  for (const fields of memberships) {
    // `fields` is spread last so that a membership can replace the monthly, recurring default.
    state.memberships.add({
      guid: state.newGuid(),
      billingPeriod: 'MONTHLY',
      pricingModel: 'RECURRING',
      archived: false,
      group_guids: state.groups.of(grace.guid).map(({ guid }) => guid),
      purchaseUrl: null,
      members: new Map(),
      ...fields,
    });
  }
  state.memberships.offered()[0]?.members.set(ada.guid, { since: now - 20 * DAY, until: null });
}

const memberships: (Pick<Membership, 'name' | 'description' | 'priceInCents'> &
  Partial<Membership>)[] = [
  {
    name: 'Friend',
    description: 'Read what is written for members, and join the monthly call.',
    priceInCents: 500,
  },
  {
    name: 'Patron',
    description: 'Everything friends have, and a printed yearbook in December.',
    priceInCents: 9000,
    billingPeriod: 'YEARLY',
    purchaseUrl: 'https://example.com/join/patron',
  },
  {
    name: 'Founder',
    description: 'Paid once, and your name stays on the wall.',
    priceInCents: 50_000,
    pricingModel: 'ONE_TIME',
    purchaseUrl: 'https://example.com/join/founder',
  },
];
