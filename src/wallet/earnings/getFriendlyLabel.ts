/*
 * Translates the known ids of earnings sources and capitalizes the others, so that an id without a
 * translation still gets a name.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { capitalize } from '@/kit/controls/capitalize';

const LABELS = {
  wire: 'wallet.wire',
  'wire-all': 'wallet.wireAll',
  partner: 'wallet.partner',
  zuro: 'wallet.zuro',
  wire_referral: 'wallet.wireReferral',
  boost_partner: 'wallet.boostPartner',
} as const;

/** What members call a source of earnings. */
export function getFriendlyLabel(id: string): string {
  // Looks at own keys only, so an id like 'toString' finds no label.
  return Object.hasOwn(LABELS, id)
    ? serviceLocator.i18n.t(LABELS[id as keyof typeof LABELS])
    : capitalize(id);
}
