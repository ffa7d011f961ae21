/*
 * Renders the bar with a fake navigation and finds its buttons by the names a screen reader gets,
 * then checks where each press leads and what a title replaces.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { Topbar } from './Topbar';

// Never settles, so no answer about the chat app can change the bar's state during or after a
// test.
jest.mock('@/platform/installedApps', () => ({ isAppInstalled: () => new Promise(() => {}) }));

sandboxFor('ada');

const navigation = { push: jest.fn(), navigate: jest.fn(), goBack: jest.fn() };
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test("opens the menu, the member's own channel and the search", () => {
  const me = serviceLocator.session.getUser();
  render(<Topbar navigation={navigation} />, { wrapper: InScreen });
  press('Menu');
  press('Menu');
  press(me.name);
  press(/Search/);
  // Compares the whole list of pushes: the second quick press on the menu must not add another
  // 'More'.
  expect(navigation.push.mock.calls).toEqual([['More'], ['Channel', { entity: me }]]);
  expect(navigation.navigate).toHaveBeenCalledWith('SearchScreen');
});

test('a title takes the place of the logo and the avatar', () => {
  render(<Topbar navigation={navigation} title="Discovery" />, { wrapper: InScreen });
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Menu',
    'Search...',
  ]);
  screen.getByRole('header', { name: 'Discovery' });
});
