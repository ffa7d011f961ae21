/*
 * Sends a picked photo through `useUploadChatImage` with the upload and the redrawing mocked. What
 * is checked lies between the two: which file reaches the upload, and that nothing does once the
 * account has changed.
 */
import { renderHook } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ImageManipulatorService } from '@/platform/ImageManipulatorService';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { useUploadChatImage } from './useUploadChatImage';

const sandbox = sandboxFor('ada');
// The spies sit on objects that the tests share, so they must not outlive their test.
afterEach(() => jest.restoreAllMocks());

/**
 * The hook passes `mime` on as the type. The capitals in it must not keep the photo from being
 * recognized as one to redraw.
 */
const PHOTO = {
  uri: 'file:///photo.heic',
  type: 'image',
  mime: 'image/HEIC',
  width: 400,
  height: 300,
};

function open() {
  const { chats, members } = sandbox.state;
  const [ada = '', mateo = ''] = ['ada', 'mateo'].map((name) => members.lookUp(name)!.guid);
  const { guid } = chats.create(ada, [mateo]);
  const upload = jest
    .spyOn(serviceLocator.resolve('chatImageUpload'), 'upload')
    .mockResolvedValue({ status: 'success' });
  return {
    upload,
    uploadImage: renderHook(() => useUploadChatImage(guid)).result.current.uploadImage,
  };
}

const drawn = { uri: 'file:///drawn.jpg', width: 400, height: 300 };

test("an iPhone's photo is sent as a picture that everybody can see, without its place", async () => {
  const redraw = jest.spyOn(ImageManipulatorService, 'redraw').mockResolvedValue(drawn);
  const { upload, uploadImage } = open();
  expect(await uploadImage(PHOTO)).toBe(true);
  expect(redraw).toHaveBeenCalledWith(PHOTO.uri, 'image/jpeg');
  const sent = expect.objectContaining({ uri: drawn.uri, type: 'image/jpeg' });
  // Comparing all calls also shows that the picture was uploaded just once.
  expect(upload.mock.calls).toEqual([[sent, expect.any(String)]]);
});

test('no other account sends the picture that is still being prepared', async () => {
  const { upload, uploadImage } = open();
  // The account changes in the middle of the preparation, after the hook has started its guard.
  // The hook asks the guard again before it uploads, and throws a CanceledError, whose message is
  // "canceled".
  jest.spyOn(ImageManipulatorService, 'redraw').mockImplementation(async () => {
    await signIn('hana');
    return drawn;
  });
  await expect(uploadImage(PHOTO)).rejects.toThrow('canceled');
  expect(upload).not.toHaveBeenCalled();
});
