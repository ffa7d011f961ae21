/*
 * Checks the post menu in two steps: first which titles it offers, and in what order, for posts in
 * different states and places, then what its entries do when the server refuses, delays or drops
 * their request. Entries are found by title and pressed through `onPress`, as the sheet would do
 * it. The signed-in account, the sandbox and the spies are shared by the tests, so a test that
 * changes the session or the connection puts it back. Expectations on `toasts` count from the
 * start of a test and need the list to be empty by then.
 */
import { waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import { getSingle } from '@/models/services/postsApi';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { getPostActions, type PostPlace } from './getPostActions';

/**
 * Because of `times: 1` the first matching request uses the refusal up, so a second try in the
 * same test goes through.
 */
const REFUSAL = { status: 400, body: { status: 'error', message: 'Not today' }, times: 1 };

const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const toasts = collectToasts();
const sandbox = sandboxFor('ada');
/**
 * Empty until `beforeAll` has run. Jest builds the tables of `test.each` before that, so these
 * guids are read inside test bodies and never in a table.
 */
let [ada, linus] = ['', ''];

beforeAll(async () => {
  ada = serviceLocator.session.guid!;
  linus = sandbox.state.members.lookUp('linus')!.guid;
});

const onDeleted = jest.fn();
/**
 * `place` is spread last, so a case can replace either callback. `onDeleted` is one shared mock,
 * which lets the deletion test look at it afterwards.
 */
const getActions = (post: ActivityModel, place: Partial<PostPlace> = {}) =>
  getPostActions(post, { onTranslate: jest.fn(), onDeleted, ...place });

describe('the entries', () => {
  // `fields` is spread last and may replace the message or even the owner, as `abroad` does to
  // give the writer a username. The titles come back in menu order, so `toEqual` checks the order
  // too.
  const getTitles = (owner: string, fields: object, place?: Partial<PostPlace>) => {
    const post = { guid: '9', message: 'Soup', ownerObj: { guid: owner }, ...fields };
    return getActions(ActivityModel.create(post), place).map(({ title }) => title);
  };

  // 'Delete' is left out because its entry depends on more than ownership; the cases add it where
  // they expect it, before 'View Image'.
  const own = ['Edit', 'Disable comments', 'Translate', 'Copy Link', 'Share', 'Follow post'];
  const foreign = ['Boost', 'Translate', 'Report', 'Block', 'Copy Link', 'Share', 'Follow post'];
  const untranslated = foreign.filter((title) => title !== 'Translate');
  const withDelete = [...foreign, 'Delete'];
  const withViewer = [...foreign, 'View Image'];

  const group = GroupModel.create({ type: 'group' });
  const picture = { custom_type: 'image', custom_data: [{ src: 'a', width: '9', height: '9' }] };
  const abroad = { source: 'activitypub', ownerObj: { guid: '1', username: 'bo@example.social' } };
  // Being locked takes away only the viewer: this case still expects 'Translate', while the
  // covered picture loses both entries.
  const paid = { ...picture, paywall: '1', wire_threshold: { min: 1 } };

  test.each<[string, object, Partial<PostPlace>, string[]]>([
    ['text', {}, {}, foreign],
    ['boosted', { boosted: true }, {}, ['Hide Post', ...foreign]],
    ['followed', { 'is:following': true }, {}, [...foreign.slice(0, -1), 'Unfollow']],
    ['without text', { message: '' }, {}, untranslated],
    ['a picture', picture, {}, withViewer],
    ['covered', { ...picture, nsfw: [1] }, {}, untranslated],
    ['uncovered', { ...picture, nsfw: [1], mature_visibility: true }, {}, withViewer],
    ['locked', paid, {}, foreign],
    ['for members of the network', { ...picture, site_membership: true }, {}, foreign],
    [
      'from another network',
      { ...abroad, canonical_url: 'https://example.social/1' },
      {},
      ['View on example.social', ...foreign],
    ],
    ['with an address for apps', { ...abroad, canonical_url: 'intent://scan' }, {}, foreign],
    ['reposted by others', { revelm_users: [{ guid: '1' }] }, {}, foreign],
    ['in a group', {}, { group }, foreign],
    ['to the group owner', {}, { group: GroupModel.create({ 'is:owner': true }) }, withDelete],
    ['to a moderator', {}, { group: GroupModel.create({ 'is:moderator': true }) }, withDelete],
  ])('of a post by somebody else: %s', (_name, fields, place, expected) => {
    // The guid '1' is not that of the signed-in account, so each of these posts counts as somebody
    // else's.
    expect(getTitles('1', fields, place)).toEqual(expected);
  });

  // 'Edit' is split off so that 'Pin' or 'Unpin' can be expected in second place, between it and
  // 'Disable comments'.
  const [edit, ...afterPin] = own;
  test.each<[string, object, Partial<PostPlace>, (string | undefined)[]]>([
    ['in a feed', picture, {}, [...own, 'Delete', 'View Image']],
    ['on a channel', {}, { channel: UserModel.create({}) }, [edit, 'Pin', ...afterPin, 'Delete']],
    [
      'pinned in a group',
      { pinned: true, containerObj: { type: 'group' } },
      {},
      [edit, 'Unpin', ...afterPin, 'Delete'],
    ],
    ['not to be pinned', { dontPin: true, containerObj: group }, {}, [...own, 'Delete']],
  ])('of a post by the viewer: %s', (_name, fields, place, expected) => {
    expect(getTitles(ada, fields, place)).toEqual(expected);
  });

  test('let those who reposted a post undo that, and admins do it for them', () => {
    expect(getTitles('1', { revelm_users: [{ guid: ada }] })).toEqual(['Undo revelm', ...foreign]);

    const me = serviceLocator.session.getUser();
    // This is the session's own user object, so the flag has to be taken back at the end or later
    // tests would run as an admin.
    me.is_admin = true;
    // The repost is by '1', not by the viewer, so only the admin flag brings the undo entry.
    // 'Delete' is missing although an admin may delete, because a reposted post can only be
    // undone; the next line, without a repost, has it.
    expect(getTitles('1', { revelm_users: [{ guid: '1' }] })).toEqual(['Undo revelm', ...foreign]);
    expect(getTitles('1', {})).toEqual(withDelete);
    me.is_admin = false;
  });
});

describe('an entry that the server refuses', () => {
  // The post is created in the sandbox and read back through the API, so its guid is one that
  // later requests can find.
  async function fetchPost(owner = linus): Promise<ActivityModel> {
    const { guid } = sandbox.state.posts.create(owner, { message: 'Soup' });
    const { activity } = await getSingle(guid);
    return ActivityModel.create(activity);
  }
  // Builds the menu anew for each press, so the titles follow the present state: after 'Block' the
  // same post offers 'Unblock channel'. The result of `onPress` is returned so that a test can
  // wait for the request.
  const choose = (post: ActivityModel, title: string, place?: Partial<PostPlace>) =>
    getActions(post, place)
      .find((action) => action.title === title)!
      .onPress();
  const refuse = (path: string) => sandbox.faults.add({ path, ...REFUSAL });

  test('takes comments away at once, and gives them back', async () => {
    const post = await fetchPost(ada);
    refuse('api/v2/permissions/comments/*');
    // Not awaited yet: the next line has to see the change before the refusal arrives and reverts
    // it.
    const chosen = choose(post, 'Disable comments');
    expect(post.allow_comments).toBe(false);
    await chosen;
    expect(post.allow_comments).toBe(true);
    expect(toasts).toEqual(['Not today']);

    const connectivity = serviceLocator.resolve('connectivity');
    const { connectionInfo } = connectivity;
    // The connection is stated to be gone as well as the request dropped, and is put back before
    // the last expectation. The new toast is at index 1, after 'Not today'.
    connectivity.connectionInfo = { type: 'none', isConnected: false };
    sandbox.faults.add({ path: 'api/v2/permissions/comments/*', drop: true });
    await choose(post, 'Disable comments');
    connectivity.connectionInfo = connectionInfo;
    expect(toasts[1]).toBe('No Internet Connection');
  });

  test('blocks nobody, and otherwise whoever wrote the post', async () => {
    const post = await fetchPost();
    // Somebody else's channel, neither the viewer's nor the writer's, shows that blocking goes by
    // the post's owner and not by the screen.
    const channel = UserModel.create({ guid: '1' });
    refuse('api/v1/block/*');
    await choose(post, 'Block', { channel });
    expect(toasts).toEqual([expect.stringMatching('there was an error')]);

    // The refusal is spent, so this one succeeds. Neither it nor the unblocking adds a toast,
    // hence the length of 1 at the end.
    await choose(post, 'Block', { channel });
    expect(sandbox.state.members.blocks.has(ada, linus)).toBe(true);
    await choose(post, 'Unblock channel', { channel });
    expect(sandbox.state.members.blocks.has(ada, linus)).toBe(false);
    expect(toasts).toHaveLength(1);
  });

  test.each([
    ['Disable comments', 'api/v2/permissions/comments/*'],
    ['Follow post', 'api/v2/notifications/follow/*'],
    ['Block', 'api/v1/block/*'],
  ])('%s: tells nothing to an account that has taken over', async (title, path) => {
    // 'Disable comments' is offered to the owner only, the other two entries are tried on a
    // foreign post.
    const post = await fetchPost(title === 'Disable comments' ? ada : linus);
    // The delay keeps the request open while 'ruth' signs in, so the outcome reaches an account
    // that did not ask for it.
    sandbox.faults.add({ path, delay: 3000 });
    const chosen = choose(post, title);
    await signIn('ruth');
    await chosen;
    expect(toasts).toEqual([]);
    await signIn('ada');
  });

  test('follows nothing', async () => {
    const post = await fetchPost();
    refuse('api/v2/notifications/follow/*');
    await choose(post, 'Follow post');
    expect(post['is:following']).toBe(false);
    expect(toasts).toHaveLength(1);
  });

  test('deletes nothing, and stays on the screen', async () => {
    const post = await fetchPost(ada);
    // The mocked alert shows nothing, so the button is taken from the third argument of its last
    // call and pressed by hand. The outcome of that press is not returned, which is why the
    // expectations on it use `waitFor`.
    const answer = async (label: string) => {
      await choose(post, 'Delete');
      const buttons = alert.mock.lastCall?.[2];
      buttons?.find(({ text }) => text === label)?.onPress?.();
    };
    await answer('Cancel');
    refuse('api/v1/newsfeed/*');
    await answer('Ok');
    // Set as soon as 'Ok' is pressed, and taken back once the refusal has arrived.
    expect(post.is_leaving).toBe(true);
    await waitFor(() => expect(toasts).toEqual(['Not today']));
    expect(post.is_leaving).toBe(false);
    expect(onDeleted).not.toHaveBeenCalled();
    expect(sandbox.state.posts.find(post.guid)).toBeDefined();

    await answer('Ok');
    await waitFor(() => expect(onDeleted).toHaveBeenCalled());
    expect(sandbox.state.posts.find(post.guid)).toBeUndefined();
  });
});
