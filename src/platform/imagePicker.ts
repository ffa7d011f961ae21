import type { ImagePickerOptions, ImagePickerResult, PermissionStatus } from 'expo-image-picker';
import { Platform } from 'react-native';

export type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

// Loaded when a picture is first asked for.
const load = () => import('expo-image-picker');

export async function openCamera(options: ImagePickerOptions): Promise<ImagePickerResult> {
  const { launchCameraAsync, requestCameraPermissionsAsync } = await load();
  // Android's camera asks whoever has not been asked. That of iOS would fail.
  if (Platform.OS === 'ios') await requestCameraPermissionsAsync();
  return unify(await launchCameraAsync(options));
}

export async function openLibrary(options: ImagePickerOptions): Promise<ImagePickerResult> {
  const { launchImageLibraryAsync } = await load();
  return unify(
    await launchImageLibraryAsync({
      ...options,
      // An iPhone that is short of room has moved its videos into the cloud.
      shouldDownloadFromNetwork: true,
      // Several pictures otherwise come in any order.
      orderedSelection: options.allowsMultipleSelection,
      // Nobody reads it, and for that of a picture that is cut an iPhone asks to see all photos.
      exif: false,
    }),
  );
}

export async function getCameraPermission(): Promise<`${PermissionStatus}`> {
  return (await (await load()).getCameraPermissionsAsync()).status;
}

export async function requestCameraPermission(): Promise<`${PermissionStatus}`> {
  return (await (await load()).requestCameraPermissionsAsync()).status;
}

/** Durations in milliseconds, and sizes as the member sees them. */
function unify(result: ImagePickerResult): ImagePickerResult {
  if (!result.assets) return result;
  const assets = result.assets.map((asset) => ({
    ...asset,
    // Android has turned the size of what was stored on its side. What it also tells of that would turn it back.
    exif: undefined,
    rotation: undefined,
    // Browsers give it in seconds.
    duration: asset.duration && asset.duration * (Platform.OS === 'web' ? 1000 : 1),
  }));
  return { ...result, assets };
}
