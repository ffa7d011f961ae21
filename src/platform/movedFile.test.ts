/*
 * Checks that the folder after "Application" is taken from today's cache, A1 becoming B2, while a
 * path without such a folder stays as it is.
 */
import { findMovedFile } from './movedFile';

jest.mock('expo-file-system', () => ({
  Paths: {
    cache: { uri: 'file:///var/mobile/Containers/Data/Application/B2/Library/Caches/' },
  },
}));

test.each([
  [
    'file:///var/mobile/Containers/Data/Application/A1/tmp/1.mp4',
    'file:///var/mobile/Containers/Data/Application/B2/tmp/1.mp4',
  ],
  ['file:///data/user/0/com.velms/cache/1.mp4', 'file:///data/user/0/com.velms/cache/1.mp4'],
])('%s is found after an update', (stored, found) => {
  expect(findMovedFile(stored)).toBe(found);
});
