import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { isUserError } from '@/foundation/errors/UserError';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { Cancellable } from '@/network/rest/cancellable';
import type { UploadFields } from '@/network/rest/sendForm';
import { showAlert } from '@/platform/alert';
import { discardFile } from '@/platform/localFile';

import type { UploadedMedia } from '../services/AttachmentService';
import type { MediaObject } from '../services/MediaObject';

/** Room for one picture or video, which is uploaded while the member goes on writing. */
export class AttachmentStore {
  hasAttachment = false;
  /** The transfer is running. Before it, a picture may still be scaled: see `isPending`. */
  uploading = false;
  /** The server had no use for the medium, which is still held but will never have a guid. */
  hasFailed = false;
  /** From 0 to 1. */
  progress = 0;
  uri = '';
  type = '';
  width = 1;
  height = 1;
  assetId = '';
  path = '';
  filename = '';
  /** By which the server knows the medium, once it has it. */
  guid = '';

  private upload?: Cancellable<UploadedMedia | false>;
  /** Changes whenever the slot gets or loses its medium, so that late news of another are known. */
  private turn = 0;

  /** `ephemeral`: the medium was uploaded here, and belongs to no post or comment yet. */
  constructor(public ephemeral = true) {
    makeAutoObservable<this, 'upload' | 'turn'>(this, { upload: false, turn: false });
  }

  /** Holds a medium that the server does not have, or not yet. Nothing can be sent with it. */
  get isPending(): boolean {
    return this.hasAttachment && !this.guid;
  }

  /**
   * Takes a medium in place of what was there. Answers with its guid once the server has it, and with
   * nothing if it was refused or given up. Fails after it has told the member why.
   */
  async attachMedia(
    media: MediaObject,
    extraFields: UploadFields | null = null,
  ): Promise<string | undefined> {
    if (!this.validate(media)) return undefined;
    this.delete();
    this.hold(media);
    const { turn } = this;
    try {
      const guid = await this.send(media, extraFields);
      if (turn !== this.turn) return undefined;
      this.setGuid(guid);
      return guid;
    } catch (failure) {
      if (turn !== this.turn) return undefined;
      this.clear();
      // The account is no longer the one that attached it.
      if (isAbort(failure)) return undefined;
      if (!isUserError(failure)) showFailure(failure);
      throw failure;
    } finally {
      if (turn === this.turn) this.setUploading(false);
    }
  }

  /** Refuses videos that are longer than the network allows, and says so. */
  validate({ duration }: Pick<MediaObject, 'duration'>): boolean {
    const longest = serviceLocator.config.settings?.max_video_length;
    if (!duration || !longest || duration <= longest * 1000) return true;
    const { i18n } = serviceLocator;
    showAlert(i18n.t('sorry'), i18n.t('attachment.tooLong', { minutes: longest / 60 }));
    return false;
  }

  cancelCurrentUpload(): void {
    if (this.uploading) this.clear();
  }

  /** Empties the slot at once, whatever becomes of the upload. The copy on the phone goes in any case. */
  delete(deleteOnServer = true): void {
    const { guid, ephemeral, uri } = this;
    this.clear();
    // The pickers and the camera leave one, and a long video may be as large as all other apps.
    if (uri.startsWith('file:')) void discardFile(uri);
    if (guid && ephemeral && deleteOnServer) serviceLocator.resolve('attachment').discard(guid);
  }

  /** Gives up what was uploaded here; what a post already has stays. */
  cancelOrDelete(deleteOnServer = true): void {
    if (this.uploading || this.ephemeral) this.delete(deleteOnServer);
  }

  /** Shows what a post or comment already has. It is not deleted with the slot. */
  setMedia(type: string, guid: string, uri = '', width = 0, height = 0): void {
    this.clear();
    Object.assign(this, { type, guid, uri, width, height });
    this.hasAttachment = guid !== '';
    this.ephemeral = false;
  }

  setProgress(progress: number): void {
    this.progress = progress;
  }

  setUploading(uploading: boolean): void {
    this.uploading = uploading;
  }

  setHasAttachment(hasAttachment: boolean): void {
    this.hasAttachment = hasAttachment;
  }

  /** Lets go of the medium. One that has not arrived on the server never will. */
  clear(): void {
    this.turn++;
    this.upload?.cancel();
    this.upload = undefined;
    this.hasAttachment = false;
    this.uploading = false;
    this.hasFailed = false;
    this.progress = 0;
    this.guid = '';
    this.type = '';
    this.uri = '';
  }

  private hold({ uri, type, width, height, assetId, path, ...media }: MediaObject): void {
    this.hasAttachment = true;
    this.ephemeral = true;
    this.uri = uri;
    this.type = type;
    this.width = width ?? 1;
    this.height = height ?? 1;
    this.assetId = assetId ?? '';
    this.path = path ?? '';
    this.filename = media.filename || media.fileName || '';
  }

  private setGuid(guid = ''): void {
    this.guid = guid;
    this.upload = undefined;
  }

  private fail(): void {
    this.hasFailed = true;
    showFailure();
  }

  private async send(
    media: MediaObject,
    extraFields: UploadFields | null,
  ): Promise<string | undefined> {
    const { turn } = this;
    const { session } = serviceLocator;
    const account = session.guid;
    const service = serviceLocator.resolve('attachment');
    const prepared = await service.processMedia(media);
    if (turn !== this.turn) return undefined;
    if (account === session.guid) {
      this.upload = service.attachMedia(prepared, extraFields, (progress) => {
        if (turn === this.turn) this.setProgress(progress);
      });
    }
    if (!this.upload) {
      this.clear();
      return undefined;
    }
    this.setUploading(true);
    const uploaded = await this.upload;
    if (uploaded) return uploaded.guid;
    if (turn === this.turn) this.fail();
    return undefined;
  }
}

function showFailure(failure?: unknown): void {
  const message = failure instanceof Error && failure.message;
  showNotification(message || serviceLocator.i18n.t('uploadFailed'));
}
