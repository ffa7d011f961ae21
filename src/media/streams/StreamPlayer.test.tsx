/*
 * Draws the stream players and checks what stands on the screen for the answers of the streaming
 * service. Tests that need answers queue them with `answer` before they draw, because the lookup
 * starts with the first render. The system's player is a mock: its last props let a test report a
 * load or an error by hand. Every test uses the stream "abc", so the query cache and the mock's
 * calls are emptied after each.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { queryClient } from '@/network/queries/queryClient';
import type { VideoViewProps } from '@/platform/VideoView';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';

import { FeedStreamPlayer } from './FeedStreamPlayer';
import { StreamPlayer } from './StreamPlayer';

// The system's player does not run here.
const mockVideoView = jest.fn((_: VideoViewProps) => <View testID="picture" />);
// Jest lifts this call above the imports, so its factory may name only outer variables that begin
// with `mock`. The arrow looks up `mockVideoView` at render, by when it has been set.
jest.mock('@/platform/VideoView', () => ({
  VideoView: (props: VideoViewProps) => mockVideoView(props),
}));

const sandbox = sandboxFor('ada');
beforeAll(async () => {
  await serviceLocator.config.update();
  // Without a key `usePlayback` asks nothing, and the players would wait for ever. The settings
  // have to be loaded first, as the key is written into them.
  runInAction(() => (serviceLocator.config.getSettings()!.livepeer_api_key = 'key'));
});
afterEach(() => {
  queryClient.clear();
  mockVideoView.mockClear();
});

/** The streaming service is another company's: it says what the test wants. */
const answer = (path: string, body: Record<string, unknown>) =>
  sandbox.faults.add({ path, status: 200, body });
const source = [{ url: 'https://example.com/live.m3u8' }];

const draw = (player: ReactElement) =>
  render(<QueryClientProvider client={queryClient}>{player}</QueryClientProvider>, {
    wrapper: InScreen,
  });
const show = (enabled = true) => draw(<StreamPlayer enabled={enabled} id="abc" testID="stream" />);

// Rows two and three both have `live: 0`, but only with the type "live" does that count as
// offline. The third then asks for a recording, and since "waiting" is not "ready" the message
// shows.
test.each([
  ['on the air', { type: 'live', meta: { live: 1, source } }, {}, 'stream'],
  ['a recording', { type: 'vod', meta: { live: 0, source } }, {}, 'stream'],
  ['offline', { type: 'live', meta: { live: 0, source } }, { status: 'waiting' }, 'offlineMessage'],
])('a stream %s', async (_name, playback, recording, shown) => {
  answer('api/playback/abc', playback);
  answer('api/stream', recording);
  show();
  await screen.findByTestId(shown);
});

test('a stream on the air can fill the screen, though it has no length', async () => {
  answer('api/playback/abc', { type: 'live', meta: { live: 1, source } });
  show();
  const picture = await screen.findByTestId('picture');
  // The bar with "Full screen" waits for the load, which the mock never reports by itself. The
  // duration of 0 is what leaves out the progress bar.
  act(() => mockVideoView.mock.lastCall![0].onLoad({ isPlaying: true, position: 0, duration: 0 }));
  fireEvent.press(picture);
  expect(screen.getByLabelText('Full screen')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Position')).toBeNull();
});

test('a stream that has broken off is opened anew', async () => {
  answer('api/playback/abc', { type: 'live', meta: { live: 1, source } });
  show();
  await waitFor(() => expect(mockVideoView).toHaveBeenCalled());
  act(() => mockVideoView.mock.lastCall![0].onError('No connection'));
  // Forgets the renders from before the error, so that only a player drawn after the press can end
  // the wait below.
  mockVideoView.mockClear();
  fireEvent.press(screen.getByText('Try again'));
  await waitFor(() => expect(mockVideoView).toHaveBeenCalled());
  expect(screen.queryByText('Try again')).toBeNull();
});

test('nobody looks after a stream that is off the screen', async () => {
  // The sandbox is shared by all tests here, so the count is compared with the one before instead
  // of with zero.
  const before = sandbox.requests.length;
  show(false);
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(sandbox.requests.length).toBe(before);
});

test('a stream in a comment is looked after, though no list tells that it is on the screen', async () => {
  answer('api/playback/abc', { type: 'live', meta: { live: 0, source } });
  answer('api/stream', { status: 'waiting' });
  draw(<FeedStreamPlayer entity={ActivityModel.create({ type: 'comment' })} id="abc" />);
  await screen.findByText('Stream is offline');
});
