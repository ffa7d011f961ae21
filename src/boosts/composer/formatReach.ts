/*
 * Writes an estimate as a range with the device's number format, for example "1,200 - 3,400" in
 * American English.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ReachEstimate } from './createBoostStore';

export function formatReach({ views: { low, high } }: ReachEstimate): string {
  const locale = serviceLocator.i18n.getDeviceLocale();
  return [low, high].map((count) => count.toLocaleString(locale)).join(' - ');
}
