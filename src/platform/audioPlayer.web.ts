import type * as native from './audioPlayer';

const REMOTE_CONTROLS: readonly [MediaSessionAction, native.RemoteControl][] = [
  ['play', 'play'],
  ['pause', 'pause'],
  ['nexttrack', 'next'],
  ['previoustrack', 'previous'],
];

/** The page's own sound: that of the library tells nobody when the next track is asked for. */
export const startAudioPlayer: typeof native.startAudioPlayer = (events) => {
  const audio = new Audio();
  const { mediaSession } = navigator;

  audio.ontimeupdate = () => events.onProgress(audio.currentTime, audio.duration || 0);
  // They come late: by then the next track may play already.
  audio.onplay = () => events.onPlayingChange(!audio.paused);
  audio.onpause = () => !audio.ended && events.onPlayingChange(!audio.paused);
  audio.onended = () => events.onEnd();
  audio.onerror = () => events.onError(audio.error?.message ?? '');
  for (const [action, control] of REMOTE_CONTROLS) {
    mediaSession.setActionHandler(action, () => events.onRemote(control));
  }

  // On a phone the system lets one of them be heard at a time.
  const giveWay = ({ target }: Event) => {
    if (target instanceof HTMLVideoElement && !target.paused && !target.muted) audio.pause();
  };
  document.addEventListener('play', giveWay, true);
  document.addEventListener('volumechange', giveWay, true);

  return {
    load({ uri, position, title, artist, artwork }) {
      audio.pause();
      URL.revokeObjectURL(audio.src);
      audio.src = uri;
      audio.currentTime = position;
      mediaSession.metadata = new MediaMetadata({
        title,
        artist,
        artwork: artwork ? [{ src: artwork }] : [],
      });
    },
    play() {
      audio.play().catch(({ name }: Error) => {
        // Browsers let a page be heard only after the first tap on it.
        if (name === 'NotAllowedError') events.onPlayingChange(false);
      });
    },
    pause: () => audio.pause(),
    seekTo(position) {
      audio.currentTime = position;
    },
    setRate(rate) {
      // Every track begins with the default.
      audio.defaultPlaybackRate = rate;
      audio.playbackRate = rate;
    },
    unload() {
      audio.removeAttribute('src');
      audio.load();
      mediaSession.metadata = null;
    },
  };
};
