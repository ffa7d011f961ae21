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

/** Gets the card processor ready, once. Answers with false while its key is not known. */
export async function initStripe(): Promise<boolean> {
  if (!start) {
    const { api, config } = serviceLocator;
    const { stripe_key: key } = config.getSettings() ?? {};
    if (!key) return false;
    start = startCardPayments(key, api.APP_API_URI, APP_SCHEME_URI.replace('://', ''));
  }
  try {
    await start;
    return true;
  } catch (failure) {
    start = undefined;
    throw failure;
  }
}
