import type { CameraPermissions } from '../cameraPermissions';

/** Tests set them as the settings of the device would. */
export const allowed = { now: ['granted', 'granted'] as CameraPermissions };

export const getCameraPermissions = async () => allowed.now;
export const requestCameraPermissions = getCameraPermissions;
export const openAppSettings = async () => {};
