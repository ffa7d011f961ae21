import { observable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { deliver } from '@/network/changes/deliver';
import { path } from '@/network/rest/path';
import { confirmCard } from '@/platform/cardPayments';
import { confirm } from '../sheets/Confirm';
import { describeCard, GIFTSCARD, initStripe, type PaymentMethod } from './savedCards';

const URL = 'api/v2/payments/stripe/paymentmethods';

interface Options {
  /** Hears nothing when the last card is gone. */
  onCardSelected?: (card?: PaymentMethod) => void;
  selectedCardId?: string;
}

export type CardSelectorStore = ReturnType<typeof createCardSelectorStore>;

/** The cards that a member has saved, and the one that a form is to charge. */
export function createCardSelectorStore({ onCardSelected, selectedCardId }: Options) {
  const { api, i18n, log } = serviceLocator;
  const showFailure = (place: string, failure: unknown) => {
    if (isHandled(failure)) return;
    log.exception(place, failure);
    showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'warning', 3000);
  };
  let wantedId = selectedCardId;
  const fetchCards = async () =>
    (await api.get<{ paymentmethods?: PaymentMethod[] }>(URL)).paymentmethods;

  return observable(
    {
      loaded: false,
      isLoading: true,
      /** The saved cards could not be read. */
      hasFailed: false,
      cards: [] as PaymentMethod[],
      /** Of the card that is chosen, or of the gift credits. */
      currentCardId: undefined as string | undefined,
      inProgress: false,
      /** Whether a whole card is entered. */
      cardDetailsComplete: false,
      intentKey: '',
      intentId: '',
      /** The processor has the card, and the network has yet to save it. */
      isConfirmed: false,

      get currentCard(): PaymentMethod | undefined {
        return this.isGiftCards()
          ? GIFTSCARD
          : this.cards.find(({ id }) => id === this.currentCardId);
      },
      get currentCardTitle(): string | undefined {
        return this.currentCard && !this.isGiftCards() ? describeCard(this.currentCard) : undefined;
      },
      isGiftCards(): boolean {
        return this.currentCardId === GIFTSCARD.id;
      },

      async init(): Promise<void> {
        await this.startProcessor();
        await this.loadCards();
        void this.getSetupIntent();
      },
      /** Answers whether a card can be entered. An Android app would end over the field before that. */
      async startProcessor(): Promise<boolean> {
        try {
          return await initStripe();
        } catch (failure) {
          log.exception('[initStripe]', failure);
          return false;
        }
      },

      async loadCards(): Promise<void> {
        let hasFailed = false;
        this.isLoading = true;
        try {
          const cards = await fetchCards();
          if (cards) this.setCards(cards);
        } catch (failure) {
          log.exception('[Stripe loadCards]', failure);
          hasFailed = true;
        }
        this.setLoaded(hasFailed);
      },
      setLoaded(hasFailed: boolean): void {
        this.loaded = true;
        this.isLoading = false;
        this.hasFailed = hasFailed;
      },
      /** The server's first card is chosen unless the form names another; it stands last. */
      setCards(cards: PaymentMethod[]): void {
        this.cards = [...cards].reverse();
        const chosen = cards.find(({ id }) => id === wantedId) ?? cards[0];
        if (wantedId === GIFTSCARD.id) this.selectCard(GIFTSCARD.id);
        else if (chosen) this.selectCard(chosen.id);
      },

      selectCard(id?: string): void {
        this.currentCardId = id;
        onCardSelected?.(this.currentCard);
      },

      /** With its secret, the processor takes in one card. */
      async getSetupIntent(): Promise<void> {
        try {
          const { intent } = await api.put<{ intent: { id: string; client_secret: string } }>(
            'api/v2/payments/stripe/intents/setup',
          );
          this.setIntent(intent.id, intent.client_secret);
        } catch (failure) {
          if (!isHandled(failure)) showNotification(i18n.t('cantReachServer'), 'danger');
        }
      },
      setIntent(id: string, key: string): void {
        this.intentId = id;
        this.intentKey = key;
        this.isConfirmed = false;
      },

      onCardChange(isComplete: boolean): void {
        this.cardDetailsComplete = isComplete;
        // What the processor has taken in is another card.
        if (this.isConfirmed) this.setIntent('', '');
      },
      setInProgress(isBusy: boolean): void {
        this.inProgress = isBusy;
      },
      setConfirmed(): void {
        this.isConfirmed = true;
      },

      /** Answers whether the card that was entered is saved. If not, it can be tried again. */
      async addCard(): Promise<boolean> {
        if (this.inProgress) return false;
        this.setInProgress(true);
        try {
          if (!this.isConfirmed) {
            if (!this.intentKey) await this.getSetupIntent();
            if (!this.intentKey) return false;
            const { refusal } = await confirmCard(this.intentKey);
            if (refusal !== undefined) {
              showNotification(refusal || i18n.t('errorMessage'), 'warning', 3000);
              return false;
            }
            this.setConfirmed();
          }
          await this.saveCard();
          return true;
        } catch (failure) {
          showFailure('[Stripe saveCard]', failure);
          return false;
        } finally {
          // An intent takes in one card, and may have done so though the processor’s answer was lost.
          if (!this.isConfirmed) this.setIntent('', '');
          this.setInProgress(false);
        }
      },

      async saveCard(): Promise<void> {
        const { intentId: intent_id } = this;
        const { length: count } = (await fetchCards()) ?? [];
        await deliver<unknown>(
          () => api.post(`${URL}/apply`, { intent_id }),
          async () => ((await fetchCards()) ?? []).length > count || undefined,
        );
        // Whoever adds a card wants to pay with that one, which the server names first.
        wantedId = undefined;
        this.setIntent('', '');
        this.onCardChange(false);
        void this.loadCards();
        void this.getSetupIntent();
      },

      async removeCard(card: PaymentMethod): Promise<void> {
        const question = {
          title: 'Do you want to remove this card?',
          description: describeCard(card),
        };
        if (this.inProgress || !(await confirm(question))) return;
        this.setInProgress(true);
        try {
          await deliver<unknown>(
            () => api.delete(path`api/v2/payments/stripe/paymentmethods/${card.id}`),
            async () => !(await fetchCards())?.some(({ id }) => id === card.id) || undefined,
          );
          this.dropCard(card.id);
        } catch (failure) {
          showFailure('[Stripe removeCard]', failure);
        } finally {
          this.setInProgress(false);
        }
      },
      /** A form must not go on with a card that is gone. */
      dropCard(removedId: string): void {
        const place = this.cards.findIndex(({ id }) => id === removedId);
        this.cards = this.cards.filter(({ id }) => id !== removedId);
        if (removedId !== this.currentCardId) return;
        this.selectCard((this.cards[place] ?? this.cards.at(-1))?.id);
      },
    },
    undefined,
    { autoBind: true },
  );
}
