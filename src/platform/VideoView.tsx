import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView as SystemVideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, Platform, StyleSheet } from 'react-native';

import { makeWayForVideo } from './lockScreen';

/** How often a playing video tells its position, in seconds. */
const PROGRESS_INTERVAL = 0.1;

/**
 * How much is loaded beyond the position, in seconds. The videos of a list are ready before anybody starts them:
 * were each loaded as far as Android does by itself, they would fill its memory.
 */
const BEFORE_START = { preferredForwardBufferDuration: 5 };
const SINCE_START = { preferredForwardBufferDuration: 20 };

export interface VideoSource {
  uri: string;
  headers?: Record<string, string>;
  /** It has come to its end: what is there will not change, as that of a live stream does. */
  isComplete?: boolean;
}

/** Times in milliseconds. */
export interface VideoStatus {
  isPlaying: boolean;
  position: number;
  /** 0 while it is not known, and for a live stream. */
  duration: number;
}

interface VideoChanges {
  isPlaying?: boolean;
  position?: number;
  isMuted?: boolean;
  isLooping?: boolean;
}

export interface VideoHandle {
  /** Counts for a video that is still loading too. */
  change(changes: VideoChanges): void;
  /** Full screen comes with controls of its own. */
  enterFullscreen(): void;
}

export interface VideoViewProps {
  source: VideoSource;
  contentFit: 'contain' | 'cover';
  /** Goes on while the member uses another app. */
  staysActiveInBackground: boolean;
  onLoad: (status: VideoStatus) => void;
  onStatus: (status: VideoStatus) => void;
  /** Whoever has started or paused it. A video that waits for data, or begins again, is not paused. */
  onPlayingChange: (isPlaying: boolean) => void;
  /** Comes with each round of a video that loops, too. */
  onEnd: () => void;
  onError: (message: string) => void;
  /** The first picture can be shown. */
  onReadyForDisplay: () => void;
  onFullscreenExit: () => void;
  ref: Ref<VideoHandle>;
}

/** One video without controls. It fills its parent, and begins paused. */
export function VideoView({
  source,
  contentFit,
  staysActiveInBackground,
  onLoad,
  onStatus,
  onPlayingChange,
  onEnd,
  onError,
  onReadyForDisplay,
  onFullscreenExit,
  ref,
}: VideoViewProps) {
  const view = useRef<SystemVideoView>(null);
  const [isFullscreen, setFullscreen] = useState(false);
  const { isComplete, ...address } = source;
  // Android would load a video that loops anew with each round.
  const useCaching = Platform.OS === 'android' && isComplete === true;
  const player = useVideoPlayer({ ...address, useCaching }, (created) => {
    created.bufferOptions = BEFORE_START;
    // The app does so itself while one plays. Android would for each that is ready, and never go dark over a list.
    created.keepScreenOnWhilePlaying = false;
  });

  useImperativeHandle(
    ref,
    () => ({
      change({ isPlaying, position, isMuted, isLooping }) {
        if (isMuted !== undefined) player.muted = isMuted;
        if (isLooping !== undefined) player.loop = isLooping;
        if (position !== undefined) player.currentTime = position / 1000;
        if (isPlaying) {
          player.bufferOptions = SINCE_START;
          makeWayForVideo();
          // Otherwise a muted video ends the music of other apps on iOS.
          player.audioMixingMode = 'auto';
        }
        if (isPlaying === undefined) return;
        player[isPlaying ? 'play' : 'pause']();
        tellPosition(player, isPlaying);
      },
      enterFullscreen: () => void view.current?.enterFullscreen(),
    }),
    [player],
  );
  useEffect(() => {
    player.staysActiveInBackground = staysActiveInBackground;
    if (Platform.OS !== 'android' || !staysActiveInBackground) return undefined;
    // Android silences an app after a minute in the background, unless it shows what plays.
    const subscription = AppState.addEventListener('change', (state) => {
      player.showNowPlayingNotification = state === 'background' && player.playing;
    });
    return () => subscription.remove();
  }, [player, staysActiveInBackground]);
  useEffect(() => {
    // A file of the device may be there, or have failed, before anybody listens.
    if (player.status === 'readyToPlay') onLoad(getStatus(player));
    if (player.status === 'error') onError(player.status);
  }, [player, onLoad, onError]);
  useEventListener(player, 'sourceLoad', () => onLoad(getStatus(player)));
  useEventListener(player, 'timeUpdate', ({ currentTime }) =>
    onStatus(getStatus(player, currentTime)),
  );
  useEventListener(player, 'playingChange', () => {
    // The event may have come too late to be true.
    const { playing, status, loop, currentTime, duration } = player;
    tellPosition(player, playing);
    // An iPhone may be back at the beginning before it plays again.
    const beginsAgain = loop && Math.min(currentTime, duration - currentTime) < PROGRESS_INTERVAL;
    if (playing || (status === 'readyToPlay' && !beginsAgain)) onPlayingChange(playing);
  });
  useEventListener(player, 'playToEnd', onEnd);
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') onError(error?.message ?? status);
  });

  return (
    <SystemVideoView
      ref={view}
      contentFit={contentFit}
      // An iPhone would show none in full screen either, not even the one that leaves it.
      nativeControls={isFullscreen}
      onFirstFrameRender={onReadyForDisplay}
      onFullscreenEnter={() => setFullscreen(Platform.OS === 'ios')}
      onFullscreenExit={() => {
        setFullscreen(false);
        onFullscreenExit();
      }}
      player={player}
      style={StyleSheet.absoluteFill}
      // The other kind of surface lies above or below whatever scrolls over it.
      surfaceType="textureView"
    />
  );
}

/** Android would go on telling it while the video stands still, ten times a second for each of a list. */
function tellPosition(player: VideoPlayer, isPlaying: boolean): void {
  player.timeUpdateEventInterval = isPlaying ? PROGRESS_INTERVAL : 0;
}

/** Whoever asks an Android player for its position waits for what is being drawn. */
function getStatus(player: VideoPlayer, currentTime = player.currentTime): VideoStatus {
  const { playing, duration, isLive } = player;
  return {
    isPlaying: playing,
    position: currentTime * 1000,
    duration: isLive ? 0 : duration * 1000,
  };
}
