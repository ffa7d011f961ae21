import { addSilentListener, addVolumeListener } from 'react-native-volume-manager';

jest.unmock('./systemVolume');
jest.mock('react-native-volume-manager', () => ({
  addSilentListener: jest.fn(),
  addVolumeListener: jest.fn(),
}));

test('turning down the ringtone does not change how loud the device plays', async () => {
  const { onVolumeChange } = await import('./systemVolume');
  const listener = jest.fn();
  onVolumeChange(listener);
  const report = jest.mocked(addVolumeListener).mock.lastCall![0];
  report({ volume: 0.2, type: 'ring' });
  report({ volume: 0.4, type: 'music' });
  report({ volume: 0.6 });
  expect(listener.mock.calls).toEqual([[0.4], [0.6]]);
});

test('an iPhone that starts with its sound on has not been asked for it', async () => {
  const { onSilentSwitch } = await import('./systemVolume');
  const listener = jest.fn();
  onSilentSwitch(listener);
  const report = jest.mocked(addSilentListener).mock.lastCall![0];
  report({ isMuted: false, initialQuery: true });
  expect(listener).not.toHaveBeenCalled();
  report({ isMuted: true, initialQuery: false });
  report({ isMuted: false, initialQuery: false });
  report({ isMuted: true, initialQuery: true });
  expect(listener.mock.calls).toEqual([[true], [false], [true]]);
});
