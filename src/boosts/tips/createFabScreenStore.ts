/*
 * Keeps the state of a tip form and takes it through to the payment. The setters write a value
 * here for the form and into the wire, which does the sending, so the two stay in step only if
 * changes go through them. confirmSend checks the amount, asks the member twice and passes on to
 * send, which remembers the amount and closes the form. initialLoad has to run first, as it names
 * the payee and the way back.
 */
import { observable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { tryStorage } from '@/foundation/storages/tryStorage';
import type { PaymentMethod } from '@/kit/cards/savedCards';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { token } from '@/models/services/token';
import { askPatiently } from '@/network/changes/askServer';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { showAlert } from '@/platform/alert';
import { confirmPayment } from '../confirmPayment';
import { WireStore, type Payee } from './WireStore';

export type TipCurrency = 'tokens' | 'usd';

/**
 * What the wire answers, without the empty case: send stops there before onComplete is called.
 */
type Reply = NonNullable<Awaited<ReturnType<WireStore['send']>>>;

/** Five tokens are not five dollars. */
const LAST_AMOUNT_KEYS = { tokens: 'lastTipAmount', usd: 'lastTipAmountUsd' };

/**
 * Both patterns also let an empty text and a lone dot through, which isAmount catches by their
 * value. "12.345" passes for tokens but not for dollars, which end at two decimals.
 */
const AMOUNTS = { tokens: /^\d*\.?\d*$/, usd: /^\d*\.?\d{0,2}$/ };

/**
 * Number alone would take "1e21", and the pattern alone would take "": only both together give a
 * plain amount above zero.
 */
export const isAmount = (amount: number | string, currency: TipCurrency = 'tokens'): boolean =>
  AMOUNTS[currency].test(String(amount)) && Number(amount) > 0;

export type FabScreenStore = ReturnType<typeof createFabScreenStore>;

/** A tip that the member is about to give. */
export function createFabScreenStore() {
  const { i18n, log, resolve, storages } = serviceLocator;
  // MobX leaves the wire and the two callbacks as they are, and autoBind lets the form pass a
  // method on as a handler without losing `this`.
  return observable(
    {
      loaded: false,
      wire: new WireStore(),
      tab: 'tokens' as TipCurrency,
      card: '' as PaymentMethod | '',
      onComplete: (_reply: Reply): void => {},
      goBack: (): void => {},
      amount: 0 as number | string,
      errors: {} as { amount?: string },
      /** In tokens, once it is known: nobody has to think that they have none. */
      walletBalance: undefined as number | undefined,

      initialLoad(
        owner: Payee,
        onComplete: ((reply: Reply) => void) | undefined,
        goBack: () => void,
      ): void {
        this.wire.setOwner(owner);
        this.wire.setCurrency('tokens');
        this.wire.setRecurring(false);
        this.setAmount(0);
        // Without a callback the empty default stays, so send can call it unchecked.
        if (onComplete) this.onComplete = onComplete;
        this.goBack = goBack;
        this.loaded = true;
      },

      getLastAmount(): void {
        const key = LAST_AMOUNT_KEYS[this.tab];
        const stored = tryStorage(key, () => storages.user?.getString(key));
        // Nothing stored gives NaN and so 0, which checkAmount refuses until the member enters an
        // amount.
        this.setAmount(Number(stored) || 0);
      },
      // The tab is handed in because the form may show another one by the time the payment is
      // through.
      setLastAmount(amount: string, tab: TipCurrency): void {
        const key = LAST_AMOUNT_KEYS[tab];
        tryStorage(key, () => storages.user?.set(key, amount));
      },

      setCard(card?: PaymentMethod): void {
        this.card = card ?? '';
        this.wire.setPaymentMethodId(card?.id ?? '');
      },
      setRepeat(): void {
        this.wire.setRecurring(!this.wire.recurring);
      },
      setTab(tab: TipCurrency): void {
        this.tab = tab;
        this.wire.setCurrency(tab);
      },
      setAmount(amount: number | string): void {
        this.amount = amount;
        this.wire.setAmount(amount);
        this.errors = {};
      },

      // Tests the amount that the wire holds, since that one is sent, by the rule of the open tab.
      // "12.345" turns invalid when the tab changes to dollars.
      checkAmount(): boolean {
        const isValid = isAmount(this.wire.amount, this.tab);
        if (!isValid) this.errors = { amount: i18n.t('validation.amount') };
        return isValid;
      },

      async confirmSend(): Promise<void> {
        // Taken before the first wait: a guard started later would miss a change of account during
        // confirmPayment.
        const isSameAccount = new LoadGuard().start();
        if (!this.checkAmount()) return;
        const isSure = await confirmPayment();
        // The form could be changed until the question lay over it.
        if (!isSure || !this.checkAmount()) return;
        // Read only after the first question, so that the second one names an amount changed in
        // between.
        const { owner, amount } = this.wire;
        if (!owner) {
          showAlert('Receiver user is undefined');
          return;
        }
        // As a text it keeps all its decimals: the member agrees to what is sent.
        const values = {
          amount: this.wire.formatAmount(String(amount)),
          name: owner.username ?? '',
        };
        const isAgreed = await new Promise<boolean>((resolveAnswer) =>
          showAlert(i18n.t('confirmMessage'), i18n.t('wire.confirmMessage', values), [
            { text: i18n.t('cancel'), style: 'cancel', onPress: () => resolveAnswer(false) },
            { text: i18n.t('ok'), onPress: () => resolveAnswer(true) },
          ]),
        );
        // The system's question stays when a notification lets another account take over.
        if (isAgreed && isSameAccount()) await this.send();
      },

      async send(): Promise<void> {
        // The member may go on to the other tab meanwhile.
        const { amount, tab } = this;
        try {
          const reply = await this.wire.send();
          // Without a reply the form stays open and no amount is remembered.
          if (!reply) return;
          this.setLastAmount(String(amount), tab);
          this.onComplete(reply);
          this.goBack();
        } catch (failure) {
          if (isHandled(failure)) return;
          const message = getErrorMessage(failure) || (failure as Error | undefined)?.message;
          // A cancelled payment leaves the form as it was, with neither a log entry nor an alert.
          if (message === 'E_CANCELLED') return;
          log.exception('[FabScreen]', failure);
          showAlert(i18n.t('wire.errorSendingWire'), message || 'Unknown internal error', [
            { text: i18n.t('ok') },
          ]);
        }
      },

      async getWalletBalance(): Promise<void> {
        try {
          const { addresses, balance } = await askPatiently(() => resolve('wallet').getBalances());
          // Without addresses the balance stays undefined, which is unknown and not zero. The same
          // holds after a failure.
          if (addresses) this.setWalletBalance(token(balance));
        } catch (failure) {
          log.exception('[FabScreen] getWalletBalance', failure);
        }
      },
      // A method of its own, because code after an await no longer runs inside the MobX action
      // that began it.
      setWalletBalance(balance: number): void {
        this.walletBalance = balance;
      },
    },
    { wire: false, onComplete: false, goBack: false },
    { autoBind: true },
  );
}
