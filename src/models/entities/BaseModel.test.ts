/*
 * Checks how posts take votes, owners' switches, view reports, schedules and failures, with Ada
 * signed in to a sandbox server. `fetchPost` creates a post in the sandbox's state, reads it
 * through `getSingle` and makes a model of it, so a test can compare the model with what the
 * server holds. Faults added to the sandbox delay or refuse requests. The toast mock is registered
 * once and emptied before each test, so `toasts()` lists the messages of one test.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ApiError } from '@/foundation/errors/ApiError';
import { NetworkError } from '@/foundation/errors/NetworkError';
import { registerToast } from '@/foundation/toasts/showNotification';
import { sandboxFor } from '../../../testing/sandboxFor';
import { getSingle } from '../services/postsApi';
import { ActivityModel } from './ActivityModel';
import { BaseModel } from './BaseModel';
import { getErrorMessage } from './getErrorMessage';

const toast = jest.fn();
const toasts = () => toast.mock.calls.map(([{ message }]) => message as string);

const sandbox = sandboxFor('ada');
let ada: string;
let linus: string;

beforeAll(() => {
  registerToast(toast);
  ada = serviceLocator.session.guid!;
  linus = sandbox.state.members.lookUp('linus')!.guid;
});
beforeEach(() => toast.mockClear());

/** A post as the server sends it to Ada. */
async function fetchPost(fields = {}, owner = linus): Promise<ActivityModel> {
  const { guid } = sandbox.state.posts.create(owner, { message: 'Soup', ...fields });
  const { activity } = await getSingle(guid);
  return ActivityModel.create(activity);
}

describe('votes', () => {
  const votes = ({ guid }: BaseModel) => sandbox.state.posts.get(guid).votes;

  test('count for the next reader', async () => {
    const post = await fetchPost();
    sandbox.state.vote(linus, post.guid, 'up');
    // The count is text and does not match the list, so 6 can only come from adding one to the
    // number 5, not from joining text or counting guids.
    post.update({ 'thumbs:up:count': '5', 'thumbs:up:user_guids': [linus] });

    const sent = post.toggleVote('up');
    expect(post).toMatchObject({ votedUp: true, votedDown: false, 'thumbs:up:count': 6 });
    expect(post['thumbs:up:user_guids']).toEqual([ada, linus]);
    await sent;
    expect(votes(post).up).toEqual([ada, linus]);

    // Taking the vote back leads from 6 to 5 and leaves Linus's vote alone. `toggleVote` returns
    // before the rating for a withdrawal, hence the single tracked call.
    await post.toggleVote('up');
    expect(post).toMatchObject({ votedUp: false, 'thumbs:up:count': 5 });
    expect(votes(post).up).toEqual([linus]);
    const { track } = serviceLocator.resolve('storeRating');
    expect(jest.mocked(track).mock.calls).toEqual([['upvote', true]]);
  });

  test('on their way stand against a record that was read before', async () => {
    const post = await fetchPost();
    const sent = post.toggleVote('up');
    // This record arrives between the tap and the answer. `update` writes its 0 and then lays the
    // pending vote over it, which gives 1.
    post.update({ 'thumbs:up:count': 0, 'thumbs:up:user_guids': [] });
    await sent;
    expect(post).toMatchObject({ votedUp: true, 'thumbs:up:count': 1 });
  });

  test.each([
    [400, { message: 'No votes today' }, 'No votes today'],
    [403, { must_verify: true }, 'Please confirm your email address.'],
  ])('go back when the server refuses with %i, and say why once', async (status, body, reason) => {
    const post = await fetchPost();
    // A missing count ends as 0 once the vote is put back. The refusal reaches the member as a
    // toast because `toggleVote` catches it instead of rejecting.
    post['thumbs:down:count'] = undefined;
    sandbox.faults.add({
      path: 'api/v1/votes/*',
      status,
      body: { status: 'error', ...body },
    });
    await post.toggleVote('down');
    expect(post).toMatchObject({ votedDown: false, 'thumbs:down:count': 0 });
    expect(toasts()).toEqual([reason]);
  });

  test.each([
    ['two taps', 2, {}, false],
    ['three taps', 3, {}, true],
    ['two taps, the first request failing', 2, { status: 500, times: 1 }, false],
    ['three taps, the first request failing', 3, { status: 500, times: 1 }, false],
  ])('agree with the server after %s', async (_what, taps, fault, isCast) => {
    const post = await fetchPost();
    sandbox.faults.add({ path: 'api/v1/votes/*', delay: 20, ...fault });
    // The calls do not wait for each other, and each starts from what the last one shows: three
    // taps ask for on, off, on. The delay keeps the first request open meanwhile, and `times: 1`
    // lets later ones through.
    await Promise.all(Array.from({ length: taps }, () => post.toggleVote('up')));
    expect(post.votedUp).toBe(isCast);
    expect(post['thumbs:up:count']).toBe(isCast ? 1 : 0);
    expect(votes(post).up).toEqual(isCast ? [ada] : []);
  });

  test('are not taken back by a newer record that does not know of them yet', async () => {
    const post = await fetchPost();
    const sent = post.toggleVote('up');
    post.update({ 'thumbs:up:count': 0, 'thumbs:up:user_guids': [] });
    await sent;
    expect(votes(post).up).toEqual([ada]);
  });
});

test('owners change what may be said and seen; others cannot', async () => {
  const own = await fetchPost({}, ada);
  await own.toggleExplicit();
  await own.toggleAllowComments();
  expect(sandbox.state.posts.get(own.guid)).toMatchObject({ mature: true, allow_comments: false });
  expect(own).toMatchObject({ mature: true, allow_comments: false });

  const foreign = await fetchPost();
  // Unlike `toggleVote`, both switches pass the failure on to the caller, and the model shows its
  // former values again.
  await expect(foreign.toggleExplicit()).rejects.toThrow('toggling explicit content');
  await expect(foreign.toggleAllowComments()).rejects.toThrow('not allowed');
  expect(foreign).toMatchObject({ mature: false, allow_comments: true });
  expect([own.isOwner(), foreign.isOwner()]).toEqual([true, false]);
});

test('a post outside a list reports its view once for each model', async () => {
  const post = await fetchPost();
  post.sendViewed('single');
  const metadata = serviceLocator.resolve('metadata').getClientMetadata(post);
  // `sendViewed` finds no list and reports at once without setting `_viewed`, so the first
  // `trackView` still reports and the second does not: two requests in all.
  post.trackView(metadata);
  post.trackView(metadata);
  await sandboxIsIdle();
  const views = sandbox.requests.filter(({ path }) => path.endsWith(`views/entity/${post.guid}`));
  expect(views.map(({ body, status }) => [status, body])).toEqual([
    [200, expect.objectContaining({ source: 'single', medium: 'single' })],
    [200, expect.anything()],
  ]);
});

test.each([
  ['soon', 10, false],
  ['later', 20, true],
])('a post that appears %s', (_when, seconds, isScheduled) => {
  // The tolerance is 15 seconds, so 10 does not count as scheduled and 20 does; rounding down
  // costs less than a second and moves neither across. The static method takes milliseconds and
  // has no tolerance, so both dates lie ahead for it.
  const time_created = String(Math.floor(Date.now() / 1000) + seconds);
  expect(ActivityModel.create({ time_created }).isScheduled()).toBe(isScheduled);
  expect(BaseModel.isScheduled(Number(time_created) * 1000)).toBe(true);
  expect(BaseModel.isScheduled('')).toBe(false);
});

test('failures have words for the member', () => {
  const offline = { type: 'none', isConnected: false } as const;
  const refusal = new ApiError('x', 400, [{ message: 'One' }, { message: 'Two' }]);
  expect(getErrorMessage(refusal)).toBe('One\nTwo');
  expect(getErrorMessage(new ApiError('Fordidden: CAN_CREATE_POST is not assigned'))).toBe(
    serviceLocator.i18n.t('permissions.notAllowed.create_post'),
  );
  expect(getErrorMessage(new ApiError('Plain'))).toBe('Plain');
  expect(getErrorMessage(new NetworkError())).toBe("Can't reach the server");
  serviceLocator.resolve('connectivity').connectionInfo = offline;
  expect(getErrorMessage(new NetworkError())).toBe('No Internet Connection');
  // An empty text lets callers use words of their own, as `toggleVote` does with 'Error voting'.
  expect(getErrorMessage(new Error('A bug'))).toBe('');
});

/** Reports that nobody waits for have arrived. */
async function sandboxIsIdle(): Promise<void> {
  // The reporting methods return nothing to wait for, so one request goes round first and a pause
  // leaves time for the rest.
  await serviceLocator.api.get('api/v1/settings');
  await new Promise((resolve) => setTimeout(resolve, 50));
}
