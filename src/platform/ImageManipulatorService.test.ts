import { ImageManipulatorService } from './ImageManipulatorService';

jest.unmock('./ImageManipulatorService');
let mockInMemory = 0;
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  manipulateAsync: async (uri: string) => {
    mockInMemory += 1;
    await new Promise(setImmediate);
    const others = --mockInMemory;
    if (uri === 'broken') throw new Error('CorruptedImageData');
    return { uri, others };
  },
}));

test('a phone has one photo in its memory at a time, whatever becomes of the one before', async () => {
  const written = ['1', 'broken', '2'].map((uri) => ImageManipulatorService.resize(uri, 2048));
  await expect(Promise.allSettled(written)).resolves.toMatchObject([
    { value: { uri: '1', others: 0 } },
    { status: 'rejected' },
    { value: { uri: '2', others: 0 } },
  ]);
});
