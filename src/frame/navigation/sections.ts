import type { ComponentType } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { IconName } from '@/kit/icons/ICON_MAP';
import type { NavigationItem } from './customNavigation';
import { NewsfeedStack } from './NewsfeedStack';
import type { RouteName } from './routes';
import type { ScreenName } from './screens';

export interface Section {
  /** What the network calls it where it arranges its sections. */
  id?: string;
  screen: ScreenName | ComponentType;
  /** Its tab on a phone, where the network lists it. Sections without one are reached through the menu. */
  tab?: { route: RouteName; testID: string };
  /** Its entry in the drawer of a tablet. */
  drawer: {
    route: string;
    icon: IconName;
    getTitle?: () => string;
    getParams?: () => object;
    /** The screen is there before it is first opened. */
    isMounted?: boolean;
  };
  /** How it is shown until a network has arranged it, and its place on our own network if that has one. */
  item?: Pick<NavigationItem, 'name' | 'iconId' | 'path'> & {
    order: number;
    ownOrder?: number;
    isHidden?: boolean;
  };
}

/**
 * Every section of the app, in the order of the drawer. Tabs, drawer, links and the arrangement by the
 * network follow from it.
 */
export const SECTIONS: readonly Section[] = [
  {
    id: 'newsfeed',
    screen: NewsfeedStack,
    tab: { route: 'Newsfeed', testID: 'Tabs:Newsfeed' },
    drawer: { route: 'Newsfeed', icon: 'home', isMounted: true },
    item: { name: 'Newsfeed', iconId: 'home', path: '/newsfeed', order: 0, ownOrder: 1 },
  },
  {
    id: 'explore',
    screen: 'Discovery',
    tab: { route: 'Discovery', testID: 'Tabs:Explore' },
    drawer: { route: 'Explore', icon: 'search', isMounted: true },
    item: { name: 'Explore', iconId: 'tag', path: '/discovery', order: 4, ownOrder: 2 },
  },
  {
    id: 'chat',
    screen: 'ChatListStack',
    tab: { route: 'ChatListStack', testID: 'Tabs:Chat' },
    drawer: { route: 'ChatListStack', icon: 'chat', getTitle: () => 'Chat' },
    item: { name: 'Chat', iconId: 'chat_bubble', path: '/chat/rooms', order: 7, ownOrder: 5 },
  },
  {
    id: 'notifications',
    screen: 'Notifications',
    drawer: { route: 'Notifications', icon: 'notification' },
  },
  {
    id: 'channel',
    screen: 'Channel',
    drawer: {
      route: 'Profile',
      icon: 'profile',
      getParams: () => ({ entity: serviceLocator.session.getUser() }),
    },
    item: { name: '', iconId: '', path: null, order: 11 },
  },
  {
    id: 'boost',
    screen: 'BoostConsole',
    drawer: { route: 'Boosts', icon: 'boost' },
    item: {
      name: 'Boost',
      iconId: 'trending_up',
      path: '/boost/boost-console',
      order: 5,
      isHidden: true,
    },
  },
  {
    screen: 'ZuroDiscoveryScreen',
    drawer: {
      route: 'VelmsZuro',
      icon: 'queue',
      getTitle: () => serviceLocator.i18n.t('wire.lock.zuro'),
    },
  },
  { screen: 'SupervelmConsole', drawer: { route: 'Supervelm', icon: 'supervelm' } },
  { screen: 'Wallet', drawer: { route: 'Wallet', icon: 'bank' } },
  {
    screen: 'AffiliateProgram',
    drawer: {
      route: 'AffiliateProgram',
      icon: 'affiliate',
      getTitle: () => 'Affiliate Program',
    },
  },
  {
    id: 'groups',
    screen: 'Groups',
    tab: { route: 'Groups', testID: 'Tabs:Groups' },
    drawer: { route: 'Groups', icon: 'group' },
    item: { name: 'Groups', iconId: 'group', path: '/groups', order: 6, ownOrder: 4 },
  },
  { screen: 'More', drawer: { route: 'Settings', icon: 'cog' } },
];

export const findSection = (id: string) => SECTIONS.find((section) => section.id === id);
