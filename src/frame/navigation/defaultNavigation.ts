import { sortBy } from 'es-toolkit/array/sortBy';

import { NAVIGATION_LINKS } from '@/foundation/config/constants';
import type { NavigationItem } from './customNavigation';

const section = {
  type: 'CORE',
  action: null,
  url: null,
  visible: true,
  visibleMobile: true,
} as const;

const link = { ...section, type: 'CUSTOM_LINK', path: null } as const;

/** The tabs of our own network. */
export const defaultTabs: NavigationItem[] = [
  { ...section, id: 'newsfeed', name: 'Newsfeed', iconId: 'home', order: 1, path: '/newsfeed' },
  { ...section, id: 'explore', name: 'Explore', iconId: 'tag', order: 2, path: '/discovery' },
  { ...section, id: 'groups', name: 'Groups', iconId: 'group', order: 4, path: '/groups' },
  { ...section, id: 'chat', name: 'Chat', iconId: 'chat_bubble', order: 5, path: '/chat/rooms' },
];

/** How a tenant's app is arranged until its server has been asked. */
export const defaultTenantNavigation: NavigationItem[] = sortBy(
  [
    { ...section, id: 'newsfeed', name: 'Newsfeed', iconId: 'home', order: 0, path: '/newsfeed' },
    { ...section, id: 'explore', name: 'Explore', iconId: 'tag', order: 4, path: '/discovery' },
    {
      ...section,
      id: 'boost',
      name: 'Boost',
      iconId: 'trending_up',
      order: 5,
      visibleMobile: false,
      path: '/boost/boost-console',
    },
    { ...section, id: 'groups', name: 'Groups', iconId: 'group', order: 6, path: '/groups' },
    { ...section, id: 'chat', name: 'Chat', iconId: 'chat_bubble', order: 7, path: '/chat/rooms' },
    {
      ...section,
      id: 'memberships',
      name: 'Memberships',
      iconId: 'verified',
      order: 9,
      visibleMobile: false,
      path: '/memberships',
    },
    {
      ...section,
      id: 'admin',
      name: 'Admin',
      iconId: 'dashboard',
      order: 10,
      visibleMobile: false,
      path: '/network/admin',
    },
    { ...section, id: 'channel', name: '', iconId: '', order: 11, path: null },
    ...NAVIGATION_LINKS.map((each) => ({ ...link, ...each })),
  ],
  ['order'],
);
