/*
 * Tests what the phone's `VideoView` asks of its player, with one plain object in place of that of
 * `expo-video`. `draw` renders the view with callbacks that do nothing, unless a test passes its
 * own. The tests then set fields of `mockPlayer`, call the listeners it has stored and read what
 * the view has written to it. The object is shared, so whatever a test leaves there lasts until
 * something sets it anew.
 */
import { render } from '@testing-library/react-native';
import { createRef, useState as mockUseState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

import { type VideoHandle, VideoView, type VideoViewProps } from './VideoView';

const mockPlayer = {
  playing: true,
  showNowPlayingNotification: false,
  timeUpdateEventInterval: 0,
  audioMixingMode: 'doNotMix',
  bufferOptions: { preferredForwardBufferDuration: Infinity },
  play() {},
  listeners: {} as Record<string, (payload?: object) => void>,
  // Holds one listener for each event, the latest. Removing does nothing, so a listener stays
  // until the next drawing replaces it.
  addListener(event: string, listener: (payload?: object) => void) {
    this.listeners[event] = listener;
    return { remove() {} };
  },
};
const mockSources: object[] = [];
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with `mock`; hence `mockUseState`.
jest.mock('expo-video', () => ({
  useVideoPlayer: (source: object, setUp: (player: typeof mockPlayer) => void) => {
    // The initializer of a state runs when the view mounts and not with later renders, so these do
    // not put the buffer back to its size before the start.
    mockUseState(() => setUp(mockPlayer));
    mockSources.push(source);
    return mockPlayer;
  },
  VideoView: () => null,
}));

const nothing = () => {};
const draw = (props: Partial<VideoViewProps>) =>
  render(
    <VideoView
      ref={null}
      contentFit="contain"
      onEnd={nothing}
      onError={nothing}
      onFullscreenExit={nothing}
      onLoad={nothing}
      onPlayingChange={nothing}
      onReadyForDisplay={nothing}
      onStatus={nothing}
      source={{ uri: 'https://www.velms.example/clip.mp4' }}
      staysActiveInBackground={false}
      {...props}
    />,
  );

test.each([
  ['goes on', true, true],
  ['is paused', false, true],
  ['is muted', true, false],
])(
  'a video that %s in the background is shown there only while it is heard',
  (_, playing, stays) => {
    const listen = jest.spyOn(AppState, 'addEventListener').mockClear();
    draw({ staysActiveInBackground: stays });
    const switchTo = (state: AppStateStatus) => {
      // Without `staysActiveInBackground` the view adds no listener, and the flag keeps the false
      // it had.
      listen.mock.calls.forEach(([, tell]) => tell(state));
      return mockPlayer.showNowPlayingNotification;
    };
    mockPlayer.playing = playing;
    expect([switchTo('background'), switchTo('active')]).toEqual([playing && stays, false]);
  },
);

test('the videos of a list take little of the phone before they start, and once they stand still', () => {
  const handle = createRef<VideoHandle>();
  const onStatus = jest.fn();
  draw({ ref: handle, onStatus });
  const isTellingTime = () => mockPlayer.timeUpdateEventInterval > 0;
  const getBuffer = () => mockPlayer.bufferOptions.preferredForwardBufferDuration;
  const buffer = getBuffer();
  // The mock begins with an endless buffer, so a small one proves that the view has set its own.
  expect([isTellingTime(), buffer < 10]).toEqual([false, true]);

  handle.current!.change({ isPlaying: true });
  expect([isTellingTime(), getBuffer() > buffer]).toEqual([true, true]);
  // The position has to come from the event, in seconds, and reaches `onStatus` in milliseconds.
  mockPlayer.listeners.timeUpdate!({ currentTime: 2 });
  expect(onStatus.mock.lastCall[0].position).toBe(2000);

  mockPlayer.playing = false;
  mockPlayer.listeners.playingChange!();
  expect(isTellingTime()).toBe(false);
});

// What counts is the distance to the nearer end of the round: 0.01 and 0 seconds lie within the
// 0.1 of a progress interval and pass for a new round, 5 does not.
test.each([
  ['at the end of a round', 9.99, []],
  ['at the beginning of the next', 0, []],
  ['elsewhere', 5, [[false]]],
])('a video that loops and stands still %s: who has paused it?', (_, currentTime, reports) => {
  const onPlayingChange = jest.fn();
  draw({ onPlayingChange });
  const state = { playing: false, status: 'readyToPlay', loop: true, duration: 10, currentTime };
  // The fields are set before the listener is called, because the view reads the player and not
  // the event.
  Object.assign(mockPlayer, state).listeners.playingChange!();
  expect(onPlayingChange.mock.calls).toEqual(reports);
});

test('a video leaves the sound of the app to its songs until it plays, and then that of others alone', () => {
  const handle = createRef<VideoHandle>();
  mockPlayer.audioMixingMode = 'doNotMix';
  draw({ ref: handle });
  expect(mockPlayer.audioMixingMode).toBe('doNotMix');
  // Muted on purpose: the mode has to change for a video without sound too.
  handle.current!.change({ isPlaying: true, isMuted: true });
  expect(mockPlayer.audioMixingMode).toBe('auto');
});

test('Android keeps a video that loops, and no live stream', () => {
  const uri = 'https://www.velms.example/clip';
  const kept = [true, undefined].map((isComplete) => {
    draw({ source: { uri, isComplete } });
    return (mockSources.at(-1) as { useCaching?: boolean }).useCaching;
  });
  // An unknown `isComplete` counts as a stream that still grows.
  expect(kept).toEqual([true, false]);
});
