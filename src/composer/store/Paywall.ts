import type { SupportTier, WireThreshold } from '@/models/entities/records';

/** What it takes to see a post. */
export interface Paywall extends Omit<WireThreshold, 'support_tier'> {
  /** The network's own membership is known by its urn alone. */
  support_tier?: Pick<SupportTier, 'urn'> & Partial<SupportTier> & { expires?: number };
}

/** The paywall of a post that everybody can see. */
export function createOpenPaywall(): Paywall {
  return { type: 'tokens', min: 0 };
}

export function isPaywalled(paywall: Paywall | null | undefined): boolean {
  return Boolean(paywall?.support_tier?.urn) || (paywall?.min ?? 0) > 0;
}
