/*
 * Registers four media services with the container it is given, each as a factory under the name
 * used to resolve it.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { AttachmentService } from './services/AttachmentService';
import { DownloadService } from './services/DownloadService';
import { ImagePickerService } from './services/ImagePickerService';
import { VideoPlayerService } from './video/VideoPlayerService';

export function registerMediaServices({ register, resolve }: ServiceContainer): void {
  register('attachment', () => new AttachmentService(resolve('api')));
  register('download', () => new DownloadService());
  // The storages are resolved when the factory runs, not at registration.
  register('videoPlayer', () => new VideoPlayerService(resolve('storages')));
  register('imagePicker', () => new ImagePickerService());
}
