import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { ImageManipulatorService } from '@/platform/ImageManipulatorService';

import { collectToasts } from '../../../testing/collectToasts';

const toasts = collectToasts();

const launchImageLibrary = jest.fn();
// Has to run before `attachment` first uses its picker. There is no `launchCamera` here, so
// `photo` and `video` cannot be tested with it.
beforeAll(() => {
  serviceLocator.register('imagePicker', () => ({ launchImageLibrary }) as never);
});

// The longer side may have 2048 pixels: 4000 by 3000 is scaled by 0.512 to 2048 by 1536, and comes
// out as JPEG. A side of exactly 2048 is not scaled but redrawn, which keeps PNG and turns HEIC
// into JPEG. A size of 0 counts as unknown and is redrawn too.
test.each([
  ['a wide photo', 'image/jpeg', [4000, 3000], 'resize', [2048, 1536], 'image/jpeg'],
  ['one from the library', 'image/JPG', [4000, 3000], 'resize', [2048, 1536], 'image/jpeg'],
  ['a tall drawing', 'image/png', [3000, 4000], 'resize', [1536, 2048], 'image/jpeg'],
  ['a square', 'image/webp', [3000, 3000], 'resize', [2048, 2048], 'image/jpeg'],
  ['a small photo', 'image/jpg', [2048, 1000], 'redraw', ['image/jpeg'], 'image/jpeg'],
  ['a small drawing', 'image/png', [2048, 1000], 'redraw', ['image/png'], 'image/png'],
  ['a small photo of an iPhone', 'image/heic', [400, 300], 'redraw', ['image/jpeg'], 'image/jpeg'],
  ['one of unknown size', 'image', [0, 0], 'redraw', ['image/jpeg'], 'image/jpeg'],
] as const)(
  'no place goes along with %s, and no more than is seen',
  async (_, type, [width, height], operation, how, newType) => {
    const written = { uri: 'file:///written', width: 1, height: 1 };
    const write = jest.spyOn(ImageManipulatorService, operation).mockResolvedValue(written);
    const media = { uri: 'file:///original', type, width, height, assetId: '1' };
    const prepared = await serviceLocator.resolve('attachment').processMedia(media);
    // `how` holds what follows the address: the new width and height for `resize`, the type for
    // `redraw`.
    expect(write).toHaveBeenCalledWith(media.uri, ...how);
    // Address and size come from the written file, while other fields such as `assetId` are kept.
    expect(prepared).toEqual({ ...media, ...written, type: newType });
  },
);

test.each(['image/gif', 'video/mp4'])('what moves stays as it is: %s', async (type) => {
  const media = { uri: 'file:///original', type, width: 4000, height: 3000 };
  const prepared = serviceLocator.resolve('attachment').processMedia(media);
  // The very same object comes back, even though 4000 is above the limit.
  await expect(prepared).resolves.toBe(media);
});

test('a video whose name is no type arrives as one', async () => {
  const { api } = serviceLocator;
  // One answer serves both calls of `put`: the first reads the lease from it, the one that
  // completes the upload reads the status.
  jest.spyOn(api, 'put').mockResolvedValue({ lease: { guid: '1' }, status: 'success' });
  const send = jest.spyOn(api, 'uploadToS3').mockResolvedValue(true as never);
  // The spaces and the smiley do not fit the pattern of a type, so only "video" before the slash
  // counts, which becomes "video/mp4".
  const video = { uri: 'file:///1.mp4', type: 'video/Unser Hund 🐶' };
  await serviceLocator.resolve('attachment').attachMedia(video, null, () => {});
  expect(send.mock.lastCall![1].type).toBe('video/mp4');
});

// A single item comes without its list even though two were allowed, and three are cut to the two
// asked for.
test.each([
  ['nothing', false, null],
  ['one', [1], 1],
  ['more than were asked for', [1, 2, 3], [1, 2]],
])('answers with what the member chose: %s', async (_, picked, expected) => {
  launchImageLibrary.mockResolvedValue(picked);
  const chosen = serviceLocator.resolve('attachment').gallery('All', false, 2);
  await expect(chosen).resolves.toEqual(expected);
  expect(launchImageLibrary).toHaveBeenLastCalledWith({ type: 'All', crop: false, maxFiles: 2 });
});

test('whoever has chosen what the phone cannot read hears of it', async () => {
  launchImageLibrary.mockRejectedValue(new Error('FailedToReadVideoException'));
  await expect(serviceLocator.resolve('attachment').gallery('All')).resolves.toBeNull();
  expect(toasts).toEqual(["Can't load"]);
});
