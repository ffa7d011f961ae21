import { compareShallow, observable, reaction, runInAction } from 'mobx';

import type { LogService } from '@/foundation/log/LogService';
import { decodeText } from '@/foundation/text/decodeText';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AnalyticsService } from '@/frame/analytics/AnalyticsService';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { MediaData } from '@/models/entities/records';
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import { accountValue } from '@/network/sessions/accountValue';
import type { SessionService } from '@/network/sessions/SessionService';
import {
  deleteDocument,
  deleteFolder,
  downloadDocument,
  findDocument,
} from '@/platform/documentFolder';

import type { VideoPlayerService } from '../video/VideoPlayerService';
import { type Track, TrackPlayer } from './TrackPlayer';

export type DownloadedTracks = Readonly<Record<string, Track>>;

interface TrackProgress {
  /** In seconds. */
  progress: number;
  lastPlayedAt: string;
}

type TrackProgressList = Readonly<Record<string, TrackProgress>>;

/** More than a member comes back to. */
const KEPT_POSITIONS = 300;

/** Turns audio posts into tracks, keeps them on the device, and remembers how far each was heard. */
export class AudioPlayerDownloadService {
  readonly player = new TrackPlayer({
    findSource: (track) => this.findSource(track),
    keepPosition: ({ id }, position) => this.setTrackProgress(id, position),
  });

  private readonly downloads = accountValue<DownloadedTracks>(
    'audio-downloaded-tracks-v2',
    (stored = {}) => stored,
  );
  private readonly progress = accountValue<TrackProgressList>(
    'audio-track-progress',
    (stored = {}) => stored,
  );

  /** The files that are on their way. */
  private readonly arriving = observable.set<string>();

  constructor(
    private readonly api: Pick<ApiService, 'mediaSource'>,
    private readonly session: Pick<SessionService, 'guid'>,
    private readonly log: Pick<LogService, 'exception'>,
    analytics: Pick<AnalyticsService, 'capture'>,
    videoPlayer: Pick<VideoPlayerService, 'current'>,
  ) {
    const { player } = this;
    reaction(
      () => session.guid,
      () => player.reset(),
    );
    reaction(
      () => ({ state: player.state, entity_guid: player.activeTrack?.id ?? null }),
      ({ state, entity_guid }) => {
        if (state === 'playing') analytics.capture('audio_play', { entity_guid });
        if (state === 'paused') analytics.capture('audio_pause', { entity_guid });
      },
      { equals: compareShallow },
    );
    reaction(
      () => player.isPlaying,
      (isPlaying) => {
        // Muted ones may go on beside the song.
        if (isPlaying && videoPlayer.current?.volume) videoPlayer.current.pause();
      },
    );
  }

  /** Observable, by the id of the track, in the order of the downloads. */
  get downloadedTracks(): DownloadedTracks {
    return this.downloads.get();
  }

  buildRemoteTrack(post: ActivityModel): Track {
    const { src = '', thumbnail_src, duration_secs } = (post.custom_data ?? {}) as MediaData;
    const publishedAt = Number(post.time_created) * 1000;
    return {
      id: post.guid,
      title: decodeText(post.title),
      artist: post.ownerObj?.name,
      url: src,
      artwork: thumbnail_src,
      duration: duration_secs,
      date: publishedAt ? new Date(publishedAt).toISOString() : undefined,
    };
  }

  /** Pauses the track if it is playing. Otherwise it takes the active one's place, unless it is that. */
  toggleTrack(track: Track): void {
    const { player } = this;
    if (player.activeTrack?.id === track.id) return player.toggle();
    player.load(track, this.getTrackProgress(track));
    player.play();
  }

  /** Where to go on with a track, in seconds: at its beginning once it was heard to the end. */
  getTrackProgress({ id, duration = 0 }: Track): number {
    const position = this.progress.get()[id]?.progress ?? 0;
    return position < duration ? position : 0;
  }

  setTrackProgress(id: string, progress: number): void {
    const { [id]: _previous, ...others } = this.progress.get();
    // The one that is written last is forgotten last.
    const kept = Object.entries(others).slice(1 - KEPT_POSITIONS);
    const latest = { progress, lastPlayedAt: new Date().toISOString() };
    this.progress.set({ ...Object.fromEntries(kept), [id]: latest });
  }

  /** Observable. */
  isDownloading({ id }: Track): boolean {
    return this.arriving.has(this.getFilePath(id));
  }

  /** Tells the member how it went, and never fails. */
  async downloadTrack(track: Track): Promise<void> {
    const { guid } = this.session;
    const file = this.getFilePath(track.id);
    if (this.arriving.has(file)) return;
    showNotification(`Downloading ${track.title}`);
    runInAction(() => this.arriving.add(file));
    try {
      await downloadDocument(this.api.mediaSource(track.url), file);
    } catch (failure) {
      this.log.exception('[AudioPlayerDownloadService] downloadTrack', failure);
      if (guid === this.session.guid) {
        showNotification(`Failed to download ${track.title}`, 'danger');
      }
      return;
    } finally {
      runInAction(() => this.arriving.delete(file));
    }
    // Nobody would find the file without its entry, which belongs to the account that has left.
    if (guid !== this.session.guid) return deleteDocument(file);
    this.downloads.set({ ...this.downloadedTracks, [track.id]: track });
    this.reopen(track);
    showNotification(`Downloaded ${track.title}`);
  }

  async deleteTrack({ id }: Track): Promise<void> {
    const { [id]: track, ...others } = this.downloadedTracks;
    if (!track) return;
    const file = this.getFilePath(id);
    this.downloads.set(others);
    this.reopen(track);
    await deleteDocument(file).catch((failure: unknown) =>
      this.log.exception('[AudioPlayerDownloadService] deleteTrack', failure),
    );
  }

  /** Deletes the files of an account whose list of them is gone. */
  deleteFiles(guid: string): Promise<void> {
    return deleteFolder(path`audio/${guid}`);
  }

  /** The file on the device, or the network's own with credentials that are still good. */
  private async findSource({ id, url }: Track) {
    if (this.downloadedTracks[id]) {
      const uri = await findDocument(this.getFilePath(id)).catch(() => undefined);
      if (uri) return { uri };
    }
    return this.api.mediaSource(url);
  }

  private reopen({ id }: Track): void {
    if (this.player.activeTrack?.id === id) this.player.reopen();
  }

  /** Each account has its own files, so that none loses what another deletes. */
  private getFilePath(trackId: string): string {
    return path`audio/${this.session.guid ?? ''}/${trackId}.mp3`;
  }
}
