import type { ImagePickerOptions, ImagePickerResult, PermissionStatus } from 'expo-image-picker';
import { Platform } from 'react-native';

export type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

// Loaded when a picture is first asked for.
const load = () => import('expo-image-picker');

export async function openCamera(options: ImagePickerOptions): Promise<ImagePickerResult> {
  const { launchCameraAsync, requestCameraPermissionsAsync } = await load();
  // Android's camera asks whoever has not been asked. That of iOS would fail.
  if (Platform.OS === 'ios') await requestCameraPermissionsAsync();
  return withMilliseconds(await launchCameraAsync(options));
}

export async function openLibrary(options: ImagePickerOptions): Promise<ImagePickerResult> {
  return withMilliseconds(await (await load()).launchImageLibraryAsync(options));
}

export async function getCameraPermission(): Promise<`${PermissionStatus}`> {
  return (await (await load()).getCameraPermissionsAsync()).status;
}

export async function requestCameraPermission(): Promise<`${PermissionStatus}`> {
  return (await (await load()).requestCameraPermissionsAsync()).status;
}

/** Browsers give the duration of a video in seconds. */
function withMilliseconds(result: ImagePickerResult): ImagePickerResult {
  if (Platform.OS !== 'web' || !result.assets) return result;
  const assets = result.assets.map((asset) => ({
    ...asset,
    duration: asset.duration && asset.duration * 1000,
  }));
  return { ...result, assets };
}
