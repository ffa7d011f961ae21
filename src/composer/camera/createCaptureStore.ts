import { makeAutoObservable, observableRef, runInAction, when } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteParams } from '@/frame/navigation/routes';
import { isVideo, type MediaObject } from '@/media/services/MediaObject';
import type { CameraMode } from '@/platform/CameraView';
import { saveToAlbum } from '@/platform/mediaLibrary';

import { applyFilter } from './applyFilter';

const ALBUM = 'Velms';

export type CaptureStore = ReturnType<typeof createCaptureStore>;

/** What was taken or chosen, until it is handed over. */
export function createCaptureStore(params: NonNullable<RouteParams['Capture']> = {}) {
  return makeAutoObservable(
    {
      mode: (params.mode === 'video' ? 'video' : 'photo') as CameraMode,
      /** A clip is being taken. */
      recording: false,
      /** Under review: the camera rests meanwhile. */
      media: undefined as MediaObject | undefined,
      /** The title of the chosen filter. */
      filter: undefined as string | undefined,
      /** The member is between two filters. */
      turning: false,
      /** The photo is being written with its filter. */
      extracting: false,
      downloading: false,
      /** Nobody gets it twice. */
      isHandedOver: false,

      /** The member can have the other kind, too. */
      get canSwitch(): boolean {
        return !params.mode;
      },
      get canRecord(): boolean {
        return params.mode !== 'photo';
      },

      setRecording(isRecording: boolean): void {
        this.recording = isRecording;
      },
      showPhoto(): void {
        if (!this.recording) this.mode = 'photo';
      },
      /** Tells the member if they may not. */
      showVideo(): void {
        const { i18n, permissions } = serviceLocator;
        if (permissions.canUploadVideo(true)) this.mode = 'video';
        else showNotification(i18n.t('composer.create.mediaVideoError'));
      },
      setFilter(title?: string): void {
        this.filter = title;
      },
      setTurning(isTurning: boolean): void {
        this.turning = isTurning;
      },

      async onMedia(captured: MediaObject): Promise<void> {
        let media = captured;
        try {
          media = await serviceLocator.resolve('attachment').processMedia(captured);
        } catch (failure) {
          serviceLocator.log.exception('[CaptureStore] processMedia', failure);
        }
        this.review(media);
      },

      async pickFromGallery(): Promise<void> {
        const attachments = serviceLocator.resolve('attachment');
        const picked = await attachments.gallery(this.mode === 'photo' ? 'Images' : 'Videos');
        // From the cloud it may come late: what was taken meanwhile stays.
        if (!picked || Array.isArray(picked) || this.media) return;
        if (params.portrait && picked.width > picked.height) {
          const { i18n } = serviceLocator;
          showNotification(i18n.t('capture.mediaPortraitError'), 'danger', 3000);
        } else {
          this.review({ ...picked, type: picked.mime });
        }
      },

      review(media: MediaObject): void {
        this.retake();
        this.media = media;
      },

      retake(): void {
        this.media = undefined;
        this.filter = undefined;
        this.turning = false;
        this.extracting = false;
        this.downloading = false;
        this.isHandedOver = false;
      },

      /** Saves the photo on the device, without a filter. */
      async download(): Promise<void> {
        const { media } = this;
        if (!media || this.downloading) return;
        const { i18n, log } = serviceLocator;
        this.downloading = true;
        try {
          const name = `velms/${Date.now()}`;
          await serviceLocator.resolve('download').downloadToGallery(media.uri, undefined, name);
          showNotification(i18n.t('imageAdded'), 'info', 3000);
        } catch (failure) {
          showNotification(i18n.t('errorDownloading'), 'danger', 3000);
          log.exception('[MediaView] runDownload', failure);
        } finally {
          if (media === this.media) runInAction(() => (this.downloading = false));
        }
      },

      /** Gives the media to the composer, the photo with the filter that is shown. */
      async confirm(): Promise<void> {
        const { media } = this;
        if (!media || this.extracting || this.isHandedOver) return;
        if (!this.filter && !this.turning) {
          this.handOver(media);
          return;
        }
        this.extracting = true;
        try {
          // The filter that is meant may still be on its way.
          await when(() => !this.turning);
          const filtered = await applyFilter(media, this.filter);
          // They may have taken another one since.
          if (media === this.media) this.handOver(filtered);
        } catch (failure) {
          serviceLocator.log.exception('[CaptureStore] applyFilter', failure);
          if (media === this.media)
            showNotification(serviceLocator.i18n.t('errorMessage'), 'danger');
        } finally {
          if (media === this.media) runInAction(() => (this.extracting = false));
        }
      },

      handOver(media: MediaObject): void {
        this.isHandedOver = true;
        if (isVideo(media)) void keepVideo(media.uri);
        params.onMediaConfirmed?.(media);
        serviceLocator.navigation.navigate('Compose', { media, portrait: params.portrait });
      },
    },
    { media: observableRef },
  );
}

async function keepVideo(uri: string): Promise<void> {
  try {
    await saveToAlbum(uri, ALBUM);
  } catch (failure) {
    serviceLocator.log.exception('[Composer] Error saving video to gallery', failure);
  }
}
