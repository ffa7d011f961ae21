import type { AudioPlayer as SystemPlayer, AudioStatus } from 'expo-audio';
import { Platform } from 'react-native';

import { prepareLockScreen, setSongHeard } from './lockScreen';

/** What to play, and what the lock screen says about it. */
export interface AudioSource {
  uri: string;
  headers?: Record<string, string>;
  /** Where to begin, in seconds. */
  position: number;
  title?: string;
  artist?: string;
  artwork?: string;
}

export interface AudioEvents {
  /** In seconds. The duration is 0 while it is not known. */
  onProgress: (position: number, duration: number) => void;
  /** Also when it was the system: a call came in, the headphones were pulled out. */
  onPlayingChange: (isPlaying: boolean) => void;
  onEnd: () => void;
  onError: (message: string) => void;
  /** Somebody used the buttons of the lock screen or the headset. */
  onRemote: (control: RemoteControl) => void;
}

export type RemoteControl = 'play' | 'pause' | 'next' | 'previous';

export interface AudioPlayer {
  /** Takes the place of what was there, and waits to be played. */
  load(source: AudioSource): void;
  play(): void;
  pause(): void;
  seekTo(position: number): void;
  setRate(rate: number): void;
  /** Leaves the lock screen too. */
  unload(): void;
}

/** How often a playing track tells its position, in milliseconds. */
const PROGRESS_INTERVAL = 500;

/** Android shows the last picture until it is given another, or one that is not there. */
const NO_ARTWORK = Platform.OS === 'android' ? 'file:///none' : undefined;

/**
 * The one sound that goes on while the member uses another app or none. The library answers the lock
 * screen's play and pause by itself; it knows no buttons for the next and the previous track.
 */
export function startAudioPlayer(events: AudioEvents): AudioPlayer {
  const loading = openSystemPlayer();
  const order = (act: (player: SystemPlayer) => unknown) =>
    void loading.then(act).catch((failure: unknown) => events.onError(String(failure)));

  let isPlaying = false;
  /** Where to begin. It cannot be sought, and nothing be heard, before the track is there. */
  let start: number | undefined;
  let isAwaited = false;
  let isOnLockScreen = false;

  const onStatus = async (player: SystemPlayer, status: AudioStatus) => {
    if (status.error) {
      events.onError(status.error);
    } else if (start !== undefined) {
      if (!status.isLoaded) return;
      const position = start;
      start = undefined;
      await player.seekTo(position);
      if (isAwaited) player.play();
    } else if (status.didJustFinish) {
      // An iPhone tells first that the track stands still, as if somebody had paused it.
      if (Platform.OS === 'ios' && !isPlaying) events.onPlayingChange(true);
      isPlaying = false;
      setSongHeard(false);
      events.onEnd();
    } else {
      events.onProgress(status.currentTime, status.duration);
      if (status.isBuffering || status.playing === isPlaying) return;
      isPlaying = status.playing;
      setSongHeard(isPlaying);
      events.onPlayingChange(isPlaying);
    }
  };
  order((player) =>
    player.addListener('playbackStatusUpdate', (status) => void onStatus(player, status)),
  );

  return {
    load: ({ uri, headers, position, title, artist, artwork }) =>
      order((player) => {
        player.pause();
        isPlaying = false;
        isAwaited = false;
        start = position || undefined;
        player.replace({ uri, headers });
        // An address that is none would count as a failure of the track.
        const artworkUrl = artwork && URL.canParse(artwork) ? artwork : NO_ARTWORK;
        const track = { title, artist, artworkUrl };
        if (isOnLockScreen) {
          player.updateLockScreenMetadata(track);
          return;
        }
        // Done for each track, a button of an iPhone's headset would count as often as there were tracks.
        isOnLockScreen = true;
        player.setActiveForLockScreen(true, track, {
          showSeekBackward: true,
          showSeekForward: true,
        });
      }),
    play: () =>
      order(async (player) => {
        isAwaited = true;
        setSongHeard(true);
        // An iPhone refuses in the background. The song is to be heard all the same.
        await takeSound().catch(() => {});
        if (isAwaited && start === undefined) player.play();
      }),
    pause: () =>
      order((player) => {
        isAwaited = false;
        setSongHeard(false);
        player.pause();
      }),
    seekTo: (position) =>
      order((player) => {
        if (start === undefined) return player.seekTo(position);
        start = position;
      }),
    setRate: (rate) => order((player) => player.setPlaybackRate(rate)),
    unload: () =>
      order((player) => {
        player.pause();
        isOnLockScreen = false;
        player.clearLockScreenControls();
        setSongHeard(false);
      }),
  };
}

/** For the whole app, where each video that plays lets an iPhone mix its sound with that of others again. */
async function takeSound(): Promise<void> {
  const { setAudioModeAsync } = await import('expo-audio');
  await setAudioModeAsync({
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    // Otherwise the lock screen shows no controls.
    interruptionMode: 'doNotMix',
  });
}

async function openSystemPlayer(): Promise<SystemPlayer> {
  const { createAudioPlayer } = await import('expo-audio');
  await Promise.all([takeSound(), prepareLockScreen()]);
  return createAudioPlayer(null, {
    updateInterval: PROGRESS_INTERVAL,
    // Otherwise an iPhone ends all sound of the app a moment after a pause: that of a video, and the next track.
    keepAudioSessionActive: true,
  });
}
