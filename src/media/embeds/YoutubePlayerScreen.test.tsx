/*
 * Mounts the screen in a real stack with the player mocked, and reads what the player was last
 * told from the props of its latest render. App states are reported by hand, and covering or
 * uncovering the screen goes through the navigation.
 */
import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import '@/registerServices';
import { EmbeddedPlayer } from '@/platform/EmbeddedPlayer';

import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import YoutubePlayerScreen from './YoutubePlayerScreen';

jest.mock('@/platform/EmbeddedPlayer', () => ({ EmbeddedPlayer: jest.fn(() => null) }));

const toasts = collectToasts();
const player = jest.mocked(EmbeddedPlayer);
const show = (videoId: string) => renderOnStack(YoutubePlayerScreen, { videoId });

test('plays while the app is in front, and no other screen', () => {
  // Stands in for the platform's own list: removing a subscription takes the listener out, so a
  // report reaches only those still subscribed.
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  const report = (state: AppStateStatus) =>
    act(() => listeners.forEach((listener) => listener(state)));
  // The quote in the ID must arrive as %22, or it would end up raw in the address.
  const { navigation } = show('a"b');
  expect(player.mock.lastCall?.[0].url).toContain('/embed/a%22b?');
  const getCommand = () => player.mock.lastCall?.[0].command;
  report('background');
  expect(getCommand()).toContain('pauseVideo');
  report('active');
  expect(getCommand()).toContain('playVideo');

  act(() => navigation.navigate('First'));
  expect(getCommand()).toContain('pauseVideo');
  // While covered, the screen has no listener, so "active" must not start the video behind the
  // other screen.
  report('background');
  report('active');
  expect(getCommand()).toContain('pauseVideo');
  act(() => navigation.goBack());
  expect(getCommand()).toContain('playVideo');
});

test('says that there is nothing to play', () => {
  show('');
  expect(toasts).toEqual(['No video ID provided']);
});
