import type * as native from './cameraPermissions';

export type * from './cameraPermissions';

const WORDS: Record<PermissionState, native.PermissionStatus> = {
  granted: 'granted',
  prompt: 'not-determined',
  denied: 'denied',
};

export const getCameraPermissions: typeof native.getCameraPermissions = async () => [
  await getStatus('microphone'),
  await getStatus('camera'),
];

export const requestCameraPermissions: typeof native.requestCameraPermissions = async () => [
  await request({ audio: true }),
  await request({ video: true }),
];

/** Only the browser itself opens its settings. */
export const openAppSettings: typeof native.openAppSettings = async () => {};

async function getStatus(name: PermissionName): Promise<native.PermissionStatus> {
  try {
    return WORDS[(await navigator.permissions.query({ name })).state];
  } catch {
    // Some browsers tell only once they are asked for the camera itself.
    return 'not-determined';
  }
}

async function request(kind: MediaStreamConstraints): Promise<native.PermissionStatus> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(kind);
    stream.getTracks().forEach((track) => track.stop());
    return 'granted';
  } catch {
    return 'denied';
  }
}
