import { makeAutoObservable, observableRef } from 'mobx';

import { LoadGuard } from '@/network/sessions/accountBoundary';
import { type AudioPlayer, type AudioSource, startAudioPlayer } from '@/platform/audioPlayer';

export interface Track {
  /** The guid of its post. */
  id: string;
  title: string;
  artist?: string;
  /** Where the network keeps it. */
  url: string;
  artwork?: string;
  /** In seconds. */
  duration?: number;
  /** When it was published, as an ISO text. */
  date?: string;
}

type PlaybackState = 'ready' | 'playing' | 'paused' | 'ended' | 'error';

interface TrackPlayerOptions {
  /** Asked each time a track becomes the active one. */
  findSource(track: Track): Promise<Pick<AudioSource, 'uri' | 'headers'>>;
  /** Called every few seconds while a track plays, also while no screen is shown, and at its end with 0. */
  keepPosition(track: Track, position: number): void;
}

/** How often the position of the playing track is kept, in milliseconds. */
const KEEP_INTERVAL = 5000;

/** The app's one player of songs and podcasts: a queue of tracks, one of which is active. */
export class TrackPlayer {
  queue: readonly Track[] = [];
  activeIndex = 0;
  /** Of the active track. It plays from the moment that the member wants it to. */
  state: PlaybackState = 'ready';
  /** In seconds. */
  position = 0;
  /** In seconds; 0 while it is not known. */
  duration = 0;
  /** 1 is the normal speed. */
  rate = 1;

  private output?: AudioPlayer;
  private readonly loads = new LoadGuard();
  /** What the output tells is about the active track. */
  private isLoaded = false;
  private lastKept = 0;

  constructor(private readonly options: TrackPlayerOptions) {
    makeAutoObservable<this, 'output' | 'loads' | 'isLoaded' | 'lastKept' | 'options'>(
      this,
      {
        queue: observableRef,
        output: false,
        loads: false,
        isLoaded: false,
        lastKept: false,
        options: false,
      },
      { autoBind: true },
    );
  }

  get activeTrack(): Track | undefined {
    return this.queue[this.activeIndex];
  }

  get isPlaying(): boolean {
    return this.state === 'playing';
  }

  /** The position is where the track begins if it is the only one, and therefore active at once. */
  add(track: Track, position?: number): void {
    this.queue = [...this.queue, track];
    if (this.queue.length === 1) this.open(0, position);
  }

  /** Puts a track in the place of the active one. */
  load(track: Track, position?: number): void {
    const { queue, activeIndex } = this;
    this.queue = [...queue.slice(0, activeIndex), track, ...queue.slice(activeIndex + 1)];
    this.open(activeIndex, position);
  }

  remove(index: number): void {
    const { activeIndex } = this;
    if (this.queue.length <= 1) return this.reset();
    this.queue = this.queue.filter((_, other) => other !== index);
    if (index < activeIndex) this.activeIndex -= 1;
    else if (index === activeIndex) this.skip(Math.min(index, this.queue.length - 1));
  }

  /** Goes on with another track if one was playing. */
  skip(index: number, position?: number): void {
    const { isPlaying } = this;
    if (!this.queue[index]) return;
    this.open(index, position);
    if (isPlaying) this.play();
  }

  next(): void {
    this.skip(this.activeIndex + 1);
  }

  previous(): void {
    this.skip(this.activeIndex - 1);
  }

  /** Plays the active track from another source, because its file has come or gone. */
  reopen(): void {
    this.skip(this.activeIndex, this.state === 'ended' ? 0 : this.position);
  }

  play(): void {
    if (!this.activeTrack) return;
    if (this.state === 'ended') this.seekTo(0);
    if (this.state === 'error') this.open(this.activeIndex, this.position);
    this.state = 'playing';
    if (this.isLoaded) this.output?.play();
  }

  pause(): void {
    if (!this.isPlaying) return;
    this.state = 'paused';
    this.output?.pause();
  }

  toggle(): void {
    if (this.isPlaying) this.pause();
    else this.play();
  }

  seekTo(position: number): void {
    if (this.state === 'ended') this.state = 'ready';
    this.position = Math.max(0, this.duration ? Math.min(position, this.duration) : position);
    if (this.isLoaded) this.output?.seekTo(this.position);
  }

  seekBy(offset: number): void {
    this.seekTo(this.position + offset);
  }

  setRate(rate: number): void {
    this.rate = rate;
    this.output?.setRate(rate);
  }

  /** Empties the queue. */
  reset(): void {
    this.loads.cancel();
    this.isLoaded = false;
    this.queue = [];
    this.activeIndex = 0;
    this.state = 'ready';
    this.output?.unload();
  }

  private open(index: number, position = 0): void {
    this.isLoaded = false;
    this.output?.pause();
    this.activeIndex = index;
    this.state = 'ready';
    this.position = position;
    this.duration = this.activeTrack?.duration ?? 0;
    this.lastKept = Date.now();
    void this.loadActive();
  }

  private async loadActive(): Promise<void> {
    const track = this.activeTrack!;
    const isWanted = this.loads.start();
    const source = await this.options.findSource(track);
    if (!isWanted()) return;
    const { title, artist, artwork } = track;
    this.output ??= this.openOutput();
    this.output.load({ ...source, position: this.position, title, artist, artwork });
    this.isLoaded = true;
    if (this.isPlaying) this.output.play();
  }

  private openOutput(): AudioPlayer {
    const output = startAudioPlayer({
      onProgress: this.onProgress,
      onPlayingChange: this.onPlayingChange,
      onEnd: this.onEnd,
      onError: this.onError,
      onRemote: (control) => this[control](),
    });
    output.setRate(this.rate);
    return output;
  }

  private onProgress(position: number, duration: number): void {
    if (!this.isLoaded) return;
    this.position = position;
    if (duration) this.duration = duration;
    const now = Date.now();
    if (!this.isPlaying || now - this.lastKept < KEEP_INTERVAL) return;
    this.lastKept = now;
    this.options.keepPosition(this.activeTrack!, position);
  }

  private onPlayingChange(isPlaying: boolean): void {
    if (!this.isLoaded) return;
    if (isPlaying) this.state = 'playing';
    else if (this.isPlaying) this.state = 'paused';
  }

  private onEnd(): void {
    if (!this.isLoaded) return;
    // What was kept last is a few seconds before the end: whoever comes back would hear only those.
    this.options.keepPosition(this.activeTrack!, 0);
    if (this.activeIndex < this.queue.length - 1) this.next();
    else this.state = 'ended';
  }

  private onError(): void {
    if (this.isLoaded) this.state = 'error';
  }
}
