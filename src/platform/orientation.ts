import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

/** How the screen may be turned; it stays so until the next call. */
export const Orientation = {
  lockPortrait: () => lockAsync(OrientationLock.PORTRAIT_UP),
  lockLandscape: () => lockAsync(OrientationLock.LANDSCAPE),
  /** Follows the device. */
  unlock: unlockAsync,
};
