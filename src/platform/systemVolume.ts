import { addSilentListener, addVolumeListener } from 'react-native-volume-manager';

/** Tells how loud the device plays, from 0 to 1, whenever the member turns it. Answers how to end that. */
export function onVolumeChange(listener: (volume: number) => void): () => void {
  const subscription = addVolumeListener(({ volume, type = 'music' }) => {
    // Android tells of ringtones and alarms too.
    if (type === 'music') listener(volume);
  });
  return () => subscription.remove();
}

/** Tells how the switch on the side of an iPhone stands. Other devices have none. */
export function onSilentSwitch(listener: (isSilent: boolean) => void): void {
  addSilentListener(({ isMuted }) => listener(isMuted));
}
