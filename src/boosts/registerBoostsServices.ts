/*
 * Gives the network layer two openers for the upgrade sheets, by membership and by post, each
 * importing the sheets before it shows one.
 */
import { provideUpgradeModal } from '@/network/config/upgradeModal';

/** The sheets load when they are first asked for. */
const loadSheets = () => import('./memberships/upgradeSheets');

export function registerBoostsServices(): void {
  provideUpgradeModal(
    (membershipGuid) =>
      void loadSheets().then(({ showUpgradeModal }) => showUpgradeModal(membershipGuid)),
    (postGuid) =>
      void loadSheets().then(({ showUpgradeModalForEntity }) =>
        showUpgradeModalForEntity(postGuid),
      ),
  );
}
