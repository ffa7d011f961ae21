import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

import { isIpad } from './application';

/** How the screen may be turned; it stays so until the next call. */
export const Orientation = {
  lockPortrait: () => lockAsync(OrientationLock.PORTRAIT_UP),
  lockLandscape: () => lockAsync(OrientationLock.LANDSCAPE),
  /** Follows the device. */
  unlock: unlockAsync,
  /** As most of the app is held: upright, but an iPad any way round. */
  reset: () => (isIpad ? Orientation.unlock() : Orientation.lockPortrait()),
};
