/*
 * Sends files through the client to the sandbox as a browser would, with the web module for local
 * files. The tests cover an upload by form, a put to a leased address, failures, and giving up.
 * They share one client, signed in once, and one file whose content beforeAll supplies.
 */
import { statSync } from 'node:fs';

import { lendBrowserFiles } from '../../../testing/lendBrowserFiles';
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';

import type { LocalFile } from '@/platform/localFile';

// The mock holds for everything that imports the module, putFile and sendForm included, so the
// whole way of an upload reads files as the web does.
jest.mock('@/platform/localFile', () => jest.requireActual('@/platform/localFile.web'));

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);
/** How long a token holds, in milliseconds: long enough for a busy machine. */
const ACCESS = 5000;

const file: LocalFile = { uri: 'blob:picture', type: 'image/png', name: 'dot.png' };

/**
 * The sandbox counts in seconds, the timer below in milliseconds.
 */
const sandbox = openSandbox({ accessSeconds: ACCESS / 1000 });
let client: ReturnType<typeof startClient>;

beforeAll(async () => {
  client = startClient();
  // The content is added to the shared object only here, and the tests that copy or pass it depend
  // on this step.
  file.file = lendBrowserFiles(sandbox.url)(PICTURE);

  await client.session.init();
  await client.auth.login('ada', 'Sandbox1!');
});

test('sends a picture, tells how far it is, and renews the token before', async () => {
  const onProgress = jest.fn();
  // Waits for the whole life of the token, so that the upload has to begin with a renewal.
  await new Promise((resolve) => setTimeout(resolve, ACCESS));
  const picture = await client.api.upload<{ guid: string }>(
    'api/v1/media/',
    { file },
    { title: 'A dot' },
    onProgress,
  );
  expect(sandbox.state.media.get(picture!.guid)).toMatchObject({
    owner_guid: client.session.guid,
    mime: 'image/png',
    width: 1,
  });
  // The total covers the entire form, with its texts and boundaries, so it is compared with the
  // bytes sent and not with the size of the picture.
  const { loaded, total } = onProgress.mock.lastCall[0];
  expect(loaded).toBe(total);
});

test('puts a clip where the server has made room, without credentials', async () => {
  const { lease } = await client.api.put<{ lease: { presigned_url: string; guid: string } }>(
    'api/v2/media/upload/prepare/video',
  );
  await expect(client.api.uploadToS3(lease, { ...file, type: 'video/mp4' })).resolves.toBe(true);
  // A presigned address carries its permission in itself, and the member's token must not travel
  // to a storage host.
  expect(sandbox.requests.at(-1)?.headers).not.toHaveProperty('authorization');
  const { content } = sandbox.state.media.get(lease.guid);
  expect(statSync(content).size).toBe(PICTURE.length);
  // What is thrown here is a bare string and no Error, hence the comparison by toBe.
  await expect(client.api.uploadToS3(lease, file)).rejects.toBe('Ooops: upload error');
});

test.each([
  [
    { status: 403, body: { message: 'Too large' } },
    { name: 'ApiError', status: 403, message: 'Too large' },
  ],
  [{ status: 500 }, { name: 'ApiError', status: 500, message: 'Upload failed' }],
  [{ drop: true }, { name: 'NetworkError', message: 'Network request failed' }],
])('fails with %j as a request does', async (fault, expected) => {
  sandbox.faults.add({ path: 'api/v1/media', ...fault });
  await expect(client.api.upload('api/v1/media/', { file })).rejects.toMatchObject(expected);
});

test('one that the phone gives up after a long silence fails as one whose line broke', async () => {
  const { XMLHttpRequest } = globalThis;
  // Each request that sendFile makes starts with a timeout of 50 ms. The reply is held back for
  // 500 ms, so ontimeout comes before onload.
  globalThis.XMLHttpRequest = class extends XMLHttpRequest {
    override timeout = 50;
  };
  sandbox.faults.add({ path: 'api/v1/media', delay: 500 });
  const upload = client.api.upload('api/v1/media/', { file });
  await expect(upload).rejects.toMatchObject({ name: 'NetworkError' });
  globalThis.XMLHttpRequest = XMLHttpRequest;
});

test('one that is given up ends without a word, and never leaves if it has not yet', async () => {
  sandbox.faults.add({ path: 'api/v1/media', delay: 200 });
  // The log is not emptied between these tests, so the count so far is the measure.
  const sent = sandbox.requests.length;
  const upload = client.api.upload('api/v1/media/', { file });
  const canceled = jest.fn();
  upload.cancel(canceled);
  expect(canceled).toHaveBeenCalled();
  expect(upload.isCanceled()).toBe(true);
  await expect(upload).resolves.toBeUndefined();
  // Leaves time for a request that might still go out. cancel() was called in the same turn as
  // upload(), so none may appear.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(sandbox.requests).toHaveLength(sent);
});
