/*
 * Checks how a network's items become tabs and which of them opens first. The import of the
 * registered screens has to stay, since `getTabs` looks its components up by name.
 */
import '@/registerScreens';
import type { NavigationItem } from '../customNavigation';
import { getInitialTab, getTabs } from './getTabs';

const section: NavigationItem = {
  id: 'newsfeed',
  name: 'Feed',
  type: 'CORE',
  action: null,
  iconId: 'home',
  order: 0,
  url: null,
  path: null,
  visible: true,
  visibleMobile: true,
};
const link = (id: string, name: string, url: string): NavigationItem => ({
  ...section,
  id,
  name,
  url,
  type: 'CUSTOM_LINK',
});

test('tenants name their tabs as they like', () => {
  const tabs = getTabs(
    [
      section,
      link('1', 'Notifications', 'tab#/channel/shop'),
      link('2', '', 'tab#https://example.com/a'),
      link('3', '', 'tab#/groups/77'),
      link('4', 'Help', 'https://example.com/help'),
      { ...section, id: 'groups', visibleMobile: false },
      { ...section, id: 'chat', name: '' },
    ],
    'Notifications',
  );
  // Two tabs are labelled Notifications here, but their routes are `link:1` and `Notifications`. A
  // navigator refuses two screens of one name.
  expect(new Set(tabs.map(({ name }) => name)).size).toBe(tabs.length);
  // Five of the seven items remain, plus the fixed last tab: the link without `tab#` and the
  // section hidden on mobile are dropped. The chat has an empty name and so takes the app's own
  // label.
  expect(tabs.map(({ label, initialParams }) => [label, initialParams])).toEqual([
    ['Feed', undefined],
    ['Notifications', { username: 'shop', hideBack: true }],
    ['', { url: 'https://example.com/a', title: '' }],
    ['', { guid: '77', hideBack: true }],
    ['Chat', undefined],
    ['Notifications', undefined],
  ]);
});

// The landing section wins if it has a tab, then Newsfeed, then whatever comes first. With no
// items at all, only the notifications are left to open.
test.each([
  ['explore', ['newsfeed', 'explore'], 'Discovery'],
  ['groups', ['newsfeed', 'explore'], 'Newsfeed'],
  ['boost', ['newsfeed', 'explore'], 'Newsfeed'],
  ['newsfeed', ['explore', 'chat'], 'Discovery'],
  ['newsfeed', [], 'Notifications'],
])('a network that lands on %s with the sections %j opens on %s', (landing, ids, opened) => {
  const tabs = getTabs(
    ids.map((id) => ({ ...section, id })),
    '',
  );
  expect(getInitialTab(tabs, landing)).toBe(opened);
});
