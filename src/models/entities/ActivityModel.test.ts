/*
 * Runs posts against a sandbox server, with Ada as the viewer and Linus as the usual author. A
 * typical test creates a record in sandbox.state, fetches it into an ActivityModel, calls an
 * operation and then compares the model with what the sandbox holds. Entries in sandbox.faults
 * replace, delay or drop the answers for a path, which shows how the model behaves when the server
 * refuses or cannot be reached. Session, sandbox and navigation mocks are shared, so a test that
 * signs in as Ruth or changes the viewer's settings has to put that back.
 */
import * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { registerToast } from '@/foundation/toasts/showNotification';
import type { Activity } from '../../../sandbox/data/records';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens, signIn } from '../../../testing/signIn';
import { getSingle } from '../services/postsApi';
import { ActivityModel } from './ActivityModel';
import { BaseModel } from './BaseModel';
import { BlogModel } from './BlogModel';

const { APP_URI, VELMS_ASSETS_CDN_URI } = constants;

const sandbox = sandboxFor('ada');
let ada: string;
let linus: string;

// Both guids are set only when this hook has run. The tables of test.each are evaluated earlier,
// while the file loads, and so cannot use them.
beforeAll(async () => {
  ada = serviceLocator.session.guid!;
  linus = sandbox.state.members.lookUp('linus')!.guid;
  await serviceLocator.config.update();
});
beforeEach(() => screens.push.mockClear());

const createPost = (fields = {}, owner = linus) =>
  sandbox.state.posts.create(owner, { message: 'Soup', ...fields });

/** A post as the server sends it to Ada. */
async function fetchPost({ guid }: Activity): Promise<ActivityModel> {
  const { activity } = await getSingle(guid);
  return ActivityModel.create(activity);
}

/** A list that holds the post. */
function holdInList(post: BaseModel) {
  // The assignment yields the object on its right, so the caller gets the very mocks that the
  // model will call.
  return (post._list = { getIndex: () => 0, remove: jest.fn(), refresh: jest.fn() });
}

describe('the picture of a post', () => {
  // Expected for the server's own addresses only. The rows with a foreign address list no headers,
  // so toEqual fails if the viewer's token is sent along to another host.
  const headers = { Authorization: expect.stringContaining('Bearer') };
  const thumb = (address: string) => ({ uri: `${APP_URI}fs/v1/thumbnail/${address}`, headers });
  const foreign = 'https://example.com/a.jpg?b=1&c=2';

  // The rows follow the branches of getThumbSource, called with its default size, medium. The
  // animation gets its xlarge address all the same, because isGif overrides the size. The locked
  // post asks for 8, its entity_guid, and not for its guid 7, and names no size.
  test.each([
    ['a text', {}, thumb('7/medium')],
    ['a batch', { custom_type: 'batch', entity_guid: '8' }, thumb('8/medium')],
    ['thumbnails elsewhere', { thumbnails: { medium: foreign } }, { uri: foreign }],
    [
      'an animation',
      { custom_data: [{ gif: true }], thumbnails: { medium: 'm', xlarge: `${APP_URI}x` } },
      { uri: `${APP_URI}x`, headers },
    ],
    [
      'a link',
      { perma_url: 'https://example.com', thumbnail_src: foreign },
      {
        uri: `${APP_URI}api/v3/media/proxy?size=1024&src=https%3A%2F%2Fexample.com%2Fa.jpg%3Fb%3D1%26c%3D2`,
        headers,
      },
    ],
    ['a link without a picture', { perma_url: 'a', thumbnail_src: null }, { uri: '' }],
    [
      'a comment with a link',
      { type: 'comment', perma_url: 'https://example.com', thumbnail_src: foreign },
      { uri: foreign },
    ],
    [
      'an image object',
      { type: 'object', subtype: 'image', thumbnail_src: foreign },
      { uri: foreign },
    ],
    ['a locked post', { paywall: '1', entity_guid: '8' }, thumb('8')],
  ])('%s', (_what, record, expected) => {
    const post = ActivityModel.create({ guid: '7', ...record });
    expect(post.getThumbSource()).toEqual({ ...expected, cacheKey: expect.any(String) });
  });

  test('its owner sees the picture of a locked post', () => {
    // paywall is empty here, but paywall_unlocked alone is enough to leave the branch for open
    // pictures. Without an entity_guid the address falls back to guid 7, and the owner gets the
    // unlocking parameter.
    const post = ActivityModel.create({ guid: '7', paywall_unlocked: true, owner_guid: ada });
    expect(post.getThumbSource('xlarge')).toMatchObject(thumb('7?unlock_paywall=1'));
  });

  test('what one account has paid for is not kept for another, nor the blur of before', async () => {
    const { posts, members } = sandbox.state;
    const paid = createPost({
      wire_threshold: { support_tier: { urn: 'urn:support-tier:1', public: true } },
    });
    const readKey = async () => {
      const post = await fetchPost(paid);
      // Some addresses stay the same when a post is opened.
      post.thumbnails = { xlarge: 'https://example.com/a.jpg' };
      return post.getThumbSource('xlarge').cacheKey;
    };
    const veiled = await readKey();
    posts.unlocked.set(ada, paid.guid, true);
    const open = await readKey();
    // Reading again without a change must give the same key, or the cached picture would never be
    // found again.
    await expect(readKey()).resolves.toBe(open);

    await signIn('ruth');
    const veiledForRuth = await readKey();
    posts.unlocked.set(members.lookUp('ruth')!.guid, paid.guid, true);
    const openForRuth = await readKey();
    await signIn('ada');
    // With the same address throughout, only the account's guid and the word locked or open can
    // tell the keys apart: two accounts times two states make four.
    expect(new Set([veiled, open, veiledForRuth, openForRuth]).size).toBe(4);
  });

  test('the banner of a blog', () => {
    const banner = (thumbnail_src: string) => BlogModel.create({ thumbnail_src }).getBannerSource();
    expect(banner(foreign)).toEqual({ uri: foreign });
    expect(banner(`${APP_URI}thumbProxy?src=&c=2708`).uri).toBe(
      `${VELMS_ASSETS_CDN_URI}front/dist/assets/logos/placeholder-bulb.jpg`,
    );
  });
});

test('an answer on its way does not undo what the member has done meanwhile', async () => {
  const post = await fetchPost(createPost());
  // Emptied because hasRevelmed asks the server only while the field is undefined.
  post.has_revelmed = undefined;
  const path = 'api/v3/newsfeed/activity/has-revelmed/*';
  // The delay of 50 ms leaves time for setHasRevelmed to run first. The late false is then
  // dropped, since hasRevelmed fills the field with ??= and answers what the field holds.
  sandbox.faults.add({ path, body: { has_revelmed: false }, status: 200, delay: 50, times: 1 });
  const question = post.hasRevelmed();
  post.setHasRevelmed(true);
  await expect(question).resolves.toBe(true);
  expect(post.has_revelmed).toBe(true);
});

// The first source with something to say decides: nsfw, then flags, then mature, then the picture
// or clip. Reason 4 covers the post although its flags deny it, while 3 is not among the covered
// reasons 1, 2 and 4 and falls through. A mature of null counts as no answer.
test.each([
  ['nothing', {}, false],
  ['violence', { nsfw: [4], flags: { mature: false } }, true],
  ['a reason that covers nothing', { nsfw: [3] }, false],
  ['its flags, before its own mark', { flags: { mature: false }, mature: true }, false],
  ['its own mark', { mature: true }, true],
  ['its picture', { mature: null, custom_data: [{ mature: true }] }, true],
  ['its clip', { mature: null, custom_data: { mature: true } }, true],
])('a post is covered because of %s', (_what, record, isCovered) => {
  const me = serviceLocator.session.getUser();
  const post = ActivityModel.create(record);
  expect(post.shouldBeBlured()).toBe(isCovered);
  // The viewer's own setting comes before all marks on the post. The user object belongs to the
  // shared session, so it is set back below.
  me.mature = true;
  expect(post.shouldBeBlured()).toBe(false);
  me.mature = false;
});

describe('a locked post', () => {
  const zuro = () => sandbox.network.zuro.support_tier_urn;
  const tier = (fields = {}) => ({ paywall: '1', wire_threshold: { support_tier: fields } });

  // Lock and lock type are found independently. A minimum of 5 locks without any tier, a minimum
  // of 0 does not, and a video or an empty paywall leaves the post unlocked while its tier still
  // yields a type.
  test.each([
    [tier({ public: true }), true, 'members'],
    [tier({ public: false }), true, 'paywall'],
    [{ paywall: '1', wire_threshold: { type: 'money', min: 5 } }, true, undefined],
    [{ paywall: '1', wire_threshold: { type: 'money', min: 0 } }, false, undefined],
    [{ ...tier({ public: true }), custom_type: 'video' }, false, 'members'],
    [{ ...tier({ public: true }), paywall: '' }, false, 'members'],
  ])('%j', (record, isLocked, lockType) => {
    const post = ActivityModel.create(record);
    expect([post.isLocked(), post.getLockType()]).toEqual([isLocked, lockType]);
  });

  test('the network has a tier of its own', () => {
    const post = ActivityModel.create(tier({ public: true, urn: zuro() }));
    expect(post.getLockType()).toBe('zuro');
  });

  test('opens in place, and asks for money only if the server refuses', async () => {
    const wire_threshold = {
      support_tier: { guid: '1', urn: 'urn:support-tier:1', usd: '5', public: true },
    };
    const locked = createPost({ wire_threshold });
    const post = await fetchPost(locked);
    const list = holdInList(post);
    const { ownerObj } = post;
    post.setVisible(true);
    expect(post).toMatchObject({ text: '', paywall: '1' });

    // A video tries it by itself each time that it is scrolled past.
    const showToast = jest.fn();
    registerToast(showToast);
    // The two dropped requests serve the silent unlock and the first unlockOrPay. The latter warns
    // once, the status 500 that follows makes it warn again, and so two toasts are expected. Both
    // failures answer -1, which must never lead to the payment screen.
    sandbox.faults.add({ path: 'api/v1/wire/threshold/*', drop: true, times: 2 });
    await expect(post.unlock(true)).resolves.toBe(-1);
    expect(showToast).not.toHaveBeenCalled();
    await post.unlockOrPay();
    sandbox.faults.add({ path: 'api/v1/wire/threshold/*', status: 500, times: 1 });
    await post.unlockOrPay();
    expect(showToast).toHaveBeenCalledTimes(2);
    expect(screens.push).not.toHaveBeenCalled();

    // The member has gone on before the answer came.
    screens.getCurrentState.mockReturnValueOnce({ key: 'feed' });
    // No fault is left, so the server really refuses and unlock answers false. The changed place
    // alone keeps the payment screen away.
    await post.unlockOrPay();
    expect(screens.push).not.toHaveBeenCalled();

    await post.unlockOrPay();
    const [screen, { entity, onComplete }] = screens.push.mock.calls[0];
    expect([screen, entity]).toEqual(['JoinMembershipScreen', post]);

    // The server has not booked the payment yet.
    const alert = jest.spyOn(jest.requireActual('react-native').Alert, 'alert');
    // An answer without a record looks like a refusal. Because onComplete calls unlock with
    // hasPaid set, the member is told that the payment has arrived and is not asked to pay again.
    sandbox.faults.add({ path: 'api/v1/wire/threshold/*', status: 200, body: {}, times: 1 });
    await onComplete();
    expect(alert.mock.calls[0]?.[0]).toBe("We've received your transaction");
    alert.mockRestore();
    expect(post.isLocked()).toBe(true);

    const payment = { method: 'usd', amount: 5, recurring: true } as const;
    sandbox.state.wires.send(ada, linus, payment);
    await onComplete();
    // The record is merged into the existing model, so visibility, list and owner survive the
    // opening.
    expect(post).toMatchObject({ text: 'Soup', paywall: '', is_visible: true });
    expect(post._list).toBe(list);
    // All posts of a member show the same profile.
    expect(post.ownerObj).toBe(ownerObj);
    expect(post.isLocked()).toBe(false);
    // Ends the PostMetrics that setVisible(true) started above.
    post.setVisible(false);
  });

  test('that leads to a blog opens it, unless the member has gone on', async () => {
    const blog = { entity_guid: '7', perma_url: `${APP_URI}blog/soup-7` };
    // Both conditions for leading to a blog are met: entity_guid differs from the post's own guid,
    // and the address begins with APP_URI.
    const post = ActivityModel.create({ ...(await fetchPost(createPost())), ...blog });
    const path = 'api/v1/wire/threshold/*';
    sandbox.faults.add({ path, status: 200, body: { activity: blog } });
    screens.getCurrentState.mockReturnValueOnce({ key: 'feed' });
    await post.unlockOrPay();
    expect(screens.push).not.toHaveBeenCalled();
    await post.unlockOrPay();
    expect(screens.push.mock.calls).toEqual([['BlogView', { guid: '7', unlock: true }]]);
  });

  test('that was being opened as another account took over tells that one of no failure', async () => {
    const showToast = jest.fn();
    registerToast(showToast);
    const post = await fetchPost(createPost());
    // Holds the answer back long enough for Ruth to sign in first. unlockOrPay warns of a -1 only
    // while its LoadGuard still finds the same account.
    sandbox.faults.add({ path: 'api/v1/wire/threshold/*', delay: 5000 });
    const attempt = post.unlockOrPay();
    await signIn('ruth');
    await attempt;
    expect(showToast).not.toHaveBeenCalled();
    await signIn('ada');
  });
});

describe('the owner', () => {
  test('pins, and nobody else', async () => {
    const alert = jest.spyOn(jest.requireActual('react-native').Alert, 'alert');
    const own = createPost({}, ada);
    const post = await fetchPost(own);
    await post.togglePin();
    expect([post.pinned, own.pinned]).toEqual([true, true]);

    sandbox.faults.add({ path: 'api/v2/newsfeed/pin/*', status: 500 });
    // The post is pinned, so this tries to unpin it. The server fails, and the model has to show
    // it as pinned again.
    await post.togglePin();
    expect(post.pinned).toBe(true);
    expect(alert.mock.calls[0]?.[0]).toBe('Sorry! error setting pinned post');

    const foreign = await fetchPost(createPost());
    await foreign.togglePin();
    expect(foreign.pinned).toBe(false);
  });

  test('deletes; a post that cannot be deleted stays', async () => {
    const deleted = jest.fn();
    BaseModel.events.on('deleteEntity', deleted);
    const own = await fetchPost(createPost({}, ada));
    const foreign = await fetchPost(createPost());
    const lists = [own, foreign].map(holdInList);

    await own.deleteEntity();
    expect(sandbox.state.posts.find(own.guid)).toBeUndefined();
    await expect(foreign.deleteEntity()).rejects.toThrow('not allowed');
    // The event is emitted only after the server has agreed, so the refused deletion reaches
    // neither the listeners nor the list.
    expect(deleted.mock.calls).toEqual([[own]]);
    expect([own, foreign].map(({ is_deleted }) => is_deleted)).toEqual([true, undefined]);
    expect(lists.map(({ remove }) => remove.mock.calls.length)).toEqual([1, 0]);
  });
});

test('others hide, follow and repost', async () => {
  const post = await fetchPost(createPost());
  const list = holdInList(post);
  const { posts } = sandbox.state;

  await post.toggleFollow();
  expect(posts.followed.has(ada, post.guid)).toBe(true);
  expect(post['is:following']).toBe(true);

  // Reposted on the server directly, so the model does not know of it and has to ask.
  posts.revelm(ada, post.guid);
  await expect(post.hasRevelmed()).resolves.toBe(true);
  await post.deleteRevelm();
  expect(posts.revelmOf(ada, post.guid)).toBeUndefined();
  // The post has no revelm_users, which means that it is not in the list on account of a repost,
  // and it stays when the repost is gone.
  expect(list.remove).not.toHaveBeenCalled();

  await post.hideEntity();
  expect(posts.hidden.has(ada, post.guid)).toBe(true);
  expect(list.remove).toHaveBeenCalledWith(post);
});

test('whoever takes their repost back still sees that of somebody else', async () => {
  const { guid } = createPost({}, ada);
  const asRepostOf = (member: string) => {
    const post = ActivityModel.create({ guid, owner_guid: ada, revelm_users: [{ guid: member }] });
    return { post, list: holdInList(post) };
  };
  const foreign = asRepostOf(linus);
  // Leaves has_revelmed at false, so the deleteRevelm below sends the plain undo, although the
  // server has a repost by then.
  await expect(foreign.post.hasRevelmed()).resolves.toBe(false);
  sandbox.state.posts.revelm(ada, guid);
  await foreign.post.deleteRevelm();
  expect(foreign.list.remove).not.toHaveBeenCalled();

  sandbox.state.posts.revelm(ada, guid);
  const own = asRepostOf(ada);
  // Nobody asked the server: assign sets the field as soon as it finds the viewer among
  // revelm_users.
  expect(own.post.has_revelmed).toBe(true);
  await own.post.deleteRevelm();
  expect(own.list.remove).toHaveBeenCalledWith(own.post);
  // deleteRevelm empties revelm_users at the end, so the same repost cannot be taken back twice.
  expect(own.post.canUndoRevelm()).toBe(false);
});

test('votes of others arrive while a post is on the screen, and it must stay there a moment', async () => {
  const { socket, session } = serviceLocator;
  socket.init();
  const [seen, passed] = await Promise.all([fetchPost(createPost()), fetchPost(createPost())]);
  const join = jest.spyOn(socket, 'join');
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

  [seen, passed].forEach((post) => post.setVisible(true));
  await wait(800);
  passed.setVisible(false);
  await wait(400);
  // One post was visible for 800 ms and the other for 1200 ms. Only the second has joined its
  // room, so the time a post must stay lies between the two.
  expect(join.mock.calls).toEqual([[`entity:metrics:${seen.guid}`]]);

  sandbox.state.vote(linus, seen.guid, 'up');
  await wait(100);
  expect(seen['thumbs:up:count']).toBe(1);

  seen.setVisible(false);
  // Gives the server a moment to take the post out of the room before the next vote is cast.
  await wait(50);
  sandbox.state.vote(linus, seen.guid, 'up');
  await wait(100);
  expect(seen['thumbs:up:count']).toBe(1);
  expect(session.userLoggedIn).toBe(true);
  socket.disconnect();
});

test.each([
  ['elsewhere the viewer decides, for what is quoted too', false],
  ['store builds never show them', true],
])('explicit posts: %s', (_what, isStoreBuild) => {
  const toast = jest.fn();
  registerToast(toast);
  // Takes effect after the import because toggleMatureVisibility reads the constant at each call.
  jest.replaceProperty(constants, 'GOOGLE_PLAY_STORE', isStoreBuild);
  const post = ActivityModel.create({ revelm_object: { guid: '1' } });
  // Taken off the model and called without it, as a component may do with a handler. That works
  // only because bindOperations lists this method.
  const { toggleMatureVisibility } = post;
  toggleMatureVisibility();
  expect(post.mature_visibility).toBe(!isStoreBuild);
  expect(post.revelm_object?.mature_visibility).toBe(!isStoreBuild);
  expect(toast).toHaveBeenCalledTimes(isStoreBuild ? 1 : 0);
});
