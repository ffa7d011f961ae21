import { CanceledError } from 'axios';

import { IMAGE_MAX_SIZE } from '@/foundation/config/constants';
import { isAbort } from '@/foundation/errors/isAbort';
import { UserError } from '@/foundation/errors/UserError';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { PermissionsService } from '@/network/config/PermissionsService';
import { askServer } from '@/network/changes/askServer';
import { isUnanswered } from '@/network/changes/isUnanswered';
import type { ApiService } from '@/network/rest/ApiService';
import { cancellable, type Cancellable } from '@/network/rest/cancellable';
import { path } from '@/network/rest/path';
import type { ProgressListener } from '@/network/rest/sendFile';
import type { UploadFields } from '@/network/rest/sendForm';
import { ImageManipulatorService, type WritableType } from '@/platform/ImageManipulatorService';
import type { LocalFile } from '@/platform/localFile';

import type { ImagePickerService, LibraryOptions, PickedAsset } from './ImagePickerService';
import type { MediaObject } from './MediaObject';

export interface VideoRecord {
  /** "completed" once the video is ready; missing for old ones. */
  entity?: { transcoding_status?: string };
  /** The same video in several forms. */
  sources?: { type: string; src: string }[];
}

/** What an upload has become on the server. */
export interface UploadedMedia {
  guid: string;
}

/** Room that the server has made for a video. */
interface Lease {
  presigned_url: string;
  media_type: string;
  guid: string;
}

const isWritable = (type: string): type is WritableType =>
  ['image/jpeg', 'image/png', 'image/webp'].includes(type);

/** By what the pickers and the camera say instead. */
const FULL_TYPES: Record<string, string> = {
  image: 'image/jpeg',
  'image/jpg': 'image/jpeg',
  video: 'video/mp4',
};

/** Brings pictures and videos to the server, and tells where they are. */
export class AttachmentService {
  constructor(
    private readonly api: ApiService,
    private readonly log: Pick<LogService, 'info' | 'exception'>,
    private readonly permissions: Pick<PermissionsService, 'canUploadVideo'>,
    private readonly i18n: Pick<I18nService, 't'>,
    private readonly imagePicker: Pick<ImagePickerService, 'launchCamera' | 'launchImageLibrary'>,
  ) {}

  /**
   * Makes a picture ready to leave the device: no larger than any screen shows it, and without the place
   * where it was taken, which cameras write into their files.
   */
  async processMedia<Media extends MediaObject>(media: Media): Promise<Media> {
    const { uri, width = 0, height = 0 } = media;
    const type = getFullType(media);
    // An animation would lose all but its first picture, and has no room for a place.
    if (!type.startsWith('image') || type === 'image/gif') return media;
    const scale = IMAGE_MAX_SIZE / Math.max(width, height);
    try {
      if (width && height && scale < 1) {
        const [newWidth, newHeight] = [Math.round(width * scale), Math.round(height * scale)];
        const resized = await ImageManipulatorService.resize(uri, newWidth, newHeight);
        return { ...media, ...resized, type: 'image/jpeg' };
      }
      const newType = isWritable(type) ? type : 'image/jpeg';
      return { ...media, ...(await ImageManipulatorService.redraw(uri, newType)), type: newType };
    } catch (failure) {
      this.log.exception('[AttachmentService] processMedia', failure);
      throw new UserError(this.i18n.t('uploadFailed'));
    }
  }

  /**
   * Uploads a picture or video, and tells its progress from 0 to 1. Answers with nothing if the member
   * may not upload videos, and has told them so. What is given up is deleted on the server too.
   */
  attachMedia(
    media: MediaObject,
    extraFields: UploadFields | null,
    onProgress: (fraction: number) => void,
  ): Cancellable<UploadedMedia | false> | undefined {
    const file = {
      uri: media.uri,
      type: getFullType(media),
      name: media.filename || media.fileName || 'test',
      file: media.file,
    };
    const listener: ProgressListener = ({ lengthComputable, loaded, total }) => {
      if (lengthComputable) onProgress(loaded / total);
    };
    if (!file.type.includes('video')) return this.uploadPicture(file, extraFields, listener);
    return this.permissions.canUploadVideo(true) ? this.uploadToS3(file, listener) : undefined;
  }

  /** Uploads a video. Answers false if the server has no use for it. */
  uploadToS3(file: LocalFile, onProgress?: ProgressListener): Cancellable<UploadedMedia | false> {
    return cancellable(async (canceled) => {
      try {
        return await untilAnswered(() => this.leaseAndFill(file, canceled, onProgress), canceled);
      } catch (failure) {
        if (canceled.aborted || isAbort(failure)) throw failure;
        this.log.exception('[ApiService] upload', failure);
        throw new UserError(this.i18n.t('uploadFailed'));
      }
    });
  }

  deleteMedia(guid: string): Promise<unknown> {
    return this.api.delete(path`api/v1/media/${guid}`);
  }

  /** Deletes what nobody wants any more. Should that fail, nobody needs to know. */
  discard(guid: string): void {
    this.deleteMedia(guid).catch((failure) =>
      this.log.info(`Error deleting the uploaded media ${guid}`, failure),
    );
  }

  isTranscoding(guid: string): Promise<{ transcoding: boolean }> {
    return this.api.get(path`api/v1/media/transcoding/${guid}`);
  }

  /** By the guid of the video or of its post. */
  getVideo(guid: string): Promise<VideoRecord> {
    return this.api.get(path`api/v2/media/video/${guid}`);
  }

  /** Has the member take a video; false if they took none. */
  video(): Promise<MediaObject | false> {
    return this.capture('Videos', { type: 'video/mp4', fileName: 'image.mp4' });
  }

  /** Has the member take a picture; false if they took none. */
  photo(): Promise<MediaObject | false> {
    return this.capture('Images', { type: 'image/jpeg', fileName: 'image.jpg' });
  }

  /** Has the member choose; answers with a list only if they chose several. */
  async gallery(
    type: LibraryOptions['type'] = 'Images',
    crop = false,
    maxFiles = 1,
  ): Promise<PickedAsset | PickedAsset[] | null> {
    try {
      const assets = await this.imagePicker.launchImageLibrary({ type, crop, maxFiles });
      if (!assets) return null;
      return assets.length === 1 ? assets[0]! : assets.slice(0, maxFiles);
    } catch (failure) {
      // What was chosen may lie in the cloud, out of reach.
      this.log.exception('[AttachmentService] gallery', failure);
      showNotification(this.i18n.t('cantLoad'), 'danger');
      return null;
    }
  }

  private async capture(
    type: 'Images' | 'Videos',
    description: Pick<MediaObject, 'type' | 'fileName'>,
  ): Promise<MediaObject | false> {
    const assets = await this.imagePicker.launchCamera({ type });
    return assets && { ...assets[0]!, path: assets[0]!.uri, ...description };
  }

  private uploadPicture(
    file: LocalFile,
    extraFields: UploadFields | null,
    onProgress: ProgressListener,
  ): Cancellable<UploadedMedia> {
    const upload = (canceled: AbortSignal) => {
      let isSent = false;
      const transfer = this.api.upload<UploadedMedia>(
        'api/v1/media/',
        { file },
        extraFields,
        (event) => {
          isSent = event.loaded === event.total;
          onProgress(event);
        },
      );
      // Once the server has all of it, only its answer tells what there is to delete.
      canceled.addEventListener('abort', () => isSent || transfer.cancel());
      return transfer;
    };
    return cancellable(async (canceled) => {
      const picture = await untilAnswered(() => upload(canceled), canceled);
      if (!picture) throw new CanceledError();
      if (canceled.aborted) this.discard(picture.guid);
      return picture;
    });
  }

  private async leaseAndFill(
    file: LocalFile,
    canceled: AbortSignal,
    onProgress?: ProgressListener,
  ): Promise<UploadedMedia | false> {
    const { lease } = await this.api.put<{ lease: Lease }>('api/v2/media/upload/prepare/video');
    try {
      return await this.fill(lease, file, canceled, onProgress);
    } finally {
      if (canceled.aborted) this.discard(lease.guid);
    }
  }

  private async fill(
    lease: Lease,
    file: LocalFile,
    canceled: AbortSignal,
    onProgress?: ProgressListener,
  ): Promise<UploadedMedia | false> {
    if (canceled.aborted) return false;
    const transfer = this.api.uploadToS3(lease, file, onProgress);
    canceled.addEventListener('abort', () => transfer.cancel());
    if (!(await transfer)) throw new CanceledError();
    const { media_type, guid } = lease;
    const complete = () =>
      this.api.put<{ status?: string }>(path`api/v2/media/upload/complete/${media_type}/${guid}`);
    // The server has the file: whatever becomes of this answer, it need not go out again.
    const { status } = await untilAnswered(complete, canceled);
    return status === 'success' && { guid };
  }
}

/** A line that breaks is no refusal: what was sent goes out anew once it is back. */
async function untilAnswered<Result>(
  send: () => PromiseLike<Result>,
  canceled: AbortSignal,
): Promise<Result> {
  try {
    return await send();
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure;
    return askServer(async () => {
      if (canceled.aborted) throw new CanceledError();
      return send();
    });
  }
}

function getFullType({ type }: MediaObject): string {
  const name = type.toLowerCase();
  // Of a file without an extension the pickers give the whole name, in which no request may have a smiley.
  const known = /^\w+\/[\w.+-]+$/.test(name) ? name : name.split('/')[0]!;
  return FULL_TYPES[known] ?? known;
}
