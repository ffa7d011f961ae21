/*
 * Builds the arrangements used when no other is at hand, from the list of sections: the tabs of
 * our own network, and everything a tenant's app starts with. Both are sorted by order, whatever
 * their order in the source.
 */
import { sortBy } from 'es-toolkit/array/sortBy';

import { NAVIGATION_LINKS } from '@/foundation/config/constants';
import type { NavigationItem } from './customNavigation';
import { SECTIONS } from './sections';

/**
 * Spread first wherever it is used, so an entry's own fields win: "memberships" turns
 * visibleMobile to false.
 */
const shown = { action: null, url: null, visible: true, visibleMobile: true } as const;
const core = { ...shown, type: 'CORE' } as const;
const link = { ...shown, type: 'CUSTOM_LINK', path: null } as const;

/**
 * A section without an id or an item is left out of both lists. For our own tabs, ownOrder must
 * also be set.
 */
const arranged = SECTIONS.flatMap(({ id, item }) => (id && item ? [{ id, ...item }] : []));

/** The tabs of our own network. */
export const defaultTabs: NavigationItem[] = sortBy(
  arranged.flatMap(({ ownOrder: order, isHidden, ...item }) =>
    order ? [{ ...core, ...item, order }] : [],
  ),
  ['order'],
);

/** How a tenant's app is arranged until its server has been asked. */
export const defaultTenantNavigation: NavigationItem[] = sortBy(
  [
    ...arranged.map(({ ownOrder, isHidden, ...item }) => ({
      ...core,
      ...item,
      visibleMobile: !isHidden,
    })),
    // Pages that only the web site has.
    {
      ...core,
      id: 'memberships',
      name: 'Memberships',
      iconId: 'verified',
      order: 9,
      visibleMobile: false,
      path: '/memberships',
    },
    {
      ...core,
      id: 'admin',
      name: 'Admin',
      iconId: 'dashboard',
      order: 10,
      visibleMobile: false,
      path: '/network/admin',
    },
    ...NAVIGATION_LINKS.map((each) => ({ ...link, ...each })),
  ],
  ['order'],
);
