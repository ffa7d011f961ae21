/*
 * Runs the store against a sandbox server and checks three sides of each step: what the store
 * holds, what the server has received and which toasts the member sees. Faults added to the
 * sandbox delay, cut or refuse a chosen path, so that a test can act at a known moment of the
 * upload. The usual order is to add the fault, empty the list of requests, start attaching without
 * awaiting it, wait for the path and only then interfere. Tests that sign in as another member
 * return to the first at their end.
 */
import { waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';

import '@/registerServices';
import { ImageManipulatorService } from '@/platform/ImageManipulatorService';

import { collectToasts } from '../../../testing/collectToasts';
import { lendBrowserFiles } from '../../../testing/lendBrowserFiles';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import type { MediaObject } from '../services/MediaObject';
import { AttachmentStore } from './AttachmentStore';

// Jest lifts this above the imports, so the store's own import of the module also gets the
// browser's variant, which suits the `blob:` addresses used here.
jest.mock('@/platform/localFile', () => jest.requireActual('@/platform/localFile.web'));

const DOT = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);
const picture: MediaObject = { uri: 'blob:dot', type: 'image', width: 1, height: 1 };
const video: MediaObject = { uri: 'blob:clip', type: 'video', width: 16, height: 9 };

const sandbox = sandboxFor('ada');
let store: AttachmentStore;
const toasts = collectToasts();

const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/** Until the server has been asked for a path, which may end in `*`. */
const arrival = (path: string) =>
  waitFor(() =>
    expect(sandbox.requests.some((request) => request.path.startsWith(path.replace('*', '')))).toBe(
      true,
    ),
  );

beforeAll(() => {
  // Both media share one file; the tests tell them apart by `type`, not by content.
  picture.file = video.file = lendBrowserFiles(sandbox.url)(DOT);
});
beforeEach(() => {
  store = new AttachmentStore();
});
afterEach(() => {
  jest.restoreAllMocks();
});

/**
 * Copied while the module loads, before `beforeAll` has set a file, so it has none. The mocked
 * `resize` supplies one when it is called.
 */
const LARGE = { ...picture, type: 'image/png', width: 8000, height: 5000 };

// Each row stops the upload at a later moment. Without a path the medium is still being scaled,
// and no request can be waited for.
test.each([
  ['a picture that is being scaled', LARGE, undefined],
  ['a picture that the server has all of', picture, 'api/v1/media'],
  ['a video that the server makes room for', video, 'api/v2/media/upload/prepare/video'],
  ['a video on its way', video, 'storage/*'],
  ['a video that has arrived', video, 'api/v2/media/upload/complete/*'],
])('leaves nothing behind of %s', async (_, medium, path) => {
  jest.spyOn(ImageManipulatorService, 'resize').mockImplementation(async () => {
    // Scaling takes 200 ms and the test deletes after about 100, so the deletion falls in the
    // middle of it.
    await pause(200);
    return { uri: 'blob:small', width: 2048, height: 1280, file: picture.file };
  });
  // The held-back answer keeps the request open long enough for `delete` to overtake it.
  if (path) sandbox.faults.add({ path, delay: 200 });
  const { size } = sandbox.state.media;

  sandbox.requests.length = 0;
  const attaching = store.attachMedia(medium);
  await (path ? arrival(path) : pause(100));
  expect(store.isPending).toBe(true);
  // Emptied a second time, so that only requests made after the deletion are judged.
  sandbox.requests.length = 0;
  store.delete();
  // `delete` moves the store's turn on, and `attachMedia` then ends with nothing, whether the
  // upload has failed or finished.
  await expect(attaching).resolves.toBeUndefined();
  expect(store).toMatchObject({ hasAttachment: false, uploading: false, progress: 0 });
  // Longer than either delay of 200 ms, so a late result would have arrived and shown itself in
  // the checks below.
  await pause(400);
  // A `DELETE` is allowed, since what has already reached the server may have to be removed. The
  // unchanged size shows that nothing stays there.
  expect(sandbox.requests.filter(({ method }) => method !== 'DELETE')).toEqual([]);
  expect(sandbox.state.media.size).toBe(size);
  expect(store.hasAttachment).toBe(false);
  expect(toasts).toEqual([]);
});

test('another account does not get what was prepared for the first', async () => {
  jest.spyOn(ImageManipulatorService, 'resize').mockImplementation(async (uri) => {
    // The account changes while the picture is being prepared. `send` noted the account before
    // that, finds another afterwards, and empties the slot without starting an upload.
    await signIn('ruth');
    return { uri, width: 2048, height: 1280 };
  });
  sandbox.requests.length = 0;
  await expect(store.attachMedia(LARGE)).resolves.toBeUndefined();
  expect(sandbox.requests.some(({ path }) => path.startsWith('api/v1/media'))).toBe(false);
  expect(store.hasAttachment).toBe(false);
  await signIn('ada');
});

test.each([
  ['the server makes room', 'api/v2/media/upload/prepare/video'],
  ['it is on its way', 'storage/*'],
])('another account ends an upload while %s', async (_, path) => {
  sandbox.faults.add({ path, delay: 200 });
  sandbox.requests.length = 0;
  const attaching = store.attachMedia(video);
  await arrival(path);
  await signIn('ruth');
  // `attachMedia` treats an abort as no failure of the member's: it answers with nothing, and no
  // toast appears.
  await expect(attaching).resolves.toBeUndefined();
  expect(store.hasAttachment).toBe(false);
  expect(toasts).toEqual([]);
  await signIn('ada');
});

test.each([
  ['a picture', picture, 'api/v1/media'],
  ['a video', video, 'storage/*'],
])('%s that a broken line has cut off arrives once the line is back', async (_, medium, path) => {
  // The fault is spent after one request. The store calls the service only once, so the repeat has
  // to happen below it, unseen by the member.
  sandbox.faults.add({ path, drop: true, times: 1 });
  const guid = await store.attachMedia(medium);
  expect(sandbox.state.media.get(guid!).content).not.toBe('');
  expect(store).toMatchObject({ guid, uploading: false });
  expect(toasts).toEqual([]);
});

test('a video goes out once, also when the last answer is lost', async () => {
  // The server finishes the video but its answer is lost. Only the last step may be repeated; a
  // single request to the storage shows that the file was not sent again.
  sandbox.faults.add({ path: 'api/v2/media/upload/complete/*', loseAnswer: true, times: 1 });
  sandbox.requests.length = 0;
  await expect(store.attachMedia(video)).resolves.toBeTruthy();
  expect(sandbox.requests.filter(({ path }) => path.startsWith('storage/'))).toHaveLength(1);
});

test('uploads, and deletes what another takes the place of', async () => {
  const first = await store.attachMedia({ ...video, fileName: 'clip.mp4' });
  expect(sandbox.state.media.get(first!)).toMatchObject({ kind: 'video', mime: 'video/mp4' });
  expect(store).toMatchObject({
    guid: first,
    filename: 'clip.mp4',
    progress: 1,
    uploading: false,
    isPending: false,
  });

  // One that is refused takes no place.
  jest.spyOn(Alert, 'alert').mockReturnValue();
  // The limit is in seconds and a duration in milliseconds. With a limit of 300 the message says 5
  // minutes, and the video lasts 360,000 ms against the 300,000 allowed.
  const minutes = sandbox.network.max_video_length / 60;
  await store.attachMedia({ ...video, duration: (minutes + 1) * 60_000 });
  expect(Alert.alert).toHaveBeenCalledWith(
    'Sorry!',
    `Video duration must be less than ${minutes} minutes`,
    undefined,
    expect.anything(),
  );
  // The length is checked before the slot is emptied, so a refused video leaves the earlier one in
  // place.
  expect(store.guid).toBe(first);

  const second = await store.attachMedia(picture);
  expect(sandbox.state.media.find(first!)).toBeUndefined();
  expect(sandbox.state.media.get(second!)).toMatchObject({ mime: 'image/jpeg' });
});

test("a picture of a post that is edited is only the post's to delete", async () => {
  const guid = await store.attachMedia(picture);
  // `clear` lets go of the picture without a word to the server. `setMedia` then takes it up as
  // the post's own, which `delete` must not discard.
  store.clear();
  store.setMedia('image', guid!);
  store.delete();
  // A deletion would not be awaited by the store, so it gets time to reach the server before the
  // check.
  await pause(100);
  expect(sandbox.state.media.find(guid!)).toBeDefined();
  expect(store.hasAttachment).toBe(false);
});

// An answer of 200 can still be a failure if its body says so. The list must equal one message,
// which also rules out a second toast for the same failure.
test.each([
  ['with its reason', picture, { status: 400, body: { message: 'Too dark' } }, 'Too dark'],
  ['without a reason', picture, { status: 200, body: { status: 'error' } }, 'Upload failed'],
  ['on the way to the storage', video, { status: 403 }, 'Upload failed'],
])('an upload that fails %s is told of once', async (_, medium, fault, message) => {
  sandbox.faults.add({ path: medium === video ? 'storage/*' : 'api/v1/media', ...fault });
  await expect(store.attachMedia(medium)).rejects.toBeDefined();
  expect(toasts).toEqual([message]);
  expect(store.hasAttachment).toBe(false);
});

test('a video without use to the server stays in view, but is not ready to be sent', async () => {
  sandbox.faults.add({
    path: 'api/v2/media/upload/complete/*',
    status: 200,
    body: { status: null },
  });
  // An empty result is not a thrown error: the promise resolves, and the medium is kept with
  // `hasFailed` set. Having no guid, it stays pending for good, whereas a thrown failure empties
  // the slot.
  await expect(store.attachMedia(video)).resolves.toBeUndefined();
  expect(toasts).toEqual(['Upload failed']);
  expect(store).toMatchObject({ hasAttachment: true, guid: '', isPending: true, hasFailed: true });
});
