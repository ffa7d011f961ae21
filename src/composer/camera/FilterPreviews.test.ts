/*
 * Tests the order in which the previews are drawn and what becomes of their files. The photo
 * opener is replaced by one whose pictures stay unfinished until the test calls `finish`, so a
 * test can move or discard while one is being drawn. Finished names stand for files on disk until
 * they are discarded.
 */
import { waitFor } from '@testing-library/react-native';

import { FilterPreviews } from './FilterPreviews';
import { IMAGE_FILTERS } from './IMAGE_FILTERS';
import type { PhotoLook } from './PhotoLook';

interface Writing {
  /** The size of the picture and the filter. */
  name: string;
  finish: () => void;
}

/**
 * Jest lifts the mocks above the imports and lets their factories use outer variables whose names
 * begin with `mock`. They are read when a picture is written, by which time they are set.
 */
const mockWriting: Writing[] = [];
const mockFiles = new Set<string>();
const mockName = (width: number, look: PhotoLook) =>
  `${width} ${IMAGE_FILTERS.find((filter) => filter.look === look)!.title}`;

jest.mock('@/platform/localFile', () => ({
  discardFile: async (uri: string) => mockFiles.delete(uri),
}));
jest.mock('./openPhoto', () => ({
  openPhoto: async ({ width }: { width: number }) => ({
    write: (look: PhotoLook) =>
      new Promise((resolve) => {
        const name = mockName(width, look);
        mockWriting.push({
          name,
          finish: () => {
            mockFiles.add(name);
            resolve({ uri: name });
          },
        });
      }),
    release() {},
  }),
}));

const openPreviews = () =>
  new FilterPreviews({ uri: 'photo', type: 'image/jpeg', width: 600, height: 800 });

/** Lets the next picture be drawn, and tells which it was. */
async function drawNext(): Promise<string> {
  // One at a time: the next picture is begun after the one before it is finished.
  await waitFor(() => expect(mockWriting).toHaveLength(1));
  const { name, finish } = mockWriting.shift()!;
  finish();
  return name;
}

const drawMany = async (count: number) => {
  const names = [];
  while (names.length < count) names.push(await drawNext());
  return names;
};

beforeEach(() => {
  mockWriting.length = 0;
  mockFiles.clear();
});

test('what is near the chosen filter is drawn first, and large pages only there', async () => {
  const previews = openPreviews();
  await waitFor(() => expect(mockWriting).toHaveLength(1));
  // Aden is already being drawn for filter 0, so it stays first. Then comes 5, and of 4 and 6,
  // which are equally near, the lower.
  previews.moveTo(5);
  const small = await drawMany(8);
  expect(small.slice(0, 4)).toEqual(['320 Aden', '320 Inkwell', '320 Mayfair', '320 Reyes']);
  expect(previews.getPage(5)).toBe('320 Inkwell');

  expect(await drawMany(3)).toEqual(['600 Inkwell', '600 Mayfair', '600 Reyes']);
  await waitFor(() => expect(previews.getPage(6)).toBe('600 Reyes'));
  expect(previews.getPage(8)).toBe('320 Xpro2');
  previews.moveTo(8);
  // Filters 7 and 8 are within one step of 8; 1 to 3 stay small.
  expect(await drawMany(2)).toEqual(['600 Xpro2', '600 Willow']);
  previews.discard();
});

test('nothing is left of a photo that is taken anew, nor of what was still being drawn', async () => {
  const previews = openPreviews();
  await drawNext();
  await waitFor(() => expect(mockWriting).toHaveLength(1));
  previews.discard();
  // This one is finished after the discard, so its file has to go as soon as it is written.
  await drawNext();
  await waitFor(() => expect([...mockFiles]).toEqual([]));
  expect(mockWriting).toEqual([]);
});
