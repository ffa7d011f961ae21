/*
 * The fake camera is launched with the permission status of that moment, so its argument shows the
 * order: `granted` if the request came first, `undetermined` if not.
 */
import { Platform } from 'react-native';

import { openCamera } from './imagePicker';

let mockStatus = 'undetermined';
const mockLaunch = jest.fn().mockResolvedValue({ canceled: true, assets: null });
jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: () => Promise.resolve({ status: (mockStatus = 'granted') }),
  launchCameraAsync: () => mockLaunch(mockStatus),
}));

test('on iOS the member is asked for the camera before it opens', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await openCamera({});
  expect(mockLaunch).toHaveBeenCalledWith('granted');
});
