/*
 * Checks how a tenant's arrangement is read, fetched and stored across several starts of the app.
 * Each start loads the module anew while the storage carries over, so a change made in one start
 * shows in the next.
 */
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';
import type * as CustomNavigation from './customNavigation';
import type { NavigationItem } from './customNavigation';

// Without a tenant, getCustomNavigation returns undefined and there would be no menu to test.
jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual('@/foundation/config/constants'),
  IS_TENANT: true,
}));

const sandbox = openSandbox();

/** A start of the app on the same device. */
function start() {
  const { serviceLocator } = startClient();
  // The module holds the arrangement in a variable, so a new start needs a new copy of it.
  return { ...jest.requireActual<typeof CustomNavigation>('./customNavigation'), serviceLocator };
}

const ids = (items?: NavigationItem[]) => items?.map(({ id }) => id);

test('the arrangement of a network is kept for the next start, and never changes while the app runs', async () => {
  const first = start();
  expect(ids(first.useCustomNavigationTabs())).toEqual(['newsfeed', 'explore', 'groups', 'chat']);
  await first.updateCustomNavigation();
  // The update writes to the storage only; this run keeps what it read first.
  expect(ids(first.useCustomNavigationMenu())).toEqual(['channel']);

  const second = start();
  // What has no screen here is left out, and so is what is hidden on phones.
  expect(ids(second.getCustomNavigation())).not.toContain('memberships');
  expect(ids(second.useCustomNavigationMenu())).toEqual(['help', 'channel']);

  // A failed request is logged and leaves the stored arrangement as it was, which the third start
  // shows.
  sandbox.faults.add({ path: 'api/graphql', status: 500 });
  const error = jest.spyOn(console, 'error').mockImplementation();
  await second.updateCustomNavigation();
  expect(error).toHaveBeenCalledWith('Failed to fetch custom navigation', expect.anything());
  expect(ids(start().useCustomNavigationMenu())).toEqual(['help', 'channel']);
});

test('links can be tabs, and the menu follows the order of the network', () => {
  const { serviceLocator } = start();
  const item = { type: 'CORE', action: null, url: null, path: null, visible: true } as const;
  const shown = { ...item, visibleMobile: true, name: '' };
  // Stored before the next start, because the arrangement is read once, when first asked for.
  serviceLocator.storages.app.setObject('customNavigation', [
    { ...shown, id: 'late', order: 9, iconId: 'account_balance_wallet' },
    { ...shown, id: 'shop', order: 5, iconId: '', type: 'CUSTOM_LINK', url: 'tab#/channel/shop' },
    { ...shown, id: 'early', order: 1, iconId: '' },
  ]);
  const { useCustomNavigationMenu, useCustomNavigationTabs } = start();
  expect(ids(useCustomNavigationTabs())).toEqual(['shop']);
  // Order 1 comes before 9, "shop" is missing because it is a tab, and underscores have become
  // hyphens.
  expect(useCustomNavigationMenu()?.map(({ id, iconId }) => [id, iconId])).toEqual([
    ['early', ''],
    ['late', 'account-balance-wallet'],
  ]);
});
