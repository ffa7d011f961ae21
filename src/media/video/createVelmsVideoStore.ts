import { makeAutoObservable, observableRef, runInAction } from 'mobx';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { showUpgradeModalForEntity } from '@/network/config/upgradeModal';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { Orientation } from '@/platform/orientation';
import type { VideoHandle, VideoSource, VideoStatus } from '@/platform/VideoView';

import { formatSeconds } from './formatSeconds';
import type { Volume } from './VideoPlayerService';

const PLAYABLE_TYPES = ['video/mp4', 'video/hls', 'application/vnd.apple.mpegURL'];

/** How long the controls stay after the last tap, in milliseconds. */
const OVERLAY_TIME = 4000;

/** Two players of a post have drifted apart if there is more between them, in milliseconds. */
const SAME_POSITION = 500;

export interface VideoStoreOptions {
  /** A source that has loaded starts by itself. */
  autoplay?: boolean;
  /** Begins again at the end. */
  repeat?: boolean;
  /** Gets the part that has been played, from 0 to 1. */
  onProgress?: (part: number) => void;
  /** Takes the place of showing the controls. */
  onOverlayPress?: () => void;
  /** Says that a video cannot be played also where it belongs to no post. */
  showsErrors?: boolean;
}

/** What one player shows and does. All times are in milliseconds. */
export function createVelmsVideoStore(options: VideoStoreOptions = {}) {
  const service = serviceLocator.resolve('videoPlayer');
  /** Each play, pause and clear takes the place of what was wanted before. */
  const intents = new LoadGuard();
  const starts = new LoadGuard();
  let overlayTimer: ReturnType<typeof setTimeout> | undefined;
  /** The app's volume when this player last took note of it. */
  let knownVolume = service.currentVolume;
  /** Until the member decides otherwise. */
  let startsAlone = options.autoplay;

  return makeAutoObservable(
    {
      entity: undefined as ActivityModel | undefined,
      /** Where the video is; nothing until that is known. */
      video: undefined as VideoSource | undefined,
      player: null as VideoHandle | null,
      volume: service.currentVolume,
      paused: true,
      currentTime: 0,
      /** Under the member's finger while it is on the slider. */
      currentSeek: undefined as number | undefined,
      /** 0 until it is known, and for a live stream. */
      duration: 0,
      /** The server is still making the video ready. */
      transcoding: false,
      error: false,
      loaded: false,
      /** The bar with position and sound comes with the first start. */
      showFullControls: false,
      showOverlay: false,
      forceHideOverlay: false,
      /** Only the first unmute of a player that began without sound is counted. */
      shouldTrackUnmuteEvent: service.currentVolume === 0,
      startAttempt: undefined as Promise<void> | undefined,

      /** Whether it goes on while the member uses another app: they hear it there, and see nothing. */
      get staysActiveInBackground(): boolean {
        // Android prepares for it at once, and clears away all notifications of the app when the last such video goes.
        const hasStarted = this.showFullControls;
        return hasStarted && service.backgroundSound && this.volume !== 0;
      },

      get shownTime(): number {
        return this.currentSeek ?? this.currentTime;
      },

      get currentSeekSeconds(): string {
        return formatSeconds(this.shownTime / 1000);
      },

      get durationSeconds(): string {
        return formatSeconds(this.duration / 1000);
      },

      /** Leaves nothing of the video before, whose reports no longer count. */
      clear() {
        service.forget(this);
        intents.cancel();
        starts.cancel();
        startsAlone = options.autoplay;
        this.player?.change({ isPlaying: false });
        this.startAttempt = undefined;
        this.setVideo(undefined);
        this.paused = true;
        this.currentTime = 0;
        this.currentSeek = undefined;
        this.duration = 0;
        this.transcoding = false;
        this.showFullControls = false;
        this.showOverlay = false;
      },

      setEntity(entity: ActivityModel) {
        this.entity = entity;
      },

      setVideo(video: VideoSource | undefined) {
        this.video = video;
        this.loaded = false;
        this.error = false;
      },

      /** The view hands itself over once it has a video to show, and takes itself back when it goes. */
      setPlayer(player: VideoHandle | null) {
        this.player = player;
        this.currentTime = 0;
        if (!this.paused) this.start();
      },

      /** Has the video ready for the member's tap, where that costs them nothing. */
      async preload() {
        const { entity, video } = this;
        if (video || (entity && isLocked(entity))) return;
        if (serviceLocator.resolve('settings').dataSaverEnabled) return;
        await this.init();
      },

      /** Finds out where the video is. All who ask meanwhile wait for the same answer. */
      async init() {
        if (this.entity) await (this.startAttempt ??= this.findVideo(this.entity));
      },

      /** Never fails: what went wrong shows in the player. */
      async findVideo(entity: ActivityModel) {
        const isWanted = starts.start();
        this.error = false;
        try {
          const reply = await serviceLocator.resolve('attachment').getVideo(getVideoGuid(entity));
          if (!isWanted()) return;
          const status = reply?.entity?.transcoding_status;
          if (status && status !== 'completed') {
            // The attempt stays: the server is not asked again before the player is cleared.
            runInAction(() => (this.transcoding = true));
            return;
          }
          const source = reply?.sources?.find(({ type }) => PLAYABLE_TYPES.includes(type));
          if (!source) throw new Error('No source of the video can be played');
          this.setVideo({ ...serviceLocator.api.mediaSource(source.src), isComplete: true });
          service.keepOpen(this);
        } catch (failure) {
          if (!isWanted()) return;
          if (!isAbort(failure)) serviceLocator.log.exception('[VelmsVideo]', failure);
          runInAction(() => (this.error = true));
        }
        runInAction(() => (this.startAttempt = undefined));
      },

      /**
       * Without `sound` as the member has left it in the app. Only where the member has tapped may it
       * offer what opens a locked video.
       */
      async play(sound?: boolean, isTapped = false) {
        const isWanted = intents.start();
        const { entity } = this;
        if (entity?.isOnlyForMembers) {
          if (isTapped) showUpgradeModalForEntity(entity.guid);
          return;
        }
        if (entity && isLocked(entity)) {
          await (isTapped ? entity.unlockOrPay() : entity.unlock(true));
          if (!isWanted() || isLocked(entity)) return;
        }
        // What has failed is opened anew, and that of a post looked for: addresses expire.
        if (this.error) this.setVideo(entity ? undefined : this.video);
        if (!this.video) await this.init();
        if (!isWanted() || !this.video) return;

        runInAction(() => {
          this.showOverlay = false;
          this.showFullControls = true;
          this.paused = false;
          this.volume = (sound ?? service.currentVolume !== 0) ? 1 : 0;
        });
        knownVolume = service.currentVolume;
        this.start();
        service.setCurrent(this);
        // Any other video could not be found again.
        if (entity) service.keepOpen(this);
      },

      /** With the sound of before, unless the member has changed it in another player since. */
      async resume() {
        const volume = service.currentVolume === knownVolume ? this.volume : service.currentVolume;
        await this.play(volume !== 0, true);
      },

      start() {
        this.catchUp();
        this.silenceSong();
        this.player?.change({
          isPlaying: true,
          isMuted: this.volume === 0,
          isLooping: options.repeat,
        });
      },

      /** Goes to where the post was last seen, if that was in another player. */
      catchUp() {
        const { entity, currentTime } = this;
        const position = (entity && service.getPosition(entity.guid)) ?? currentTime;
        if (Math.abs(position - currentTime) <= SAME_POSITION) return;
        this.currentTime = position;
        this.player?.change({ position });
      },

      pause(unregister = true) {
        this.rest(unregister);
        this.player?.change({ isPlaying: false });
      },

      /** Takes note that the video stands still. */
      rest(unregister = true) {
        intents.cancel();
        startsAlone = false;
        if (unregister) this.unregister();
        this.paused = true;
      },

      /** Gives up being the app's current player. */
      unregister() {
        if (service.current === this) service.clear();
      },

      setVolume(volume: Volume) {
        this.volume = volume;
        this.silenceSong();
        this.player?.change({ isMuted: volume === 0 });
        service.setVolume(volume);
        knownVolume = volume;
      },

      /** One thing is heard at a time. */
      silenceSong() {
        if (this.volume && !this.paused) serviceLocator.resolve('audioPlayer').player.pause();
      },

      toggleVolume() {
        if (this.volume === 0 && this.shouldTrackUnmuteEvent) {
          this.shouldTrackUnmuteEvent = false;
          const analytics = serviceLocator.resolve('analytics');
          if (this.entity) {
            analytics.trackClick('video-player-unmuted', [
              analytics.buildEntityContext(this.entity),
            ]);
          }
        }
        this.setVolume(this.volume === 0 ? 1 : 0);
      },

      openControlOverlay() {
        if (options.onOverlayPress) {
          options.onOverlayPress();
          return;
        }
        this.showOverlay = true;
        this.hideOverlayLater();
      },

      hideOverlayLater() {
        clearTimeout(overlayTimer);
        overlayTimer = setTimeout(() => this.setShowOverlay(false), OVERLAY_TIME);
      },

      setShowOverlay(isShown: boolean) {
        this.showOverlay = isShown;
      },

      setForceHideOverlay(isHidden: boolean) {
        this.forceHideOverlay = isHidden;
      },

      changeSeek(position: number | undefined) {
        this.currentSeek = position;
        // The slider would go with the controls, and the member's finger is still on it.
        clearTimeout(overlayTimer);
      },

      /** The member has let go of the slider. */
      onProgressChanged(position: number) {
        this.currentSeek = undefined;
        this.hideOverlayLater();
        if (!this.loaded) return;
        // A video that has come to its end stands still until it is told to go on.
        this.player?.change({ position, isPlaying: !this.paused });
        this.onProgress(position);
      },

      /** The next start begins anew. */
      onEnd() {
        if (options.repeat) return;
        this.pause();
        this.onProgressChanged(0);
      },

      toggleFullScreen() {
        service.setCurrent(this);
        this.player?.enterFullscreen();
        // Android shows it in a window that turns by itself. The app would still lie on its side after it.
        if (IS_IOS) void Orientation.unlock();
      },

      /** A video that an iPhone pauses on the way out goes on by itself. */
      onFullscreenExit() {
        void Orientation.reset();
        if (this.paused) this.unregister();
      },

      /**
       * Full screen has controls of its own. For a call, too, the system pauses a video, and may go on
       * with it afterwards.
       */
      onPlayingChange(isPlaying: boolean) {
        const isNews = isPlaying === this.paused;
        if (!isNews || !this.loaded) return;
        if (!isPlaying) {
          // To pause it once more might come when the system has just gone on.
          this.rest();
          return;
        }
        this.paused = false;
        service.setCurrent(this);
      },

      onVideoLoad(status: VideoStatus) {
        if (!this.video) return;
        this.loaded = true;
        this.error = false;
        this.duration = status.duration;
        if (this.paused && startsAlone) void this.play();
      },

      updatePlaybackCallback({ isPlaying, position, duration }: VideoStatus) {
        if (!this.loaded || !isPlaying) return;
        this.duration = duration;
        this.onProgress(position);
        service.enableVolumeListener();
      },

      onProgress(position: number) {
        this.currentTime = position;
        if (this.entity) service.keepPosition(this.entity.guid, position);
        options.onProgress?.(this.duration > 0 ? position / this.duration : 0);
      },

      /** A preview in the composer goes on without its video. */
      onError(message: string) {
        serviceLocator.log.info('[VelmsVideo]', message);
        if (this.video && (this.entity || options.showsErrors)) this.error = true;
      },
    },
    { entity: observableRef, video: observableRef, player: observableRef, startAttempt: false },
    { autoBind: true },
  );
}

/** Owners see what they sell. */
function isLocked(post: ActivityModel): boolean {
  return post.isOnlyForMembers || (Boolean(post.paywall) && !post.isOwner());
}

export type VelmsVideoStore = ReturnType<typeof createVelmsVideoStore>;

/** A comment names its video itself. The entity that it has is the post. */
function getVideoGuid(entity: ActivityModel): string {
  const holder = entity.type === 'comment' ? entity : entity.attachments;
  const { attachment_guid } = (holder ?? {}) as { attachment_guid?: string };
  return attachment_guid || entity.entity_guid || entity.guid;
}
