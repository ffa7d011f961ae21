import type { ComponentType } from 'react';

import { isTabLink, type NavigationItem, TAB_LINK } from '../customNavigation';
import { getScreen } from '../screens';
import type { ScreenName } from '../screens';
import { findSection } from '../sections';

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

/** Links to these open the app's own screens, which take the rest of the link. */
const LINK_TABS: { prefix: string; screen: ScreenName; getParams(rest: string): object }[] = [
  {
    prefix: '/channel/',
    screen: 'Channel',
    getParams: (username) => ({ username, hideBack: true }),
  },
  { prefix: '/groups/', screen: 'GroupView', getParams: (guid) => ({ guid, hideBack: true }) },
  {
    prefix: '/chat/rooms/',
    // With all that opens from a conversation.
    screen: 'ChatStack',
    getParams: (roomGuid) => ({ screen: 'Chat', params: { roomGuid, hideBack: true } }),
  },
];

/** The tabs behind the items of the network, and always the notifications as the last one. */
export function getTabs(items: NavigationItem[], notificationsLabel: string): Tab[] {
  return [
    ...items.filter(({ visibleMobile }) => visibleMobile).flatMap(getTab),
    {
      name: 'Notifications',
      component: getScreen('Notifications'),
      label: notificationsLabel,
      testID: 'Notifications tab button',
    },
  ];
}

/** The tab that opens first. */
export function getInitialTab(tabs: Tab[], landingPage: string): string | undefined {
  const wanted = [findSection(landingPage)?.tab?.route, 'Newsfeed'];
  return wanted.find((name) => tabs.some((tab) => tab.name === name)) ?? tabs[0]?.name;
}

function getTab(item: NavigationItem): Tab[] {
  const { id, name: label, iconId: icon } = item;
  const section = findSection(id);
  if (section?.tab) {
    const { screen, tab } = section;
    const component = typeof screen === 'string' ? getScreen(screen) : screen;
    // A network that gives a section no name keeps ours.
    const ownLabel = section.item?.name ?? '';
    return [{ name: tab.route, testID: tab.testID, component, label: label || ownLabel, icon }];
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
  for (const { prefix, screen, getParams } of LINK_TABS) {
    if (link.startsWith(prefix)) {
      const initialParams = getParams(link.slice(prefix.length));
      return { component: getScreen(screen), initialParams };
    }
  }
  return { component: getScreen('WebViewTab'), initialParams: { url: link, title: name } };
}
