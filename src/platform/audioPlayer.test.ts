import { startAudioPlayer } from './audioPlayer';

jest.unmock('./audioPlayer');

const mockPictures: (string | undefined)[] = [];
const mockPlay = jest.fn();
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer: () => ({
    addListener() {},
    clearLockScreenControls() {},
    pause() {},
    play: mockPlay,
    replace() {},
    // The system takes nothing for an address that is none.
    setActiveForLockScreen(_: boolean, { artworkUrl }: { artworkUrl?: string }) {
      mockPictures.push(artworkUrl === undefined ? undefined : new URL(artworkUrl).href);
    },
  }),
}));

test('a song without a picture plays, and does not show that of the song before', async () => {
  const onError = jest.fn();
  const ignore = () => {};
  const player = startAudioPlayer({
    onProgress: ignore,
    onPlayingChange: ignore,
    onEnd: ignore,
    onError,
    onRemote: ignore,
  });
  const song = { uri: 'https://www.velms.example/1.mp3', position: 0 };
  player.load({ ...song, artwork: 'https://www.velms.example/1.jpg' });
  player.load({ ...song, artwork: '' });
  player.play();
  await new Promise(setImmediate);
  expect(onError).not.toHaveBeenCalled();
  expect(mockPlay).toHaveBeenCalledTimes(1);
  expect(mockPictures).toEqual(['https://www.velms.example/1.jpg', 'file:///none']);
});
