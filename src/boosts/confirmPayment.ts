import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirm } from '@/kit/sheets/Confirm';

/** Asks before a payment that nobody gives back. */
export function confirmPayment(): Promise<boolean> {
  const { i18n } = serviceLocator;
  return confirm({
    title: i18n.t('supervelm.confirmNoRefund.title'),
    description: i18n.t('supervelm.confirmNoRefund.description'),
  });
}
