/*
 * Tests how the service treats the current video when the volume, the headphones or the player
 * itself changes. Plain objects stand in for players, and the device's events are set off through
 * `turnTo` and `mockLoseHeadphones`. Each test makes its own service, but the audio player is
 * shared, so whoever adds a song resets it at the end.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

import { VideoPlayerService } from './VideoPlayerService';

/**
 * Holds the listener that was registered last, so a service has to be made before a test can call
 * it.
 */
let mockLoseHeadphones: () => void;
jest.mock('@/platform/headphones', () => ({
  onHeadphonesLost: (listener: () => void) => void (mockLoseHeadphones = listener),
}));
const { volumeListeners } = jest.requireMock<{ volumeListeners: Set<(volume: number) => void> }>(
  '@/platform/systemVolume',
);
const { setKeepAwake } = jest.requireMock<{ setKeepAwake: jest.Mock }>('@/platform/keepAwake');

const start = () => new VideoPlayerService(serviceLocator.storages);
const turnTo = (volume: number) => volumeListeners.forEach((tell) => tell(volume));

test('turning up the device turns on the sound of the video that plays, and of no other', () => {
  const service = start();
  const player = { paused: false, volume: 0 as const, pause: jest.fn(), setVolume: jest.fn() };
  service.setCurrent(player);
  service.enableVolumeListener();
  turnTo(0);
  expect(player.setVolume).not.toHaveBeenCalled();
  // The level of the device is not passed on: 0.3 sets the video's own volume to 1, its full
  // sound.
  turnTo(0.3);
  expect(player.setVolume.mock.calls).toEqual([[1]]);

  // Whoever listens to a song means that.
  const { player: songs } = serviceLocator.resolve('audioPlayer');
  songs.add({ id: '2', title: 'Song', url: 'https://example.com/song.mp3' });
  songs.play();
  turnTo(0.5);
  expect(player.setVolume).toHaveBeenCalledTimes(1);
  songs.reset();

  player.paused = true;
  turnTo(0.4);
  service.clear();
  // The single call is still the one for 0.3, as neither the song nor the paused video added
  // another. `clear` has also taken the volume listener away.
  expect([player.setVolume.mock.calls.length, volumeListeners.size]).toEqual([1, 0]);
});

// The numbers are the video's volume and how often it is paused. The song is silent at the end of
// both rows, while the muted video plays on.
test.each([
  ['a video that is heard', 1, 1],
  ['a muted one beside a song', 0, 0],
] as const)('without its headphones the phone falls silent: %s', (_, volume, pauses) => {
  const service = start();
  const player = { paused: false, volume, pause: jest.fn(), setVolume: jest.fn() };
  const { player: songs } = serviceLocator.resolve('audioPlayer');
  songs.add({ id: '2', title: 'Song', url: 'https://example.com/song.mp3' });
  songs.play();
  service.setCurrent(player);
  mockLoseHeadphones();
  expect([player.pause.mock.calls.length, songs.isPlaying]).toEqual([pauses, false]);
  songs.reset();
});

test('the screen may go dark once no player is left, however that came', () => {
  const service = start();
  const player = { paused: false, volume: 0 as const, pause: jest.fn(), setVolume: jest.fn() };
  setKeepAwake.mockClear();
  service.setCurrent(player);
  // Naming the same player again neither pauses it nor asks a second time to keep the screen
  // awake.
  service.setCurrent(player);
  expect(player.pause).not.toHaveBeenCalled();
  // Leaving out the player pauses the old one and lets the screen go dark. The `clear` after it
  // finds no player and adds no calls.
  service.setCurrent();
  service.clear();
  expect(player.pause.mock.calls).toEqual([[false]]);
  expect(setKeepAwake.mock.calls).toEqual([[true], [false]]);
});

test('sound goes on in the background until the member turns that off, for good', () => {
  const service = start();
  service.init();
  expect(service.backgroundSound).toBe(true);
  service.toggleBackgroundSound();
  // A second service over the same storages stands for the app after a restart; it can know of the
  // choice only from there.
  const afterRestart = start();
  afterRestart.init();
  expect(afterRestart.backgroundSound).toBe(false);
});
