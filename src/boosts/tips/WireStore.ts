/*
 * Holds the fields of one payment and hands them to the wire service. A form writes through the
 * setters, of which those for amount and currency also renew the errors. send copies the fields
 * before it starts, so later typing does not change a payment under way, and the sending flag
 * turns a second call away meanwhile.
 */
import { makeAutoObservable, observableRef } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { UserModel } from '@/models/entities/UserModel';
import type { WirePayment } from '@/models/services/WireService';

export type Payee = Pick<UserModel, 'username' | 'merchant'> & {
  guid?: string;
  entity_guid?: string;
};

/** One payment to a channel, as a form fills it in. Each form has its own. */
export class WireStore {
  /** "tokens", or "usd" for a saved card. */
  currency = 'tokens';
  amount: number | string = 1;
  owner?: Payee;
  recurring = false;
  /** Tokens come from the balance that the network keeps. */
  offchain = true;
  paymentMethodId = '';
  /** For the form. They keep nothing from being sent. */
  errors: string[] = [];
  sending = false;
  guid: string | null = null;

  constructor() {
    // By reference: observers notice a new owner or a new array, not a change inside one. Methods
    // are not bound, so they must be called on the store.
    makeAutoObservable(this, { owner: observableRef, errors: observableRef });
  }

  setOwner(owner?: Payee): void {
    this.owner = owner;
    // Without either guid this is null, and send returns without a payment.
    this.guid = owner?.guid ?? owner?.entity_guid ?? null;
  }

  setAmount(amount: number | string): void {
    this.amount = amount;
    this.validate();
  }

  setCurrency(currency: string): void {
    this.currency = currency;
    if (!['tokens', 'usd'].includes(currency)) this.recurring = false;
    this.validate();
  }

  setRecurring(isMonthly: unknown): void {
    this.recurring = Boolean(isMonthly);
  }

  setTokenType(isOffchain: boolean): void {
    this.offchain = isOffchain;
    // Onchain payments cannot be monthly. The choice is dropped, and going back to offchain does
    // not restore it.
    if (!isOffchain) this.recurring = false;
  }

  setPaymentMethodId(id: string): void {
    this.paymentMethodId = id;
  }

  validate(): void {
    const { i18n } = serviceLocator;
    const errors: string[] = [];
    const { merchant } = this.owner ?? {};
    // Dollars need a payee whose merchant service is stripe. Without an owner there is nobody to
    // judge yet, so no error is given.
    if (this.currency === 'usd' && this.owner && !(merchant && merchant.service === 'stripe')) {
      errors.push(i18n.t('wire.noAddress', { type: 'USD' }));
    }
    // An emptied field counts as 0 and gets this error too.
    if (Number(this.amount) <= 0) errors.push(i18n.t('boosts.errorAmountSholdbePositive'));
    this.errors = errors;
  }

  formatAmount(amount: number | string): string {
    // The number 1234.5 becomes "1,234.5 tokens", while the text "1234.5" keeps its form.
    const text = typeof amount === 'number' ? amount.toLocaleString('en-US') : amount;
    return `${text} ${this.currency}`;
  }

  /** Answers with nothing while a payment is under way, or without anybody to pay. */
  async send(plan?: WirePayment['plan']) {
    if (this.sending) return undefined;
    const { amount, guid, owner, recurring, currency, offchain, paymentMethodId } = this;
    if (!guid || !owner) return undefined;
    this.setSending(true);
    const payment = { amount, guid, recurring, currency, offchain, paymentMethodId, plan };
    // The return needs its await: without it the flag would fall before the payment has ended, and
    // catch would miss a rejection. The failure is logged and thrown on, so the caller has to
    // handle it.
    try {
      return await serviceLocator.resolve('wire').send(payment);
    } catch (failure) {
      serviceLocator.log.exception('[WireStore] send', failure);
      throw failure;
    } finally {
      this.setSending(false);
    }
  }

  stopSending(): void {
    this.setSending(false);
  }

  /**
   * A method of its own, so that the change after the await still runs as a MobX action.
   */
  setSending(isBusy: boolean): void {
    this.sending = isBusy;
  }

  reset(): void {
    Object.assign(this, {
      paymentMethodId: '',
      guid: '',
      amount: 1,
      currency: 'tokens',
      sending: false,
      owner: undefined,
      recurring: false,
      errors: [],
    });
  }
}
