/*
 * Tests the picker service over a mocked `expo-image-picker`, whose results and camera permission
 * are set by the tests. Type and size are checked on `addMime` directly, the rest through the
 * launch functions.
 */
import '@/registerServices';

import { collectToasts } from '../../../testing/collectToasts';
import { ImagePickerService } from './ImagePickerService';

const toasts = collectToasts();
const mockLaunch = jest.fn();
let mockStatus = 'granted';
// Jest moves this call above the imports, and lets the factory use outer variables only if their
// names start with "mock". They are read inside functions, so a test can still change them.
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => ({ status: mockStatus }),
  launchCameraAsync: () => mockLaunch(),
  launchImageLibraryAsync: () => mockLaunch(),
  requestCameraPermissionsAsync: async () => ({ status: mockStatus }),
}));

// What follows the last dot is kept as written, and a name without a dot is taken whole. A quarter
// turn either way swaps 40 by 30 into 30 by 40.
test.each([
  ['a file name', { uri: 'file:///1', fileName: 'sun.set.JPG' }, 'image/JPG', [40, 30]],
  ['an address alone', { uri: 'file:///a/clip.mp4', type: 'video' }, 'video/mp4', [40, 30]],
  ['a name without a dot', { uri: 'file:///a/photo' }, 'image/photo', [40, 30]],
  ['a picture on its side', { uri: 'file:///a.png', rotation: -90 }, 'image/png', [30, 40]],
  [
    'one whose camera noted it',
    { uri: 'file:///a.png', exif: { Orientation: 6 } },
    'image/png',
    [30, 40],
  ],
])('tells type and size from %s', (_, asset, mime, [width, height]) => {
  const picked = { type: 'image', width: 40, height: 30, ...asset } as const;
  const [read] = new ImagePickerService().addMime([picked as never]);
  expect(read).toMatchObject({ mime, width, height });
});

test.each([
  ['photo', { type: 'image', exif: { Orientation: 6 } }],
  ['video', { type: 'video', rotation: 90 }],
])('a %s that an Android phone has stored on its side stays upright', async (_, notes) => {
  // Already upright, so width and height must come back unswapped in spite of the notes.
  const seen = { uri: 'file:///1.jpg', width: 3000, height: 4000 };
  mockLaunch.mockResolvedValueOnce({ canceled: false, assets: [{ ...seen, ...notes }] });
  const [picked] = (await new ImagePickerService().launchImageLibrary()) || [];
  expect(picked).toMatchObject(seen);
});

test('whoever does not let the app use the camera is told where to allow it', async () => {
  const failure = new Error("Calling the 'launchCameraAsync' function has failed");
  mockLaunch.mockRejectedValue(failure);
  await expect(new ImagePickerService().launchCamera()).rejects.toBe(failure);
  // While the permission is granted, the error passes through as it is and no toast appears.
  expect(toasts).toEqual([]);
  // Nothing sets this back, so a test added below would start with the camera denied.
  mockStatus = 'denied';
  await expect(new ImagePickerService().launchCamera()).rejects.not.toBe(failure);
  expect(toasts).toEqual([expect.stringContaining('device settings')]);
});
