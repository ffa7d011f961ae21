import type { Orientation as NativeOrientation } from './orientation';

const doNothing = () => Promise.resolve();

/** A browser turns its window only while it fills the whole screen. */
export const Orientation: typeof NativeOrientation = {
  lockPortrait: doNothing,
  lockLandscape: doNothing,
  unlock: doNothing,
  reset: doNothing,
};
