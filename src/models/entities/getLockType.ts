import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { SupportTier } from './records';

/** What a locked post asks of the viewer: a membership of its owner, a payment, or the Zuro plan. */
export type LockType = 'members' | 'paywall' | 'zuro';

/** By the tier whose members see the post. */
export function getLockType({ urn, public: isPublic }: SupportTier): LockType {
  // Before the configuration has arrived, no tier is the plan's.
  const planUrn = serviceLocator.config.settings?.zuro?.support_tier_urn;
  if (planUrn && urn === planUrn) return 'zuro';
  return isPublic ? 'members' : 'paywall';
}
