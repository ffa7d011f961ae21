/*
 * Keeps a pretend player in one shared object: each control writes its result onto `speaker` and
 * fires no event itself. A test reads the state there and calls `speaker.events` to play the
 * system's part.
 */
import type { AudioEvents, AudioPlayer, AudioSource } from '../audioPlayer';

/** What is heard. Tests let time pass by calling the events. */
export const speaker = {
  source: undefined as AudioSource | undefined,
  isPlaying: false,
  position: 0,
  rate: 1,
  events: undefined as AudioEvents | undefined,
};

export function startAudioPlayer(events: AudioEvents): AudioPlayer {
  speaker.events = events;
  return {
    load: (source) =>
      Object.assign(speaker, { source, position: source.position, isPlaying: false }),
    play: () => Object.assign(speaker, { isPlaying: true }),
    pause: () => Object.assign(speaker, { isPlaying: false }),
    seekTo: (position) => Object.assign(speaker, { position }),
    setRate: (rate) => Object.assign(speaker, { rate }),
    // The rate and the position stay as they were.
    unload: () => Object.assign(speaker, { source: undefined, isPlaying: false }),
  };
}
