/*
 * Checks what goes along when a picture is saved: the member's credentials for an address below
 * that of the API, no headers for another host.
 */
import { APP_API_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { saveToGallery } from '@/platform/mediaLibrary';
import { sandboxFor } from '../../../testing/sandboxFor';

jest.mock('@/platform/mediaLibrary', () => ({ saveToGallery: jest.fn() }));

sandboxFor('ada');

test.each([
  ['of the network is asked for as the member', `${APP_API_URI}fs/v1/thumbnail/1`, true],
  ['of another host is not', 'https://elsewhere.example/1.jpg', false],
])('a picture to save %s', async (_, url, isKnown) => {
  await serviceLocator.resolve('download').downloadToGallery(url);
  // The headers are the third argument of `saveToGallery`, after the address and the file name.
  const [, , headers] = jest.mocked(saveToGallery).mock.lastCall!;
  expect(headers).toEqual(isKnown ? serviceLocator.api.buildCredentials() : undefined);
});
