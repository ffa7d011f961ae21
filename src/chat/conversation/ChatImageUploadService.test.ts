/*
 * Tests the upload of chat pictures at two levels. The table checks with a fake api which path and
 * file description are sent, and the last test runs the registered service against the sandbox
 * while the account changes.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { lendBrowserFiles } from '../../../testing/lendBrowserFiles';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { ChatImageUploadService } from './ChatImageUploadService';

// Replaces the native file access with the browser's, which suits the file object that the last
// test lends.
jest.mock('@/platform/localFile', () => jest.requireActual('@/platform/localFile.web'));

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

const sandbox = sandboxFor('ada');

// A full type passes unchanged, while the bare word "image" is sent as JPEG.
test.each([
  ['image/png', 'image/png'],
  ['image', 'image/jpeg'],
])('%s is sent as %s', async (type, sent) => {
  const upload = jest.fn().mockResolvedValue({ status: 'success' });
  await new ChatImageUploadService({ upload }).upload({ uri: 'file:///a', type }, '1/../2');
  const file = { uri: 'file:///a', type: sent, name: 'test', file: undefined };
  // The slashes of the guid arrive encoded, so "1/../2" stays one segment and cannot lead to
  // another path.
  expect(upload).toHaveBeenCalledWith('api/v3/chat/image/upload/1%2F..%2F2', { file });
});

test('a picture that is on its way arrives also when another account takes over', async () => {
  const { chats, members } = sandbox.state;
  const [ada = '', mateo = ''] = ['ada', 'mateo'].map((name) => members.lookUp(name)!.guid);
  const { guid } = chats.create(ada, [mateo]);
  const file = lendBrowserFiles(sandbox.url)(PICTURE);
  const path = `api/v3/chat/image/upload/${guid}`;
  // The delay keeps the upload open long enough for the other account to sign in meanwhile.
  sandbox.faults.add({ path, delay: 500 });

  const upload = serviceLocator
    .resolve('chatImageUpload')
    .upload({ uri: 'blob:picture', type: 'image/png', file }, guid);
  // The request must have reached the server before the switch; otherwise the test could pass or
  // fail for an upload that had not yet begun.
  await waitFor(() => expect(sandbox.requests.map((each) => each.path)).toContain(path));
  await signIn('hana');
  expect(await upload).toMatchObject({ status: 'success' });
  // The message must belong to the account that began the upload, not to the one signed in when it
  // ended.
  const picture = { senderGuid: ada, image_guid: expect.any(String) };
  expect(chats.messagesOf(guid).at(-1)).toMatchObject(picture);
});
