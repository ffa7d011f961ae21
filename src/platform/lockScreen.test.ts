import { Platform } from 'react-native';

import { makeWayForVideo, prepareLockScreen, setSongHeard } from './lockScreen';

/** What an iPhone shows, and the part that the library for videos has in it. */
const mockScreen = {
  buttons: new Set<string>(),
  players: new Set<{ playbackRate: number }>(),
  latest: undefined as object | undefined,
  /** Never forgotten. As long as there were none, the system removes those of everybody. */
  ownButtons: undefined as string | undefined,
  removeButtons() {
    if (this.ownButtons) this.buttons.delete(this.ownButtons);
    else this.buttons.clear();
  },
  setLatest(player?: object) {
    if (player === this.latest) return;
    this.latest = player;
    this.removeButtons();
    if (player) this.buttons.add((this.ownButtons = 'video'));
  },
  register(player: { playbackRate: number }) {
    this.players.add(player);
    if (!this.latest) this.setLatest(player);
  },
  /** Each player that goes does so, too. */
  unregister(player: object) {
    this.players.delete(player as never);
    if (this.latest === player) {
      this.setLatest([...this.players].find(({ playbackRate }) => playbackRate !== 0));
    }
    if (this.players.size === 0) this.removeButtons();
  },
};
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({
    playbackRate: 1,
    get showNowPlayingNotification() {
      return mockScreen.players.has(this);
    },
    set showNowPlayingNotification(isShown) {
      mockScreen[isShown ? 'register' : 'unregister'](this);
    },
  }),
}));

/** A muted video plays, and goes. Answers who has buttons, and whether music of other apps may go on. */
function passVideo() {
  makeWayForVideo();
  const mixes = mockScreen.players.size === 0;
  mockScreen.unregister({});
  return [[...mockScreen.buttons], mixes];
}

test('a song keeps the buttons of the lock screen while videos come and go', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await prepareLockScreen();
  mockScreen.buttons.add('song');
  setSongHeard(true);
  expect(passVideo()).toEqual([['song'], false]);
  setSongHeard(false);
  expect(passVideo()).toEqual([['song'], true]);
  setSongHeard(true);
  expect(passVideo()).toEqual([['song'], false]);
});
