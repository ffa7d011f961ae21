import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { UploadFields } from '@/network/rest/sendForm';

import { isVideo, type MediaObject } from '../services/MediaObject';
import { AttachmentStore } from './AttachmentStore';

const USUAL_LICENSE = 'all-rights-reserved';

/** The media of a post in their order: a few pictures, or one video. */
export class MultiAttachmentStore {
  attachments: AttachmentStore[] = [];
  license = USUAL_LICENSE;

  constructor(readonly max = 4) {
    makeAutoObservable(this, { max: false });
  }

  get hasAttachment(): boolean {
    return this.length > 0;
  }

  get uploading(): boolean {
    return this.attachments.some(({ uploading }) => uploading);
  }

  /** The server lacks some of the media. The post would be published without them. */
  get isPending(): boolean {
    return this.attachments.some(({ isPending }) => isPending);
  }

  /** Waiting will not help: one of the media has to be removed or chosen again. */
  get hasFailed(): boolean {
    return this.attachments.some(({ hasFailed }) => hasFailed);
  }

  get length(): number {
    return this.attachments.length;
  }

  /** Answers false if the medium was refused or given up. Fails after it has told the member why. */
  async attachMedia(
    media: MediaObject,
    extraFields: UploadFields | null = null,
    allowDuplicate = false,
  ): Promise<AttachmentStore | false> {
    const { i18n } = serviceLocator;
    if (this.length >= this.max) {
      if (media.type.startsWith('image')) showNotification(i18n.t('capture.max4Images'));
      return false;
    }
    if (this.hasAttachment && [media, ...this.attachments].some(isVideo)) {
      showNotification(i18n.t('capture.onlyMultiImage'));
      return false;
    }
    if (!allowDuplicate && this.mediaExists(media)) return false;

    const slot = this.addAttachment();
    try {
      await slot.attachMedia(media, extraFields);
      return slot.hasAttachment && slot;
    } finally {
      if (!slot.hasAttachment) this.removeAttachment(slot);
    }
  }

  get(index: number): AttachmentStore | undefined {
    return this.attachments[index];
  }

  /** Empty for one that the server does not have. */
  getAttachmentGuids(): string[] {
    return this.attachments.map(({ guid }) => guid);
  }

  /** Adds room for a medium; `ephemeral` as in AttachmentStore. */
  addAttachment(ephemeral = true): AttachmentStore {
    const slot = new AttachmentStore(ephemeral);
    this.attachments.push(slot);
    return slot;
  }

  mediaExists({ assetId, path, uri }: MediaObject): boolean {
    return this.attachments.some((slot) => {
      if (assetId) return slot.assetId === assetId;
      return path ? slot.path === path : slot.uri === uri;
    });
  }

  removeMedia(slot: AttachmentStore): void {
    slot.cancelOrDelete();
    this.removeAttachment(slot);
  }

  removeAttachment(slot: AttachmentStore): void {
    this.attachments = this.attachments.filter((other) => other !== slot);
  }

  setLicense(license: string): void {
    this.license = license;
  }

  /** After a post is published its media belong to it, and must stay. */
  clear(deleteUploads = true): void {
    this.attachments.forEach((slot) => slot.delete(deleteUploads));
    this.attachments = [];
    this.license = USUAL_LICENSE;
  }
}
