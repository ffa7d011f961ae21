import { Platform } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserError } from '@/foundation/errors/UserError';
import {
  getCameraPermission,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  openCamera,
  openLibrary,
  requestCameraPermission,
} from '@/platform/imagePicker';

export interface PickedAsset extends Omit<ImagePickerAsset, 'type'> {
  /** "image" or "video". */
  type: string;
  /** Such as "image/jpg". */
  mime: string;
}

interface PickOptions {
  type?: 'Images' | 'Videos' | 'All';
  /** Lets the member cut the picture. */
  crop?: boolean;
  /** Of the cut, such as [15, 6]. */
  aspect?: [number, number];
}

export interface CameraOptions extends PickOptions {
  /** Opens the camera that looks at the member. */
  front?: boolean;
}

export interface LibraryOptions extends PickOptions {
  maxFiles?: number;
}

const MEDIA_TYPES = {
  Images: ['images'],
  Videos: ['videos'],
  All: ['images', 'videos'],
} satisfies Record<string, ImagePickerOptions['mediaTypes']>;

/** As the camera notes pictures that it stores lying on their side. */
const SIDEWAYS_ORIENTATIONS = [6, 8];

/** Has the member take or choose pictures and videos. */
export class ImagePickerService {
  /** Asks again whoever has denied it. One who was never asked is asked by the camera itself. */
  async checkCameraPermissions(): Promise<boolean> {
    if ((await getCameraPermission()) !== 'denied') return true;
    return (await requestCameraPermission()) !== 'denied';
  }

  /** Answers false when nothing was taken. */
  async launchCamera({ front, ...options }: CameraOptions = {}): Promise<PickedAsset[] | false> {
    await this.checkCameraPermissions();
    try {
      return this.read(
        await openCamera({
          ...toPlatformOptions(options),
          ...(front && { cameraType: 'front' as ImagePickerOptions['cameraType'] }),
        }),
      );
    } catch (failure) {
      if ((await getCameraPermission()) !== 'denied') throw failure;
      // The library's words are for developers.
      throw new UserError(serviceLocator.i18n.t('capture.blockedVelms'));
    }
  }

  /** Answers false when nothing was chosen. */
  async launchImageLibrary({ maxFiles = 1, ...options }: LibraryOptions = {}): Promise<
    PickedAsset[] | false
  > {
    return this.read(
      await openLibrary({
        ...toPlatformOptions(options),
        allowsMultipleSelection: maxFiles > 1,
        selectionLimit: maxFiles,
      }),
    );
  }

  addMime(assets: readonly ImagePickerAsset[]): PickedAsset[] {
    return assets.map((asset) => {
      const type = asset.type ?? 'image';
      return {
        ...asset,
        type,
        mime: `${type}/${getExtension(asset)}`,
        ...(isSideways(asset) && { width: asset.height, height: asset.width }),
      };
    });
  }

  private read({ assets }: ImagePickerResult): PickedAsset[] | false {
    return assets?.length ? this.addMime(assets) : false;
  }
}

function toPlatformOptions({ type = 'Images', crop = false, aspect }: PickOptions) {
  return { mediaTypes: MEDIA_TYPES[type], allowsEditing: crop, aspect, quality: 1 };
}

function getExtension({ fileName, uri }: ImagePickerAsset): string {
  const name = fileName || uri.split('/').at(-1) || '';
  return name.split('.').at(-1) || 'jpg';
}

function isSideways(asset: ImagePickerAsset & { rotation?: number | null }): boolean {
  const orientation: unknown = asset.exif?.Orientation;
  return (
    (Platform.OS === 'android' && SIDEWAYS_ORIENTATIONS.includes(Number(orientation))) ||
    Math.abs(asset.rotation ?? 0) === 90
  );
}
