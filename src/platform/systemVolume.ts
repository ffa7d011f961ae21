import { once } from 'es-toolkit/function/once';
import { Platform } from 'react-native';

/**
 * As soon as it is loaded, the library starts the sound of an iPhone, with options that iOS does not take for it.
 * Unless the app has said before that its sound mixes, that would end the music of other apps.
 */
const loadLibrary = once(async () => {
  if (Platform.OS === 'ios') {
    const { setAudioModeAsync } = await import('expo-audio');
    await setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'mixWithOthers' }).catch(
      () => {},
    );
  }
  return import('react-native-volume-manager');
});

/** Tells how loud the device plays, from 0 to 1, whenever the member turns it. Answers how to end that. */
export function onVolumeChange(listener: (volume: number) => void): () => void {
  const subscription = loadLibrary().then(({ addVolumeListener }) =>
    addVolumeListener(({ volume, type = 'music' }) => {
      // Android tells of ringtones and alarms too.
      if (type === 'music') listener(volume);
    }),
  );
  return () => void subscription.then((each) => each.remove());
}

/**
 * Tells when the switch on the side of an iPhone is turned, and at first if it stands on silent. Other
 * devices have none.
 */
export function onSilentSwitch(listener: (isSilent: boolean) => void): void {
  void loadLibrary().then(({ addSilentListener }) =>
    addSilentListener(({ isMuted, initialQuery }) => {
      // The library tells how it stands soon after the start, when nobody has asked for sound.
      if (isMuted || !initialQuery) listener(isMuted);
    }),
  );
}
