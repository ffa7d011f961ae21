import type { ImagePickerOptions, ImagePickerResult, PermissionStatus } from 'expo-image-picker';

export type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

// Loaded when a picture is first asked for.
const load = () => import('expo-image-picker');

export async function openCamera(options: ImagePickerOptions): Promise<ImagePickerResult> {
  return (await load()).launchCameraAsync(options);
}

export async function openLibrary(options: ImagePickerOptions): Promise<ImagePickerResult> {
  return (await load()).launchImageLibraryAsync(options);
}

export async function getCameraPermission(): Promise<`${PermissionStatus}`> {
  return (await (await load()).getCameraPermissionsAsync()).status;
}

export async function requestCameraPermission(): Promise<`${PermissionStatus}`> {
  return (await (await load()).requestCameraPermissionsAsync()).status;
}
