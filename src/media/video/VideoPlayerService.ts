import { action, makeObservable, observable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { perAccount } from '@/network/sessions/accountBoundary';
import { onHeadphonesLost } from '@/platform/headphones';
import { setKeepAwake } from '@/platform/keepAwake';
import { onSilentSwitch, onVolumeChange } from '@/platform/systemVolume';

/** Muted, or with sound. How loud that is, the device decides. */
export type Volume = 0 | 1;

export interface CurrentPlayer {
  readonly paused: boolean;
  readonly volume: Volume;
  /** A player that is replaced by another does not unregister. */
  pause(unregister?: boolean): void;
  setVolume(volume: Volume): void;
}

/** A video that is ready to be played. */
export interface OpenPlayer {
  /** Gives the video up until it is asked for again. */
  clear(): void;
}

const BACKGROUND_SOUND = 'BACKGROUND_SOUND';

/** More than a member comes back to. */
const KEPT_POSITIONS = 50;

/** Phones have decoders and memory for a few, and the lists below a screen keep theirs. */
const MOST_OPEN = 6;

/** Lets one video of the app play at a time, and holds what all players share. */
export class VideoPlayerService {
  /** Plays now, or was the last to start. The screen stays on while there is one. */
  current?: CurrentPlayer;
  /** As the member has last set it in any player: new ones begin with it. */
  currentVolume: Volume = 0;
  isSilent = false;
  /** Whether the sound of a video goes on while the member uses another app. */
  backgroundSound = false;

  private removeVolumeListener?: () => void;
  /** The one that was used last comes last. */
  private readonly openPlayers = new Set<OpenPlayer>();
  /** In milliseconds, by post. Its player in a list and that on its own screen are two. */
  private readonly positions = perAccount(() => new Map<string, number>());

  constructor(private readonly storages: Pick<Storages, 'app'>) {
    makeObservable(this, {
      currentVolume: observable,
      isSilent: observable,
      backgroundSound: observable,
      init: action,
      toggleBackgroundSound: action,
      setVolume: action,
      setIsSilent: action,
    });
    onSilentSwitch((isSilent) => {
      this.setIsSilent(isSilent);
      if (isSilent) this.current?.setVolume(0);
      else this.unmute();
    });
    onHeadphonesLost(() => {
      if (this.current?.volume) this.current.pause();
      serviceLocator.resolve('audioPlayer').player.pause();
    });
  }

  init(): void {
    this.backgroundSound = this.storages.app.getBoolean(BACKGROUND_SOUND) ?? true;
  }

  toggleBackgroundSound(): void {
    this.backgroundSound = !this.backgroundSound;
    tryStorage(BACKGROUND_SOUND, () =>
      this.storages.app.set(BACKGROUND_SOUND, this.backgroundSound),
    );
  }

  /** Pauses the player before. Nothing leaves the app without a player. */
  setCurrent(player?: CurrentPlayer): void {
    const { current } = this;
    if (player === current) return;
    this.stopListening();
    this.current = player;
    current?.pause(false);
    if (Boolean(player) !== Boolean(current)) setKeepAwake(Boolean(player));
  }

  clear(): void {
    if (!this.current) return;
    this.stopListening();
    this.current = undefined;
    setKeepAwake(false);
  }

  /** Takes note that a player is used. The one that was not for the longest time closes for it. */
  keepOpen(player: OpenPlayer): void {
    const { openPlayers } = this;
    const current: object | undefined = this.current;
    openPlayers.delete(player);
    openPlayers.add(player);
    if (openPlayers.size > MOST_OPEN) [...openPlayers].find((each) => each !== current)?.clear();
  }

  /** To be told by each player that gives its video up. */
  forget(player: OpenPlayer): void {
    this.openPlayers.delete(player);
  }

  setVolume(volume: Volume): void {
    this.currentVolume = volume;
  }

  setIsSilent(isSilent: boolean): void {
    this.isSilent = isSilent;
  }

  /** Whoever turns up the device while a muted video plays wants to hear it, or the song beside it. */
  enableVolumeListener(): void {
    if (!this.current || this.removeVolumeListener) return;
    this.removeVolumeListener = onVolumeChange((volume) => {
      if (volume > 0 && this.current?.paused === false) this.unmute();
    });
  }

  getPosition(guid: string): number | undefined {
    return this.positions().get(guid);
  }

  keepPosition(guid: string, position: number): void {
    const positions = this.positions();
    // The one that is written last is forgotten last.
    positions.delete(guid);
    positions.set(guid, position);
    if (positions.size > KEPT_POSITIONS) positions.delete(positions.keys().next().value!);
  }

  private unmute(): void {
    if (!serviceLocator.resolve('audioPlayer').player.isPlaying) this.current?.setVolume(1);
  }

  private stopListening(): void {
    this.removeVolumeListener?.();
    this.removeVolumeListener = undefined;
  }
}
