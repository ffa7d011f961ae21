import type { CameraPermissions, PermissionStatus } from '../cameraPermissions';

/** Tests set them as the settings of the device would. */
export const allowed = { now: ['granted', 'granted'] as CameraPermissions };

export const getCameraPermissions = async () => allowed.now;
/** The member allows all that they have not been asked for. */
export const requestCameraPermissions = async () => {
  const [microphone, camera] = allowed.now;
  const answer = (status: PermissionStatus) => (status === 'not-determined' ? 'granted' : status);
  return (allowed.now = [answer(microphone), answer(camera)]);
};
export const openAppSettings = async () => {};
