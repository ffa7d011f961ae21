import type { VideoPlayer } from 'expo-video';
import { Platform } from 'react-native';

/**
 * Whenever a video starts, stops or goes, the library for videos takes the lock screen of an iPhone from the song,
 * unless a player of its own is to stand there. Two without a video see to it: the first gets the buttons, and gives
 * them back at once; the last stays, and shows nothing.
 */
let players: [first: VideoPlayer, last: VideoPlayer] | undefined;
let isSongHeard = false;

/** Has to come before a song asks for its buttons: the library begins by taking them from everybody. */
export async function prepareLockScreen(): Promise<void> {
  if (Platform.OS !== 'ios' || players) return;
  const { createVideoPlayer } = await import('expo-video');
  players = [createVideoPlayer(null), createVideoPlayer(null)];
  // Otherwise the buttons would go on to it.
  players[1].playbackRate = 0;
  hold();
}

/** To be told whenever a song starts or stands still. */
export function setSongHeard(isHeard: boolean): void {
  isSongHeard = isHeard;
  if (isHeard) hold();
}

/** To be told before a video starts. For a paused song, a muted one would end the music of other apps. */
export function makeWayForVideo(): void {
  if (players && !isSongHeard) players[1].showNowPlayingNotification = false;
}

function hold(): void {
  if (!players || players[1].showNowPlayingNotification) return;
  const [first, last] = players;
  first.showNowPlayingNotification = true;
  last.showNowPlayingNotification = true;
  first.showNowPlayingNotification = false;
}
