import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { ImageManipulatorService } from '@/platform/ImageManipulatorService';

const launchImageLibrary = jest.fn();
beforeAll(() => {
  serviceLocator.register('imagePicker', () => ({ launchImageLibrary }) as never);
});

test.each([
  ['a wide photo', 'image/jpeg', [4000, 3000], [2048, 1536], 'image/jpeg'],
  ['a tall drawing', 'image/png', [3000, 4000], [1536, 2048], 'image/jpeg'],
  ['a square', 'image/webp', [3000, 3000], [2048, 2048], 'image/jpeg'],
  ['one that is small enough', 'image/png', [2048, 1000], null, 'image/png'],
  ['an animation', 'image/gif', [4000, 3000], null, 'image/gif'],
  ['one that the server converts itself', 'image/heic', [4000, 3000], null, 'image/heic'],
  ['a video', 'video/mp4', [3840, 2160], null, 'video/mp4'],
])('scales %s', async (_, type, [width, height], size, newType) => {
  const resize = jest
    .spyOn(ImageManipulatorService, 'resize')
    .mockImplementation((uri, newWidth, newHeight) =>
      Promise.resolve({ uri: `${uri}.small`, width: newWidth, height: newHeight }),
    );
  const media = { uri: 'a', type, width: width!, height: height!, assetId: '1' };
  const [newWidth, newHeight] = size ?? [width, height];
  await expect(serviceLocator.resolve('attachment').processMedia(media)).resolves.toEqual({
    assetId: '1',
    uri: size ? 'a.small' : 'a',
    type: newType,
    width: newWidth,
    height: newHeight,
  });
  resize.mockRestore();
});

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
