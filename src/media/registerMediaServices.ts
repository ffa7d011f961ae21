/*
 * Tells the container how to build the media services. Each is given as a factory that looks up
 * what its service needs only when it runs, so a factory may name a service registered further
 * down.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { AudioPlayerDownloadService } from './audio/AudioPlayerDownloadService';
import { AttachmentService } from './services/AttachmentService';
import { DownloadService } from './services/DownloadService';
import { ImagePickerService } from './services/ImagePickerService';
import { VideoPlayerService } from './video/VideoPlayerService';

/**
 * The functions are taken out of the container, so they have to work without `this`.
 */
export function registerMediaServices({ register, resolve, resolveLazy }: ServiceContainer): void {
  register(
    'attachment',
    () =>
      new AttachmentService(
        resolve('api'),
        resolve('log'),
        resolve('permissions'),
        resolve('i18n'),
        resolveLazy('imagePicker'),
      ),
  );
  // `DownloadService` gets the address and headers for a picture from the API service.
  register('download', () => new DownloadService(resolve('api')));
  register('videoPlayer', () => new VideoPlayerService(resolve('storages')));
  register('imagePicker', () => new ImagePickerService());
  register(
    'audioPlayer',
    () =>
      new AudioPlayerDownloadService(
        resolve('api'),
        resolve('session'),
        resolve('log'),
        resolve('analytics'),
        resolve('videoPlayer'),
      ),
  );
}
