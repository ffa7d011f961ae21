import type { Guid } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';

export interface SavedCard {
  id: string;
  card_brand: string;
  card_last4: string;
  card_expires: string;
}

/** What the card processor publishes for tests. The last one is saved, and refuses to pay. */
const TEST_CARDS = {
  visa: { card_brand: 'visa', card_last4: '4242' },
  mastercard: { card_brand: 'mastercard', card_last4: '4444' },
  unpaid: { card_brand: 'visa', card_last4: '0341' },
};
export type TestCard = keyof typeof TEST_CARDS;

interface SetupIntent {
  id: string;
  client_secret: string;
  owner: Guid;
  card?: TestCard;
}

/** The cards that members have saved. Their numbers never come here. */
export class Cards {
  private readonly saved = new Map<Guid, SavedCard[]>();
  private readonly intents = new Map<string, SetupIntent>();

  constructor(private readonly state: SandboxState) {}

  of(member: Guid): SavedCard[] {
    return this.saved.get(member) ?? [];
  }

  /** With its secret, the processor takes the number of one card. */
  prepare(owner: Guid): SetupIntent {
    const id = `seti_${this.state.newGuid()}`;
    const intent = { id, client_secret: `${id}_secret`, owner };
    this.intents.set(id, intent);
    return intent;
  }

  /** What the processor does when it has seen the card. */
  confirm(clientSecret: string, card: TestCard): SetupIntent {
    const intent = [...this.intents.values()].find((each) => each.client_secret === clientSecret);
    if (!intent || intent.card) throw new Refusal(400, 'This card was already taken in');
    intent.card = card;
    return intent;
  }

  /** A repeated request saves nothing twice. */
  save(owner: Guid, intentId: string): void {
    const intent = this.intents.get(intentId);
    if (intent?.owner !== owner || !intent.card) throw new Refusal(400, 'No card was entered');
    this.add(owner, intent.card, intentId.replace('seti', 'pm'));
  }

  /** Answers the id. */
  add(owner: Guid, card: TestCard, id = `pm_${this.state.newGuid()}`): string {
    const others = this.of(owner).filter((each) => each.id !== id);
    const added = { id, ...TEST_CARDS[card], card_expires: '12 / 2032' };
    this.saved.set(owner, [added, ...others]);
    return id;
  }

  remove(owner: Guid, id: string): void {
    this.find(owner, id);
    this.saved.set(
      owner,
      this.of(owner).filter((card) => card.id !== id),
    );
  }

  /** Refuses what the bank would. */
  charge(owner: Guid, id: string): void {
    const { card_last4: end } = this.find(owner, id);
    if (end === TEST_CARDS.unpaid.card_last4) throw new Refusal(400, 'Your card was declined');
  }

  private find(owner: Guid, id: string): SavedCard {
    const card = this.of(owner).find((each) => each.id === id);
    if (!card) throw new Refusal(400, 'Please choose a card that you have saved');
    return card;
  }
}
