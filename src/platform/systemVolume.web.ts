import type * as native from './systemVolume';

/** A page is told nothing of the device's volume. */
export const onVolumeChange: typeof native.onVolumeChange = () => () => undefined;
export const onSilentSwitch: typeof native.onSilentSwitch = () => undefined;
