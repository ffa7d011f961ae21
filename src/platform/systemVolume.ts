import { addSilentListener, addVolumeListener } from 'react-native-volume-manager';

/** Tells how loud the device plays, from 0 to 1, whenever the member turns it. Answers how to end that. */
export function onVolumeChange(listener: (volume: number) => void): () => void {
  const subscription = addVolumeListener(({ volume, type = 'music' }) => {
    // Android tells of ringtones and alarms too.
    if (type === 'music') listener(volume);
  });
  return () => subscription.remove();
}

/**
 * Tells when the switch on the side of an iPhone is turned, and at first if it stands on silent. Other
 * devices have none.
 */
export function onSilentSwitch(listener: (isSilent: boolean) => void): void {
  addSilentListener(({ isMuted, initialQuery }) => {
    // The library tells how it stands soon after the start, when nobody has asked for sound.
    if (isMuted || !initialQuery) listener(isMuted);
  });
}
