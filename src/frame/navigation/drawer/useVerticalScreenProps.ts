import type { DrawerNavigationOptions } from '@react-navigation/drawer';
import type { ComponentType } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isTabLink, type NavigationItem } from '../customNavigation';
import { getScreen } from '../screens';
import { findSection, SECTIONS } from '../sections';
import { getLinkTarget } from '../tabs/getTabs';

export interface DrawerEntry {
  component: ComponentType<object>;
  options?: DrawerNavigationOptions;
  initialParams?: object;
  listeners?: { drawerItemPress(event: { preventDefault(): void }): void };
}

/** Entries that every network has, at the end where it has not placed them. */
const FIXED = ['Notifications', 'Settings'];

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
    const route = findSection(id)?.drawer.route ?? '';
    const entry = all.get(route);
    if (!entry) serviceLocator.log.warn('Missing Core Navigation Item map for:', id);
    else entries.set(route, title ? { ...entry, options: { ...entry.options, title } } : entry);
  }
  // An entry that is there already keeps its place.
  for (const name of FIXED) entries.set(name, all.get(name)!);
  return entries;
}

/** The entry of a link leads out of the drawer, which stays on the present screen. */
const openInstead = (url: string | null): DrawerEntry['listeners'] => ({
  drawerItemPress(event) {
    event.preventDefault();
    if (url) serviceLocator.resolve('openURL').open(url);
  },
});

/** What our own network offers. */
function getAllEntries(): Map<string, DrawerEntry> {
  const entries = new Map<string, DrawerEntry>();
  for (const { screen, drawer } of SECTIONS) {
    const { route, getTitle, getParams, isMounted } = drawer;
    const component = typeof screen === 'string' ? getScreen(screen) : screen;
    entries.set(route, {
      component,
      options: { title: getTitle?.(), lazy: !isMounted },
      initialParams: getParams?.(),
    });
  }
  return entries;
}
