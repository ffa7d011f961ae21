/*
 * Checks how onImageInput turns a picture from a text field into a medium: which address it picks,
 * and which size it gives. Image.getSize is replaced, so that measuring succeeds or fails as each
 * test wants.
 */
import { Dimensions, Image } from 'react-native';

import '@/registerServices';

import { onImageInput } from './onImageInput';

const { width: window } = Dimensions.get('window');

/** Without a size the picture cannot be read. */
const measure = (...size: number[]) => {
  const getSize = (_uri: string, onSize: (...size: number[]) => void, onFailure: () => void) =>
    size.length > 0 ? onSize(...size) : onFailure();
  jest.spyOn(Image, 'getSize').mockImplementation(getSize as never);
};

// A bare path gets the file scheme, an address with a scheme stays as it is, and linkUri goes
// before both.
test.each([
  [{ uri: '/data/a.png' }, 'file:///data/a.png'],
  [{ uri: 'content://keyboard/1' }, 'content://keyboard/1'],
  [{ uri: '/data/a.png', linkUri: 'https://a.example/a.gif' }, 'https://a.example/a.gif'],
])('attaches the picture of %j', async (event, uri) => {
  measure(8, 6);
  const attach = jest.fn();
  await onImageInput(attach)({ mime: 'image/png', ...event });
  expect(attach).toHaveBeenCalledWith({
    uri,
    type: 'image/png',
    mime: 'image/png',
    width: 8,
    height: 6,
  });
});

test('attaches one of unknown size too, but none without an address', async () => {
  measure();
  const attach = jest.fn();
  await onImageInput(attach)({ uri: '', mime: 'image/png' });
  expect(attach).not.toHaveBeenCalled();
  await onImageInput(attach)({ uri: 'a', mime: 'image/png' });
  // Both sides fall back to the window's width, so a picture that cannot be measured counts as a
  // square.
  expect(attach.mock.lastCall[0]).toMatchObject({ width: window, height: window });
});
