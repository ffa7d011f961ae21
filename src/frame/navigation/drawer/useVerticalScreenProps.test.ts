/*
 * Checks how a network's list becomes drawer entries: their order and titles, the links among
 * them, and what is added at the end.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerScreens';
import '@/registerServices';
import type { NavigationItem } from '../customNavigation';
import { useVerticalScreenProps } from './useVerticalScreenProps';

// Needed before the entries are built, since the channel section reads the user for its parameters
// right then.
serviceLocator.register('session', () => ({ getUser: () => ({}) }) as never);

const item: NavigationItem = {
  id: '',
  name: '',
  type: 'CORE',
  action: null,
  iconId: '',
  order: 0,
  url: null,
  path: null,
  visible: true,
  visibleMobile: false,
};

test('the drawer follows the list of the network, and links leave it where it is', () => {
  const open = jest.fn();
  serviceLocator.register('openURL', () => ({ open }) as never);
  // Can be called outside a component because it uses no React hooks.
  const entries = useVerticalScreenProps([
    { ...item, id: 'chat', name: 'Talk' },
    { ...item, id: 'memberships' },
    { ...item, id: '17', name: 'Help', type: 'CUSTOM_LINK', url: 'https://example.com/help' },
    { ...item, id: '18', name: 'Shop', type: 'CUSTOM_LINK', url: 'tab#/channel/shop' },
    { ...item, id: 'notifications' },
    { ...item, id: 'newsfeed' },
  ]);
  // "memberships" matches no section and is dropped. Notifications keeps its listed place, while
  // Settings, which was not listed, comes last.
  expect([...entries].map(([name, { options }]) => [name, options?.title])).toEqual([
    ['ChatListStack', 'Talk'],
    ['17', 'Help'],
    ['18', 'Shop'],
    ['Notifications', undefined],
    ['Newsfeed', undefined],
    ['Settings', undefined],
  ]);

  // A "tab#" link becomes a screen with parameters instead of opening a URL.
  expect(entries.get('18')?.initialParams).toEqual({ username: 'shop', hideBack: true });

  const preventDefault = jest.fn();
  entries.get('17')?.listeners?.drawerItemPress({ preventDefault });
  expect(preventDefault).toHaveBeenCalled();
  expect(open).toHaveBeenCalledWith('https://example.com/help');
});
