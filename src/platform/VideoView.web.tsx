import { useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';

import type { VideoStatus, VideoViewProps } from './VideoView';

/** As often as on a phone, in milliseconds. */
const PROGRESS_INTERVAL = 100;

/** The page's own player: that of the library starts with every source that it is given. */
export function VideoView({
  source,
  contentFit,
  onLoad,
  onStatus,
  onPlayingChange,
  onEnd,
  onError,
  onReadyForDisplay,
  onFullscreenExit,
  ref,
}: VideoViewProps) {
  const element = useRef<HTMLVideoElement>(null);
  const listeners = useRef({ onStatus, onFullscreenExit });
  useEffect(() => {
    listeners.current = { onStatus, onFullscreenExit };
  });

  useEffect(() => {
    const video = element.current!;
    const interval = setInterval(() => {
      if (!video.paused) listeners.current.onStatus(getStatus(video));
    }, PROGRESS_INTERVAL);
    video.addEventListener('fullscreenchange', () => {
      video.controls = document.fullscreenElement === video;
      if (!video.controls) listeners.current.onFullscreenExit();
    });
    return () => clearInterval(interval);
  }, []);

  // React does not hear what an element tells before it is on the page, and its loading would begin earlier.
  useLayoutEffect(() => {
    element.current!.src = source.uri;
  }, [source.uri]);

  useImperativeHandle(
    ref,
    () => ({
      change({ isPlaying, position, isMuted, isLooping }) {
        const video = element.current;
        if (!video) return;
        if (isMuted !== undefined) video.muted = isMuted;
        if (isLooping !== undefined) video.loop = isLooping;
        if (position !== undefined) video.currentTime = position / 1000;
        if (isPlaying) void play(video);
        else if (isPlaying === false) video.pause();
      },
      enterFullscreen: () => void element.current?.requestFullscreen(),
    }),
    [],
  );

  return (
    <video
      ref={element}
      onEnded={onEnd}
      onError={({ currentTarget }) => onError(currentTarget.error?.message ?? '')}
      onLoadedData={({ currentTarget }) => {
        onLoad(getStatus(currentTarget));
        onReadyForDisplay();
      }}
      onPause={({ currentTarget: { paused, ended } }) => !ended && onPlayingChange(!paused)}
      onPlay={({ currentTarget }) => onPlayingChange(!currentTarget.paused)}
      playsInline
      preload="auto"
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: contentFit }}
    />
  );
}

async function play(video: HTMLVideoElement): Promise<void> {
  try {
    await video.play();
  } catch (failure) {
    // Before the first tap a page may play without sound only. Anything else is a pause that came soon.
    if ((failure as DOMException).name !== 'NotAllowedError' || video.muted) return;
    video.muted = true;
    await play(video);
  }
}

function getStatus({ paused, currentTime, duration }: HTMLVideoElement): VideoStatus {
  return {
    isPlaying: !paused,
    position: currentTime * 1000,
    duration: Number.isFinite(duration) ? duration * 1000 : 0,
  };
}
