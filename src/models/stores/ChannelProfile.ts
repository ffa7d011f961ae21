import { omitBy } from 'es-toolkit/object/omitBy';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import { isUndefined } from 'es-toolkit/predicate/isUndefined';
import { action, computed, makeObservable, observable } from 'mobx';
import { Platform } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import type { PickedAsset } from '@/media/services/ImagePickerService';
import { deliver } from '@/network/changes/deliver';
import type { ProgressListener } from '@/network/rest/sendFile';
import type { LocalFile } from '@/platform/localFile';
import type { ProfileChanges } from '../services/ChannelService';

export type ProfilePicture = 'avatar' | 'banner';

/** What a member changes about their own channel: its pictures and its texts. For one screen. */
export class ChannelProfile {
  /** From 0 to 1. */
  avatarProgress = 0;
  bannerProgress = 0;
  /** Of the picture chosen last, which shows at once; empty if the server did not take it. */
  avatarPath = '';
  /** Pictures and texts may be on their way at the same time. */
  private running = 0;

  constructor() {
    makeObservable<this, 'running'>(this, {
      avatarProgress: observable,
      bannerProgress: observable,
      avatarPath: observable,
      running: observable,
      uploading: computed,
      setIsUploading: action,
      setProgress: action,
      setAvatarPath: action,
    });
  }

  /** A picture or the texts are on their way. */
  get uploading(): boolean {
    return this.running > 0;
  }

  setIsUploading(isUploading: boolean): void {
    this.running = Math.max(0, this.running + (isUploading ? 1 : -1));
  }

  setProgress(progress: number, kind: ProfilePicture): void {
    if (kind === 'avatar') this.avatarProgress = progress;
    else this.bannerProgress = progress;
  }

  setAvatarPath(path: string): void {
    this.avatarPath = path;
  }

  /** Answers false when the member has chosen no picture. */
  async upload(
    kind: ProfilePicture,
    fromCamera = false,
    onPicked?: (picture: PickedAsset) => void,
  ): Promise<boolean> {
    const picture = await pickPicture(kind, fromCamera);
    if (!picture) return false;
    onPicked?.(picture);
    const { uri, mime, fileName } = picture;
    this.setIsUploading(true);
    this.setAvatarPath(uri);
    try {
      const prepared = await serviceLocator
        .resolve('attachment')
        .processMedia({ ...picture, type: mime });
      const file = { ...prepared, name: fileName || `${kind}.jpg` };
      await sendPicture(kind, file, (event) => this.setProgress(event.loaded / event.total, kind));
      await this.showPicture();
      return true;
    } catch (failure) {
      this.setAvatarPath('');
      throw failure;
    } finally {
      this.setProgress(0, kind);
      this.setIsUploading(false);
    }
  }

  /** Fails when the server does not take the changes. */
  async save(changes: ProfileChanges): Promise<void> {
    const service = serviceLocator.resolve('channel');
    const sent = omitBy(changes, isUndefined);
    this.setIsUploading(true);
    try {
      await deliver(
        () => service.save(sent),
        async () => {
          const { channel } = await service.load('me');
          // The server sends this text escaped.
          const briefdescription = decodeText(String(channel.briefdescription));
          const held: Record<string, unknown> = { ...channel, briefdescription };
          const isSaved = Object.entries(sent).every(([name, value]) => isEqual(held[name], value));
          return isSaved ? {} : undefined;
        },
      );
      // One of them asks for what a profile still lacks.
      void serviceLocator.resolve('inFeedNotices').load();
    } finally {
      this.setIsUploading(false);
    }
  }

  /** The server has a new picture. */
  protected async showPicture(): Promise<void> {}
}

async function sendPicture(
  kind: ProfilePicture,
  file: LocalFile,
  onProgress: ProgressListener,
): Promise<void> {
  const service = serviceLocator.resolve('channel');
  const { icontime } = serviceLocator.session.getUser();
  await deliver<unknown>(
    () => service.upload(kind, file, onProgress),
    async () => {
      const { channel } = await service.load('me');
      return String(channel.icontime) !== String(icontime) || undefined;
    },
  );
}

async function pickPicture(
  kind: ProfilePicture,
  fromCamera: boolean,
): Promise<PickedAsset | undefined> {
  const picker = serviceLocator.resolve('imagePicker');
  const isBanner = kind === 'banner';
  const aspect: [number, number] = isBanner ? [15, 6] : [1, 1];
  // iOS cuts squares only.
  const crop = !isBanner || Platform.OS !== 'ios';
  const pictures = await (fromCamera
    ? picker.launchCamera({ crop, aspect, front: true })
    : picker.launchImageLibrary({ crop, aspect }));
  return pictures ? pictures[0] : undefined;
}
