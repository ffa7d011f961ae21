import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAmount } from '../tips/createFabScreenStore';

/** What is wrong with the smallest offer that a creator has typed. */
export function findMinimumError(text: string, lowest: number): string | undefined {
  const { i18n } = serviceLocator;
  if (!text) return i18n.t('auth.fieldRequired');
  if ((parseFloat(text) || 0) < lowest) return i18n.t('supervelm.minimum', { value: lowest });
  const [, decimals = ''] = text.split('.');
  if (decimals.length > 2) return i18n.t('supervelm.maxTwoDecimals');
  // Of "12,50" only the 12 would be saved.
  return isAmount(text) ? undefined : i18n.t('validation.amount');
}
