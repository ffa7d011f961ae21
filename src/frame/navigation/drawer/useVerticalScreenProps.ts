import type { DrawerNavigationOptions } from '@react-navigation/drawer';
import type { ComponentType } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isTabLink, type NavigationItem } from '../customNavigation';
import { NewsfeedStack } from '../NewsfeedStack';
import { screenOrEmpty } from '../screenOrEmpty';
import { findScreen } from '../screens';
import { getLinkTarget } from '../tabs/getTabs';

export interface DrawerEntry {
  component: ComponentType<object>;
  options?: DrawerNavigationOptions;
  initialParams?: object;
  listeners?: { drawerItemPress(event: { preventDefault(): void }): void };
}

/** The ids that the network gives the sections, by their routes in the drawer. */
export const CoreToCustomMap: Readonly<Record<string, string>> = {
  Newsfeed: 'newsfeed',
  Groups: 'groups',
  Boosts: 'boost',
  Explore: 'explore',
  ChatListStack: 'chat',
  Notifications: 'notifications',
  Profile: 'channel',
};

const routeOf = (id: string) =>
  Object.keys(CoreToCustomMap).find((name) => CoreToCustomMap[name] === id);

const NullCmp = () => null;

/** The entries of the drawer, in their order: those that a tenant's network arranges, or all of ours. */
export function useVerticalScreenProps(items?: NavigationItem[]): Map<string, DrawerEntry> {
  const all = getAllEntries();
  if (!items) return all;

  const entries = new Map<string, DrawerEntry>();
  for (const item of items) {
    const { id, name: title, type, url } = item;
    if (type !== 'CORE') {
      const target = isTabLink(item)
        ? getLinkTarget(item)
        : { component: NullCmp, listeners: openInstead(url) };
      entries.set(id, { ...target, options: { title } });
      continue;
    }
    const route = routeOf(id) ?? '';
    const entry = all.get(route);
    if (!entry) serviceLocator.log.warn('Missing Core Navigation Item map for:', id);
    else entries.set(route, title ? { ...entry, options: { ...entry.options, title } } : entry);
  }
  // An entry that is there already keeps its place.
  for (const name of ['Notifications', 'Settings']) entries.set(name, all.get(name)!);
  return entries;
}

/** The entry of a link leads out of the drawer, which stays on the present screen. */
const openInstead = (url: string | null): DrawerEntry['listeners'] => ({
  drawerItemPress(event) {
    event.preventDefault();
    if (url) serviceLocator.resolve('openURL').open(url);
  },
});

/** What our own network offers. Sections that this build has no screen for are left out. */
function getAllEntries(): Map<string, DrawerEntry> {
  const { i18n, session } = serviceLocator;
  const sections: [route: string, entry: Partial<DrawerEntry>][] = [
    ['Newsfeed', { component: NewsfeedStack, options: { lazy: false } }],
    ['Explore', { component: screenOrEmpty('DiscoveryStack'), options: { lazy: false } }],
    ['ChatListStack', { component: screenOrEmpty('ChatsListStack'), options: { title: 'Chat' } }],
    ['Notifications', { component: screenOrEmpty('NotificationsStack') }],
    [
      'Profile',
      { component: findScreen('ChannelScreen'), initialParams: { entity: session.getUser() } },
    ],
    ['Boosts', { component: findScreen('BoostConsoleScreen') }],
    [
      'VelmsZuro',
      {
        component: findScreen('ZuroDiscoveryScreen'),
        options: { title: i18n.t('wire.lock.zuro') },
      },
    ],
    ['Supervelm', { component: findScreen('SupervelmConsoleScreen') }],
    ['Wallet', { component: findScreen('WalletScreen') }],
    [
      'AffiliateProgram',
      { component: findScreen('AffiliateProgramScreen'), options: { title: 'Affiliate Program' } },
    ],
    ['Groups', { component: screenOrEmpty('GroupsStack') }],
    ['Settings', { component: screenOrEmpty('MoreStack') }],
  ];
  return new Map(
    sections.flatMap(([route, { component, ...entry }]) =>
      component ? [[route, { component, ...entry }]] : [],
    ),
  );
}
