import { makeAutoObservable, runInAction } from 'mobx';
import { Platform } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { PickedAsset } from '@/media/services/ImagePickerService';
import type { ProfileChanges } from '@/models/services/ChannelService';

export type ProfilePicture = 'avatar' | 'banner';

/** What a member changes about their own channel: its pictures and its texts. For one screen. */
export function createChannelProfile() {
  return makeAutoObservable(
    {
      /** A picture or the texts are on their way. */
      uploading: false,
      /** From 0 to 1. */
      avatarProgress: 0,
      bannerProgress: 0,
      /** Of the picture on its way, which shows until the server has it. */
      avatarPath: '',

      setIsUploading(isUploading: boolean) {
        this.uploading = isUploading;
      },

      setProgress(progress: number, kind: ProfilePicture) {
        if (kind === 'avatar') this.avatarProgress = progress;
        else this.bannerProgress = progress;
      },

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
        runInAction(() => {
          this.uploading = true;
          this.avatarPath = uri;
        });
        try {
          const prepared = await serviceLocator
            .resolve('attachment')
            .processMedia({ ...picture, type: mime });
          const file = { ...prepared, name: fileName || `${kind}.jpg` };
          await serviceLocator
            .resolve('channel')
            .upload(kind, file, (event) => this.setProgress(event.loaded / event.total, kind));
          return true;
        } catch (failure) {
          runInAction(() => {
            this.avatarPath = '';
          });
          throw failure;
        } finally {
          this.setProgress(0, kind);
          this.setIsUploading(false);
        }
      },

      /** Fails when the server does not take the changes. */
      async save(changes: ProfileChanges): Promise<void> {
        this.uploading = true;
        try {
          await serviceLocator.resolve('channel').save(changes);
        } finally {
          this.setIsUploading(false);
        }
      },
    },
    {},
    { autoBind: true },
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
