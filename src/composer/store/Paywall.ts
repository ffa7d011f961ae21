import type { SupportTier, WireThreshold } from '@/models/entities/records';

import type { Audience } from './Audience';

/** What it takes to see a post. */
export interface Paywall extends Omit<WireThreshold, 'support_tier'> {
  /** The network's own membership is known by its urn alone. */
  support_tier?: Pick<SupportTier, 'urn'> & Partial<SupportTier> & { expires?: null };
}

/** The paywall of a post that everybody can see. */
export function createOpenPaywall(): Paywall {
  return { type: 'tokens', min: 0 };
}

/** @param zuroTier the support tier that stands for the network's own membership */
export function createPaywall(audience: Audience, zuroTier = ''): Paywall {
  if (audience.type === 'zuro') return { support_tier: { urn: zuroTier, expires: null } };
  if (audience.type === 'membership') return { support_tier: audience.tier };
  return createOpenPaywall();
}

export function isPaywalled(paywall: Paywall | null | undefined): boolean {
  return Boolean(paywall?.support_tier?.urn) || (paywall?.min ?? 0) > 0;
}
