/*
 * Runs the real player against a mocked expo-audio and lock screen. The mocked library records
 * pictures, plays, activations and requests for the sound, and hands its status listener to
 * `mockReport`, through which a test speaks as the system. The player queues its orders behind a
 * promise, so a test has to await `settle` before it looks at the results.
 */
import type { AudioStatus } from 'expo-audio';
import { Platform } from 'react-native';

import { type AudioEvents, startAudioPlayer } from './audioPlayer';

jest.unmock('./audioPlayer');
jest.mock('./lockScreen');

/**
 * Jest lifts `jest.mock` above these lines; its factory may refer to outer variables only if their
 * names begin with `mock`.
 */
const mockPictures: (string | undefined)[] = [];
const mockPlay = jest.fn();
const mockActivate = jest.fn();
const mockTakeSound = jest.fn();
let mockReport: (status: Partial<AudioStatus>) => void;
/** The system takes nothing for an address that is none. */
const mockShow = ({ artworkUrl }: { artworkUrl?: string }) =>
  mockPictures.push(artworkUrl === undefined ? undefined : new URL(artworkUrl).href);
jest.mock('expo-audio', () => ({
  // Being async, it turns a throw of the mock into a rejected promise.
  setAudioModeAsync: async () => mockTakeSound(),
  createAudioPlayer: () => ({
    addListener(_: string, listener: typeof mockReport) {
      mockReport = listener;
    },
    clearLockScreenControls() {},
    pause() {},
    play: mockPlay,
    replace() {},
    setActiveForLockScreen(_: boolean, track: object) {
      mockActivate();
      mockShow(track);
    },
    updateLockScreenMetadata: mockShow,
  }),
}));

const ignore = () => {};
const song = { uri: 'https://www.velms.example/1.mp3', position: 0 };
const start = (events?: Partial<AudioEvents>) =>
  startAudioPlayer({
    onProgress: ignore,
    onPlayingChange: ignore,
    onEnd: ignore,
    onError: ignore,
    onRemote: ignore,
    ...events,
  });
/**
 * An immediate runs after the promise callbacks that are pending, so the chained orders have gone
 * through by then.
 */
const settle = () => new Promise(setImmediate);

test('a song without a picture plays, and does not show that of the song before', async () => {
  const onError = jest.fn();
  const player = start({ onError });
  player.load({ ...song, artwork: 'https://www.velms.example/1.jpg' });
  player.load({ ...song, artwork: '' });
  player.play();
  await settle();
  expect(onError).not.toHaveBeenCalled();
  expect(mockPlay).toHaveBeenCalledTimes(1);
  // The first load activates the lock screen with its picture; the second only updates it, with
  // the address that stands for no picture on Android.
  expect(mockPictures).toEqual(['https://www.velms.example/1.jpg', 'file:///none']);
});

test('the buttons of headset and lock screen are asked for once, not with each song', async () => {
  mockActivate.mockClear();
  const player = start();
  player.load(song);
  player.load(song);
  await settle();
  expect(mockActivate).toHaveBeenCalledTimes(1);
  // Unloading gives up the lock screen, so the next load has to activate it again.
  player.unload();
  player.load(song);
  await settle();
  expect(mockActivate).toHaveBeenCalledTimes(2);
});

test('a song that starts after a video takes the sound back, and plays also where the phone refuses', async () => {
  const player = start();
  player.load(song);
  await settle();
  // Opening the player has taken the sound once already; only what `play` does is to be counted.
  mockTakeSound.mockClear();
  mockPlay.mockClear();
  mockTakeSound.mockImplementationOnce(() => {
    expect(mockPlay).not.toHaveBeenCalled();
    throw new Error('Cannot interrupt others');
  });
  player.play();
  await settle();
  expect([mockTakeSound, mockPlay].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);

  // The pause clears the wish to play while `play` still waits for the sound, so the count stays
  // at 1.
  player.play();
  player.pause();
  await settle();
  expect(mockPlay).toHaveBeenCalledTimes(1);
});

test('a song that comes to its end on an iPhone was not paused, though that is told first', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  let isPlaying = false;
  const atEnd: boolean[] = [];
  start({
    onEnd: () => void atEnd.push(isPlaying),
    onPlayingChange: (news) => void (isPlaying = news),
  });
  // The listener is added only once the player has opened.
  await settle();
  mockReport({ playing: true });
  mockReport({ playing: false });
  // The second report has set `isPlaying` to false; here the player tells true again before
  // `onEnd`, which therefore notes true.
  mockReport({ playing: false, didJustFinish: true });
  expect(atEnd).toEqual([true]);
});
