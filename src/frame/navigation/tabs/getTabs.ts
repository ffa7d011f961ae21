import type { ComponentType } from 'react';

import { isTabLink, type NavigationItem, TAB_LINK } from '../customNavigation';
import { defaultTabs } from '../defaultNavigation';
import { NewsfeedStack } from '../NewsfeedStack';
import { screenOrEmpty } from '../screenOrEmpty';
import type { ScreenName } from '../screens';

export interface Tab {
  /** The name of the route. */
  name: string;
  component: ComponentType<object>;
  label: string;
  testID?: string;
  /** The network's icon. */
  icon?: string;
  initialParams?: object;
}

interface CoreTab extends Pick<Tab, 'name' | 'testID'> {
  screen: ScreenName | typeof NewsfeedStack;
}

const CORE_TABS: Record<string, CoreTab> = {
  newsfeed: { name: 'Newsfeed', screen: NewsfeedStack, testID: 'Tabs:Newsfeed' },
  explore: { name: 'Discovery', screen: 'DiscoveryStack', testID: 'Tabs:Explore' },
  chat: { name: 'ChatListStack', screen: 'ChatsListStack', testID: 'Tabs:Chat' },
  groups: { name: 'Groups', screen: 'GroupsStack', testID: 'Tabs:Groups' },
};

/** Links to these open the app's own screens; the rest of the link is the parameter. */
const LINK_TABS: { prefix: string; screen: ScreenName; param: string }[] = [
  { prefix: '/channel/', screen: 'ChannelScreen', param: 'username' },
  { prefix: '/groups/', screen: 'GroupScreen', param: 'guid' },
  { prefix: '/chat/rooms/', screen: 'ChatScreen', param: 'roomGuid' },
];

/** The tabs behind the items of the network, and always the notifications as the last one. */
export function getTabs(items: NavigationItem[], notificationsLabel: string): Tab[] {
  return [
    ...items.filter(({ visibleMobile }) => visibleMobile).flatMap(getTab),
    {
      name: 'Notifications',
      component: screenOrEmpty('NotificationsStack'),
      label: notificationsLabel,
      testID: 'Notifications tab button',
    },
  ];
}

/** The tab that opens first. */
export function getInitialTab(tabs: Tab[], landingPage: string): string | undefined {
  const wanted = [CORE_TABS[landingPage]?.name, 'Newsfeed'];
  return wanted.find((name) => tabs.some((tab) => tab.name === name)) ?? tabs[0]?.name;
}

function getTab(item: NavigationItem): Tab[] {
  const { id, name: label, iconId: icon } = item;
  const core = CORE_TABS[id];
  if (core) {
    const { screen, ...tab } = core;
    const component = typeof screen === 'string' ? screenOrEmpty(screen) : screen;
    // A network that gives a section no name keeps ours.
    const ownLabel = defaultTabs.find((each) => each.id === id)?.name ?? '';
    return [{ ...tab, component, label: label || ownLabel, icon }];
  }
  // Tenants name their links as they like: two alike, or like a screen of the app.
  return isTabLink(item) ? [{ name: `link:${id}`, label, icon, ...getLinkTarget(item) }] : [];
}

/** What a link shows that is a section of its own. */
export function getLinkTarget({
  url,
  name,
}: NavigationItem): Pick<Tab, 'component' | 'initialParams'> {
  const link = url?.slice(TAB_LINK.length) ?? '';
  for (const { prefix, screen, param } of LINK_TABS) {
    if (link.startsWith(prefix)) {
      const initialParams = { [param]: link.slice(prefix.length), hideBack: true };
      return { component: screenOrEmpty(screen), initialParams };
    }
  }
  return { component: screenOrEmpty('WebViewTab'), initialParams: { url: link, title: name } };
}
