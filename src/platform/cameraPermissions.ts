import { Linking } from 'react-native';
import { type PermissionStatus as SystemStatus, VisionCamera } from 'react-native-vision-camera';

/** "denied" and "restricted" can be changed in the settings of the device alone. */
export type PermissionStatus = 'granted' | 'not-determined' | 'denied' | 'restricted';

export type CameraPermissions = readonly [microphone: PermissionStatus, camera: PermissionStatus];

export async function getCameraPermissions(): Promise<CameraPermissions> {
  const { microphonePermissionStatus, cameraPermissionStatus } = VisionCamera;
  return [translate(microphonePermissionStatus), translate(cameraPermissionStatus)];
}

/** Asks the member for one after the other. On Android they may be asked again after a first refusal. */
export async function requestCameraPermissions(): Promise<CameraPermissions> {
  await VisionCamera.requestMicrophonePermission();
  await VisionCamera.requestCameraPermission();
  return getCameraPermissions();
}

/** Opens the page of the app in the settings of the device. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

const translate = (status: SystemStatus) => (status === 'authorized' ? 'granted' : status);
