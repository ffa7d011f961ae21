import { isEqual } from 'es-toolkit/predicate/isEqual';

import { IS_FROM_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { PaymentType, ReplyType, type SupervelmOffer } from '../store/SupervelmOffer';

/** An offer as the member is making it. */
export interface OfferForm {
  channel?: SupervelmOffer['channel'];
  replyType: ReplyType;
  requireTwitter: boolean;
  termsAgreed: boolean;
  paymentMethod: PaymentType;
  cardId?: string;
  /** As typed; nothing while the member has left the smallest one that the channel takes. */
  offer?: string;
}

export type OfferErrors = Partial<Record<'username' | 'card' | 'offer' | 'termsAgreed', string>>;

export function createOfferForm(data: Partial<SupervelmOffer> = {}): OfferForm {
  const { payment_options: payment } = data;
  return {
    channel: data.channel,
    replyType: data.reply_type ?? ReplyType.text,
    requireTwitter: data.twitter_required ?? false,
    termsAgreed: data.terms_agreed ?? false,
    paymentMethod: payment?.payment_type ?? (IS_FROM_STORE ? PaymentType.tokens : PaymentType.cash),
    cardId: payment?.payment_method_id,
    offer: payment?.amount ? String(payment.amount) : undefined,
  };
}

/** The smallest offer that the channel takes. */
export function getMinimum({ channel, paymentMethod }: OfferForm): number {
  const settings = channel?.supervelm_settings;
  const minimum =
    paymentMethod === PaymentType.cash ? settings?.min_cash : settings?.min_offchain_tokens;
  return minimum ?? 0;
}

export const getOfferText = (form: OfferForm): string => form.offer ?? String(getMinimum(form));

/** What the field holds after a change; nothing if the change does not count. */
export function readOffer(text: string): string | undefined {
  // With a point at the end a decimal has just begun.
  if (!/(^|\d)\.?$/.test(text)) return undefined;
  return text.length > 1 ? text.replace(/^0+/, '') : text;
}

/** What keeps the offer from being made. What comes first is told first. */
export function findOfferErrors(form: OfferForm): OfferErrors {
  const { channel, paymentMethod, cardId, termsAgreed } = form;
  const errors: OfferErrors = {};
  if (!channel) errors.username = 'Please select a target channel';
  if (paymentMethod === PaymentType.cash) {
    if (!cardId) errors.card = 'Card is required';
    if (!channel?.merchant) errors.username = 'Cannot receive cash offers';
  }
  const text = getOfferText(form);
  const minimum = getMinimum(form);
  const [, decimals = ''] = text.split('.');
  if (!/^(\d+\.?\d*|\.\d+)?$/.test(text)) errors.offer = 'Offer is not valid';
  else if (Number(text) < minimum) errors.offer = `Offer must be greater than ${minimum}`;
  else if (decimals.length > 2) errors.offer = serviceLocator.i18n.t('supervelm.maxTwoDecimals');
  if (!termsAgreed) errors.termsAgreed = 'You have to agree to the Terms';
  return errors;
}

export function buildOffer(form: OfferForm): SupervelmOffer {
  return {
    channel: form.channel!,
    payment_options: {
      amount: Number(getOfferText(form)),
      payment_method_id: form.cardId,
      payment_type: form.paymentMethod,
    },
    reply_type: form.replyType,
    twitter_required: form.requireTwitter,
    terms_agreed: form.termsAgreed,
  };
}

export function isSameOffer(offer: SupervelmOffer, data: Partial<SupervelmOffer> = {}): boolean {
  const [one, other] = [offer, data].map((each) => ({ ...each, channel: each.channel?.guid }));
  return isEqual(one, other);
}
