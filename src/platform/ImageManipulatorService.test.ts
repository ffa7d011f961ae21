/*
 * Checks that pictures are written one at a time, that a failed one does not block the next, and
 * that drawing falls back to the second way when manipulateAsync fails. The mocked library counts
 * the drawings under way.
 */
import { ImageManipulatorService } from './ImageManipulatorService';

jest.unmock('./ImageManipulatorService');
let mockInMemory = 0;
const mockDraw = async (uri: string) => {
  mockInMemory += 1;
  await new Promise(setImmediate);
  // What is left after taking off its own: 0 if it was alone.
  const others = --mockInMemory;
  if (uri === 'broken') throw new Error('CorruptedImageData');
  return { uri, others };
};
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  manipulateAsync: async (uri: string) => {
    // Fails before it draws, so that only the fallback can give a result.
    if (uri === 'grey') throw new Error('Image context has been lost');
    return mockDraw(uri);
  },
  ImageManipulator: {
    manipulate: (uri: string) => ({
      reset() {
        return this;
      },
      renderAsync: async () => ({ saveAsync: () => mockDraw(uri), release() {} }),
      release() {},
    }),
  },
}));

test('a phone has one photo in its memory at a time, whatever becomes of the one before', async () => {
  const uris = ['1', 'broken', '2'];
  // All three are asked for at once, without waiting in between.
  const written = uris.map((uri) => ImageManipulatorService.resize(uri, 2048));
  await expect(Promise.allSettled(written)).resolves.toMatchObject([
    { value: { uri: '1', others: 0 } },
    { status: 'rejected' },
    { value: { uri: '2', others: 0 } },
  ]);
});

test('a photo that an iPhone cannot turn upright is written as it is', async () => {
  await expect(ImageManipulatorService.redraw('grey', 'image/png')).resolves.toMatchObject({
    uri: 'grey',
  });
});
