/*
 * Takes one profile through three uploads in turn: nothing picked, an upload that fails, and one
 * whose answer is lost. The picker, the redrawing and the channel service's `upload` are mocked,
 * while `ChannelProfile` itself is real. The order counts, as the picture set for the second
 * upload is also what the picker gives in the third.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { NetworkError } from '@/foundation/errors/NetworkError';
import '@/registerServices';
import { ImageManipulatorService } from '@/platform/ImageManipulatorService';
import { ChannelProfile } from './ChannelProfile';

const launchImageLibrary = jest.fn();
serviceLocator.register('imagePicker', () => ({ launchImageLibrary }) as never);
const upload = jest.spyOn(serviceLocator.resolve('channel'), 'upload');

test('a picture shows while it is on its way, and no longer when it does not arrive', async () => {
  const profile = new ChannelProfile();
  launchImageLibrary.mockResolvedValueOnce(false);
  await expect(profile.upload('avatar')).resolves.toBe(false);
  expect(upload).not.toHaveBeenCalled();

  const picture = { uri: 'file:///me.png', mime: 'image/png', fileName: null };
  const redrawn = { uri: 'file:///redrawn.png', width: 4, height: 4 };
  jest.spyOn(ImageManipulatorService, 'redraw').mockResolvedValue(redrawn);
  launchImageLibrary.mockResolvedValue([picture]);
  upload.mockImplementation((_kind, _file, onProgress) => {
    onProgress?.({ loaded: 1, total: 4 } as ProgressEvent);
    // Checked from within the upload, since the profile clears the progress as soon as it ends: 1
    // of 4 gives 0.25.
    expect(profile).toMatchObject({
      uploading: true,
      avatarProgress: 0.25,
      avatarPath: picture.uri,
    });
    return Promise.reject(new Error('Too large')) as never;
  });
  await expect(profile.upload('avatar')).rejects.toThrow('Too large');
  // Without a file name from the picker, the name is made from the kind.
  const file = { uri: redrawn.uri, type: 'image/png', name: 'avatar.jpg' };
  expect(upload).toHaveBeenCalledWith('avatar', expect.objectContaining(file), expect.anything());
  expect(profile).toMatchObject({ uploading: false, avatarProgress: 0, avatarPath: '' });

  // The answer is lost, and the server has it all the same.
  upload.mockRejectedValueOnce(new NetworkError());
  // An `icontime` other than the session user's counts as proof that the picture arrived.
  const channel = { guid: '1', icontime: '2' };
  const load = jest.spyOn(serviceLocator.resolve('channel'), 'load');
  load.mockResolvedValueOnce({ channel });
  await expect(profile.upload('avatar')).resolves.toBe(true);
  expect(profile).toMatchObject({ uploading: false, avatarPath: picture.uri });
});
