import { serviceLocator } from '@/foundation/container/serviceLocator';

/** What is wrong with the smallest offer that a creator has typed. */
export function findMinimumError(text: string, lowest: number): string | undefined {
  const { i18n } = serviceLocator;
  if (!text) return i18n.t('auth.fieldRequired');
  if ((parseFloat(text) || 0) < lowest) return i18n.t('supervelm.minimum', { value: lowest });
  const [, decimals = ''] = text.split('.');
  return decimals.length > 2 ? i18n.t('supervelm.maxTwoDecimals') : undefined;
}
