import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The support tier that stands for the network's own membership; nothing while it is not known. */
export function getZuroTier(): string | undefined {
  return serviceLocator.config.settings?.zuro?.support_tier_urn;
}
