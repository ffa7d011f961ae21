import { act, render } from '@testing-library/react-native';
import { AppState } from 'react-native';

import '@/registerServices';
import { EmbeddedPlayer } from '@/platform/EmbeddedPlayer';

import { collectToasts } from '../../../testing/collectToasts';
import YoutubePlayerScreen from './YoutubePlayerScreen';

jest.mock('@/platform/EmbeddedPlayer', () => ({ EmbeddedPlayer: jest.fn(() => null) }));

const toasts = collectToasts();
const player = jest.mocked(EmbeddedPlayer);
const show = (videoId: string) =>
  render(<YoutubePlayerScreen navigation={{} as never} route={{ params: { videoId } } as never} />);

test('plays while the app is in front', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  show('a"b');
  expect(player.mock.lastCall?.[0].url).toContain('/embed/a%22b?');
  const report = listen.mock.lastCall![1];
  act(() => report('background'));
  expect(player.mock.lastCall?.[0].command).toContain('pauseVideo');
  act(() => report('active'));
  expect(player.mock.lastCall?.[0].command).toContain('playVideo');
});

test('says that there is nothing to play', () => {
  show('');
  expect(toasts).toEqual(['No video ID provided']);
});
