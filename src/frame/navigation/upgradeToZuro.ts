import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Has the member buy the network's plan. Resolves once they have it, and never if they leave without. */
export function upgradeToZuro(): Promise<void> {
  return new Promise((resolve) => {
    serviceLocator.navigation.push('UpgradeScreen', {
      pro: false,
      onComplete: (payment) => payment && resolve(),
    });
  });
}
