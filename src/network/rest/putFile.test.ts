/*
 * Runs putFile and sendForm against a mocked expo-file-system, in which a file exists only if its
 * address is in mockFiles. mockUpload takes the place of the network, so a test decides how an
 * upload ends and sees which error the caller gets.
 */
import { putFile } from './putFile';
import { sendForm } from './sendForm';

/**
 * Jest moves jest.mock above these declarations and lets its factory use outside variables only if
 * their names begin with "mock".
 */
const mockUpload = jest.fn();
const mockFiles = new Set<string>();
jest.mock('expo-file-system', () => ({
  // A plain function can be called with new, which an arrow function cannot; the object it returns
  // becomes the instance.
  File: function File(uri: string) {
    // Existence is worked out when the File is made, so the clip must be in the set before put()
    // runs.
    return {
      exists: mockFiles.has(uri),
      upload: (url: string, options: object) => mockUpload(uri, url, options),
    };
  },
}));

const clip = { uri: 'file:///cache/clip.mp4', type: 'video/mp4', name: 'clip.mp4' };

test('a phone reads a clip from its disk, and a line that breaks on the way is no refusal', async () => {
  const controller = new AbortController();
  const onProgress = jest.fn();
  const put = () =>
    putFile(clip, { url: 'https://s3.example/clip', onProgress, canceled: controller.signal });

  mockUpload.mockImplementation(async (_uri, _url, options) => {
    options.onProgress({ bytesSent: 3, totalBytes: 4 });
    return { status: 200 };
  });
  // Phones clear out what an app has only put aside.
  expect(await put()).toBeUndefined();
  mockFiles.add(clip.uri);
  expect(await put()).toBe(200);
  expect(mockUpload).toHaveBeenCalledWith(
    clip.uri,
    'https://s3.example/clip',
    expect.objectContaining({ httpMethod: 'PUT', headers: { 'Content-Type': 'video/mp4' } }),
  );
  expect(onProgress).toHaveBeenCalledWith({ lengthComputable: true, loaded: 3, total: 4 });

  mockUpload.mockRejectedValue(new Error('The network connection was lost.'));
  await expect(put()).rejects.toMatchObject({ name: 'NetworkError' });
  // The upload still rejects with the lost connection; the aborted signal alone makes it a
  // CanceledError.
  controller.abort();
  await expect(put()).rejects.toMatchObject({ name: 'CanceledError' });
});

test('a picture that the phone has cleared away is refused, and not sent anew for ever', async () => {
  const { signal } = new AbortController();
  const file = { uri: 'file:///cache/dance.gif', type: 'image/gif', name: 'dance.gif' };
  const request = { url: 'https://www.velms.example/', headers: {}, canceled: signal };
  await expect(sendForm({ ...request, fields: [['file', file]] })).rejects.toBe('The file is gone');
});
