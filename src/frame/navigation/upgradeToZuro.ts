import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Has the member buy the network's plan. Resolves once they have it, and never if they leave without. */
export function upgradeToZuro(): Promise<void> {
  const { navigation, session } = serviceLocator;
  return new Promise((resolve) => {
    navigation.push('UpgradeScreen', {
      pro: false,
      onComplete: (payment) => {
        if (!payment) return;
        // The server knows already, and may have told.
        const member = session.getUser();
        if (!member.zuro) member.toggleZuro();
        resolve();
      },
    });
  });
}
