/*
 * Issues gift cards, binds them to the member who claims them and spends what is on them. No
 * balance is stored: it is the sum of a card's transactions, which begin with the issued amount
 * and gain a negative entry with each payment. Only claimed cards that have not expired and still
 * hold money can pay.
 */
import type { Guid, Seconds } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

export type GiftCardProduct = 'BOOST' | 'ZURO' | 'PRO' | 'SUPERVELM';

export interface GiftCard {
  guid: Guid;
  claimCode: string;
  productId: GiftCardProduct;
  /** In dollars, as everything here. */
  amount: number;
  issuerGuid: Guid;
  expiresAt: Seconds;
  /**
   * Null together with claimedByGuid until claim sets both in one step.
   */
  claimedAt: Seconds | null;
  claimedByGuid: Guid | null;
  transactions: GiftCardTransaction[];
}

export interface GiftCardTransaction {
  paymentGuid: Guid;
  /** Positive for what came onto the card, negative for what was spent. */
  amount: number;
  createdAt: Seconds;
  boostGuid: Guid | null;
}

export class GiftCards extends Table<GiftCard> {
  constructor(private readonly state: SandboxState) {
    super('Gift card');
  }

  /** The claimed cards of a member, the first to expire first. */
  of(viewer: Guid): GiftCard[] {
    return this.all()
      .filter(({ claimedByGuid }) => claimedByGuid === viewer)
      .sort((a, b) => a.expiresAt - b.expiresAt);
  }

  /** Those that can still pay for something. */
  usable(viewer: Guid): GiftCard[] {
    return this.of(viewer).filter((card) => !this.hasExpired(card) && balanceOf(card) > 0);
  }

  hasExpired({ expiresAt }: GiftCard): boolean {
    // The moment of expiry already counts as expired: a card with expiresAt 100 can not be used at
    // 100.
    return expiresAt <= this.state.now();
  }

  getByCode(claimCode: string): GiftCard {
    const card = this.all().find((each) => each.claimCode === claimCode);
    if (!card) throw new Refusal(404, 'Gift card not found');
    return card;
  }

  getOwn(viewer: Guid, guid: Guid): GiftCard {
    const card = this.get(guid);
    if (card.claimedByGuid !== viewer) throw new Refusal(403, 'This is not your gift card');
    return card;
  }

  claim(viewer: Guid, claimCode: string): GiftCard {
    const card = this.getByCode(claimCode);
    // Checked before the expiry, so a claimed card that has since expired is still reported as
    // claimed.
    if (card.claimedAt) throw new Refusal(400, 'This gift card has already been claimed');
    if (this.hasExpired(card)) throw new Refusal(400, 'This gift card has expired');
    return Object.assign(card, { claimedAt: this.state.now(), claimedByGuid: viewer });
  }

  issue(
    issuer: Guid,
    fields: Pick<GiftCard, 'claimCode' | 'productId' | 'amount' | 'expiresAt'>,
  ): GiftCard {
    // The first transaction puts the amount onto the card. Without it balanceOf would give 0, and
    // usable would leave the card out.
    return this.add({
      guid: this.state.newGuid(),
      issuerGuid: issuer,
      claimedAt: null,
      claimedByGuid: null,
      transactions: [
        {
          paymentGuid: this.state.newGuid(),
          amount: fields.amount,
          createdAt: this.state.now(),
          boostGuid: null,
        },
      ],
      ...fields,
    });
  }

  /** Takes the money from the cards that expire first. */
  spend(viewer: Guid, amount: number, boostGuid: Guid): void {
    // Only cards for BOOST count. The total is compared before any card is touched, so a refused
    // payment leaves no partial entries.
    const cards = this.usable(viewer).filter(({ productId }) => productId === 'BOOST');
    if (sumOf(cards.map(balanceOf)) < amount) throw new Refusal(400, 'Your credits do not suffice');
    let due = amount;
    for (const card of cards) {
      // With 5 and 20 on two cards and 12 to pay, the first gives 5 and the second 7.
      const share = Math.min(due, balanceOf(card));
      // Usable cards hold more than 0, so a share of 0 means that nothing is due any more.
      if (!share) return;
      card.transactions.push({
        paymentGuid: this.state.newGuid(),
        amount: -share,
        createdAt: this.state.now(),
        boostGuid,
      });
      due -= share;
    }
  }
}

export function balanceOf({ transactions }: GiftCard): number {
  return sumOf(transactions.map(({ amount }) => amount));
}

export function sumOf(amounts: number[]): number {
  return amounts.reduce((sum, amount) => sum + amount, 0);
}
