import { APP_SCHEME_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { startCardPayments } from '@/platform/cardPayments';

/** A way to pay, as the forms hold it. The card's number is known to the card processor alone. */
export interface PaymentMethod {
  id: string;
  name?: string;
  card_brand: string;
  card_last4?: string;
  card_expires?: string;
}

/** The member's gift credits, where a card is expected. */
export const GIFTSCARD: PaymentMethod = { id: 'giftscard', card_brand: 'velms' };

export function describeCard({
  name,
  card_brand,
  card_last4,
  card_expires,
}: PaymentMethod): string {
  return name || `${card_brand.toUpperCase()} ending in ${card_last4} - Exp: ${card_expires}`;
}

let start: Promise<void> | undefined;

/** Gets the card processor ready, once. Without its key it is tried again the next time. */
export function initStripe(): Promise<void> {
  const { stripe_key: key } = serviceLocator.config.getSettings() ?? {};
  if (!key) return Promise.resolve();
  const scheme = APP_SCHEME_URI.replace('://', '');
  start ??= startCardPayments(key, serviceLocator.api.APP_API_URI, scheme).catch((failure) => {
    start = undefined;
    throw failure;
  });
  return start;
}
