/*
 * Makes one payment with a `WireStore` of its own, filled from the given details, and returns the
 * reply. A dollar payment without a card is refused before the store is made. Whatever else goes
 * wrong ends in a throw too, so a caller that gets a value back holds a real reply.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { UserError } from '@/foundation/errors/UserError';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { WirePayment } from '@/models/services/WireService';
import { WireStore, type Payee } from '../tips/WireStore';

export interface ChannelPayment {
  owner: Payee;
  /** In units of the currency. */
  amount: number;
  currency: 'usd' | 'tokens';
  isMonthly: boolean;
  cardId?: string;
  plan?: WirePayment['plan'];
}

/** Pays what a channel sells. A failure has already been told to the member. */
export async function payChannel({
  owner,
  amount,
  currency,
  isMonthly,
  cardId,
  plan,
}: ChannelPayment): Promise<object> {
  const { i18n } = serviceLocator;
  if (currency === 'usd' && !cardId) throw new UserError('Please choose a payment method');
  const wire = new WireStore();
  wire.setAmount(amount);
  wire.setCurrency(currency);
  wire.setOwner(owner);
  wire.setRecurring(isMonthly);
  wire.setPaymentMethodId(cardId ?? '');
  try {
    const reply = await wire.send(plan);
    // No reply counts as a failure and falls through to the throw at the end.
    if (reply) return reply;
  } catch (failure) {
    // Goes on unchanged, so that it isn't wrapped and told a second time.
    if (isHandled(failure)) throw failure;
    const message = getErrorMessage(failure) || (failure as Partial<Error> | null)?.message;
    throw new UserError(message || i18n.t('boosts.errorPayment'));
  }
  throw new UserError(i18n.t('boosts.errorPayment'));
}
