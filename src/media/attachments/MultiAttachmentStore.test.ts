import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { cancellable } from '@/network/rest/cancellable';

import { collectToasts } from '../../../testing/collectToasts';
import type { MediaObject } from '../services/MediaObject';
import { MultiAttachmentStore } from './MultiAttachmentStore';

const mockDiscardFile = jest.fn();
// Jest lifts this call above the imports, and lets the factory refer to an outer variable only if
// its name begins with mock. The arrow function puts off reading mockDiscardFile until a file is
// discarded, when it has its value.
jest.mock('@/platform/localFile', () => ({
  discardFile: (uri: string) => mockDiscardFile(uri),
}));

const toasts = collectToasts();
const discard = jest.fn();
/**
 * The uri 'large' is the one that fails; any other uploads at once.
 */
const attachMedia = ({ uri }: MediaObject) =>
  cancellable(async () => {
    if (uri === 'large') throw new Error('Too large');
    return { guid: `${uri}!` };
  });

beforeAll(() => {
  const processMedia = (media: MediaObject) => Promise.resolve(media);
  serviceLocator.register('attachment', () => ({ attachMedia, discard, processMedia }) as never);
});

const image = (uri: string, more = {}) => ({ uri, type: 'image/jpeg', ...more });
const video = { uri: 'clip', type: 'video/mp4' };

// The limit is checked before the mix of types, and announced for images only. So a video in fifth
// place is refused without a message, though beside a single picture it brings one up.
test.each([
  [
    'a fifth picture',
    [image('1'), image('2'), image('3'), image('4')],
    image('5'),
    ['You may not upload more than 4 images'],
  ],
  ['a fifth that is a video', [image('1'), image('2'), image('3'), image('4')], video, []],
  ['a video beside a picture', [image('1')], video, ['Only multi-images posts are allowed']],
  ['a picture beside a video', [video], image('1'), ['Only multi-images posts are allowed']],
  [
    'what the gallery gives twice',
    [image('1', { assetId: 'a' })],
    image('2', { assetId: 'a' }),
    [],
  ],
])('refuses %s', async (_, held, medium, messages) => {
  const set = new MultiAttachmentStore();
  for (const each of held) await set.attachMedia(each);
  await expect(set.attachMedia(medium)).resolves.toBe(false);
  expect(set.getAttachmentGuids()).toEqual(held.map(({ uri }) => `${uri}!`));
  expect(toasts).toEqual(messages);
});

test('the media of a published post stay, those of a dropped one go', async () => {
  const set = new MultiAttachmentStore();
  await set.attachMedia(image('1'));
  set.setLicense('bsd');
  set.clear(false);
  expect(discard).not.toHaveBeenCalled();
  expect(set).toMatchObject({ length: 0, license: 'all-rights-reserved' });

  // The set is empty after clear, so '1' is accepted again. The second '1' needs allowDuplicate,
  // or it would be refused for its equal uri.
  await set.attachMedia(image('1'));
  await set.attachMedia(image('1'), null, true);
  set.addAttachment().setMedia('image/png', 'of the post');
  set.removeMedia(set.get(0)!);
  set.clear();
  // One '1!' comes from removeMedia and the other from clear. The medium that was put in with
  // setMedia was not uploaded here, and is not discarded.
  expect(discard.mock.calls).toEqual([['1!'], ['1!']]);
});

test('whatever becomes of a post, its media do not fill the phone', async () => {
  const set = new MultiAttachmentStore();
  await set.attachMedia({ uri: 'file:///clip.mp4', type: 'video/mp4' });
  set.clear(false);
  // clear(false) spares the upload on the server, but the local file goes all the same.
  expect(mockDiscardFile.mock.calls).toEqual([['file:///clip.mp4']]);
  await set.attachMedia(image('file:///1.jpg'));
  set.addAttachment().setMedia('image/png', '2', 'https://cdn.example/2.png');
  set.clear();
  expect(mockDiscardFile.mock.calls.slice(1)).toEqual([['file:///1.jpg']]);
});

test('one that fails leaves no gap', async () => {
  const set = new MultiAttachmentStore();
  // Not awaited, so that both slots are in the set when the second upload fails. Its slot alone
  // must go, whatever the first is doing.
  const first = set.attachMedia(image('1'));
  await expect(set.attachMedia(image('large'))).rejects.toThrow('Too large');
  await first;
  expect(set.getAttachmentGuids()).toEqual(['1!']);
});
