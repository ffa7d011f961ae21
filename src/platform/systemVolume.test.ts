/*
 * Checks which reports of the volume and the silent switch reach the app's listeners, and that on
 * iOS the audio mode is set before the volume library loads. Both libraries are mocked. The first
 * two tests take the callback last handed to a mock and call it with made-up reports; the last one
 * looks at the order of loading.
 */
import { addSilentListener, addVolumeListener } from 'react-native-volume-manager';

jest.unmock('./systemVolume');
let mockMixes = false;
let mockMusicEnds = false;
jest.mock('expo-audio', () => ({
  async setAudioModeAsync({ interruptionMode }: { interruptionMode: string }) {
    mockMixes = interruptionMode === 'mixWithOthers';
  },
}));
jest.mock('react-native-volume-manager', () => {
  // This factory runs when the library is imported, so it records whether mixing had been set by
  // then.
  mockMusicEnds = !mockMixes;
  return { addSilentListener: jest.fn(), addVolumeListener: jest.fn(() => ({ remove() {} })) };
});

const settle = () => new Promise(setImmediate);

test('turning down the ringtone does not change how loud the device plays', async () => {
  const { onVolumeChange } = await import('./systemVolume');
  const listener = jest.fn();
  onVolumeChange(listener);
  await settle();
  const report = jest.mocked(addVolumeListener).mock.lastCall![0];
  // Of these three only 0.4 and 0.6 get through: `ring` is dropped, and a report without a type
  // counts as music.
  report({ volume: 0.2, type: 'ring' });
  report({ volume: 0.4, type: 'music' });
  report({ volume: 0.6 });
  expect(listener.mock.calls).toEqual([[0.4], [0.6]]);
});

test('an iPhone that starts with its sound on has not been asked for it', async () => {
  const { onSilentSwitch } = await import('./systemVolume');
  const listener = jest.fn();
  onSilentSwitch(listener);
  await settle();
  const report = jest.mocked(addSilentListener).mock.lastCall![0];
  report({ isMuted: false, initialQuery: true });
  expect(listener).not.toHaveBeenCalled();
  report({ isMuted: true, initialQuery: false });
  report({ isMuted: false, initialQuery: false });
  // Silence is told even by the initial query; only sound that is on at that moment is held back.
  report({ isMuted: true, initialQuery: true });
  expect(listener.mock.calls).toEqual([[true], [false], [true]]);
});

test('the music of an iPhone goes on while this app starts', async () => {
  // The module loads its library once and reads `Platform.OS` as it does so, which calls for a
  // fresh copy. React Native is imported after the reset, so that the replaced property is on the
  // object that the fresh copy sees.
  jest.resetModules();
  const { Platform } = await import('react-native');
  jest.replaceProperty(Platform, 'OS', 'ios');
  const { onSilentSwitch } = await import('./systemVolume');
  onSilentSwitch(() => {});
  await settle();
  expect([mockMixes, mockMusicEnds]).toEqual([true, false]);
});
