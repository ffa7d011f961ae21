/*
 * Checks that cached pages of comments and the seen posts of the portrait bar stay with the
 * account that stored them. Each test starts signed in as ada, and the same storage and service
 * objects are used across every switch of account, so they have to follow the session. What is
 * stored carries over: the last test still expects the post that an earlier one saved.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { PortraitContentService } from './PortraitContentService';

const { log, session, storages, resolve } = serviceLocator;
const HOUR = 60 * 60 * 1000;

sandboxFor('mateo');

beforeEach(() => signIn('ada'));

afterEach(() => jest.restoreAllMocks());

describe('pages of comments', () => {
  const storage = resolve('commentsStorage');
  const first = { entityGuid: '7', parentPath: '0:0:0' };
  const page = { status: 'success', comments: [{ guid: '1', luid: 'a', body: 'b' }], next: 'x' };

  test('are kept under what they were asked for with, less what nobody reads', async () => {
    storage.write(first, page);
    // The caller goes on using its page, so write has to strip a copy and leave this object whole.
    expect(page.comments[0]).toHaveProperty('body');
    expect(storages.userCache?.getObject('comm:7:0:0:0:null::1')).toEqual({
      comments: [{ guid: '1' }],
      next: 'x',
    });
    expect(storage.read(first)).toMatchObject({ comments: [{ guid: '1' }] });
    expect(storage.read({ ...first, isEarlier: true })).toBeUndefined();
    // The direction and the cursor are part of the key: a page asked for differently must not be
    // served from this entry.
    expect(storage.read({ ...first, cursor: 'x' })).toBeUndefined();

    await signIn('mateo');
    expect(storage.read(first)).toBeUndefined();
    session.logout(false);
    expect(storage.read(first)).toBeUndefined();
  });

  test('make room for newer ones, and count as missing when damaged', () => {
    // This writes 201 pages, guids 0 to 200. One too many, so 0 has to go while 1 stays.
    for (let guid = 0; guid <= 200; guid += 1) {
      storage.write({ ...first, entityGuid: `${guid}` }, page);
    }
    expect(storage.read({ ...first, entityGuid: '0' })).toBeUndefined();
    expect(storage.read({ ...first, entityGuid: '1' })).toBeDefined();
    // A lone brace cannot be parsed, and read must answer with nothing instead of throwing.
    storages.userCache?.set('comm:1:0:0:0:null::1', '{');
    expect(storage.read({ ...first, entityGuid: '1' })).toBeUndefined();
  });
});

describe('the seen posts of the portrait bar', () => {
  const portraits = resolve('portraitContent');
  // A new instance shares no memory with the first, so it shows only what has reached the device.
  const seenAfterRestart = () => [...new PortraitContentService(log).getSeen().keys()];

  test('are stored when the viewer closes, and forgotten after two days', () => {
    const now = Date.now();
    portraits.seen('urn:1');
    expect(seenAfterRestart()).toEqual([]);
    portraits.save();
    jest.spyOn(Date, 'now').mockReturnValue(now + 47 * HOUR);
    expect(seenAfterRestart()).toEqual(['urn:1']);
    // Seen at hour 0, the post is still known at hour 47 and gone at hour 49.
    jest.spyOn(Date, 'now').mockReturnValue(now + 49 * HOUR);
    expect(seenAfterRestart()).toEqual([]);
  });

  test('belong to the account, and a post that is seen first does not cost the others', async () => {
    await signIn('mateo');
    expect(portraits.getSeen().size).toBe(0);
    portraits.seen('urn:2');
    portraits.save();

    await signIn('ada');
    portraits.seen('urn:3');
    portraits.save();
    // urn:1 was saved by the test before. Marking urn:3 right after the switch, before anything
    // has read ada's list, must add to that list and not replace it.
    expect(seenAfterRestart()).toEqual(['urn:1', 'urn:3']);
  });
});
