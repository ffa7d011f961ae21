/*
 * Presses every piece that `Tags` draws as a link and checks where it leads. Addresses go to a
 * mocked `openURL`, mentions and tags to the `push` of the navigation that was passed in.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

import { Tags } from './Tags';

const app = { push: jest.fn() };
const open = jest.fn();
// Registered as the app's own navigation, which `Tags` tells apart from that of a screen.
serviceLocator.register('navigation', () => app as never);
serviceLocator.register('openURL', () => ({ open }) as never);

const TEXT = '@ada at www.example.de, example.com/a #tag $VLM';

test('each piece opens what it stands for', () => {
  const push = jest.fn();
  render(<Tags navigation={{ push }}>{TEXT}</Tags>);
  screen.getAllByRole('link').forEach((link) => fireEvent.press(link));
  expect(open.mock.calls).toEqual([['https://www.example.de'], ['example.com/a']]);
  expect(push.mock.calls).toEqual([
    ['Channel', { username: 'ada' }],
    ['DiscoverySearch', { query: '#tag' }],
    ['DiscoverySearch', { query: '$VLM' }],
  ]);
});

test('outside of all screens, pieces open on top of everything', () => {
  render(<Tags navigation={serviceLocator.navigation}>@ada #tag</Tags>);
  screen.getAllByRole('link').forEach((link) => fireEvent.press(link));
  // From here a screen is reached through `App`, with its name and params nested inside.
  expect(app.push.mock.calls).toEqual([
    ['App', { screen: 'Channel', params: { username: 'ada' } }],
    ['App', { screen: 'DiscoverySearch', params: { query: '#tag' } }],
  ]);
});
