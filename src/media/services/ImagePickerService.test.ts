import { ImagePickerService } from './ImagePickerService';

test.each([
  ['a file name', { uri: 'file:///1', fileName: 'sun.set.JPG' }, 'image/JPG', [40, 30]],
  ['an address alone', { uri: 'file:///a/clip.mp4', type: 'video' }, 'video/mp4', [40, 30]],
  ['a name without a dot', { uri: 'file:///a/photo' }, 'image/photo', [40, 30]],
  ['a picture on its side', { uri: 'file:///a.png', rotation: -90 }, 'image/png', [30, 40]],
  [
    'one whose camera noted it',
    { uri: 'file:///a.png', exif: { Orientation: 6 } },
    'image/png',
    [30, 40],
  ],
])('tells type and size from %s', (_, asset, mime, [width, height]) => {
  const picked = { type: 'image', width: 40, height: 30, ...asset } as const;
  const [read] = new ImagePickerService().addMime([picked as never]);
  expect(read).toMatchObject({ mime, width, height });
});
