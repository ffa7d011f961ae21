import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { ActivityModel } from './ActivityModel';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
afterEach(() => sandbox.faults.clear());

const VOTES = 'api/v1/votes/*';

const guidOf = (name: string) => sandbox.state.members.lookUp(name)!.guid;
const votes = ({ guid }: ActivityModel) => sandbox.state.posts.get(guid).votes.up;

async function readPost(guid: string): Promise<ActivityModel> {
  const { activity } = await serviceLocator.resolve('newsfeed').getSingle(guid);
  return ActivityModel.create(activity);
}

const fetchPost = () =>
  readPost(sandbox.state.posts.create(guidOf('linus'), { message: 'Soup' }).guid);

describe('what holds is shown, and it is what the member wants', () => {
  test.each<[string, Partial<FaultRule>, number, boolean]>([
    ['the answer is lost', { loseAnswer: true, times: 1 }, 1, true],
    ['the request is lost', { drop: true, times: 1 }, 1, true],
    ['a gateway gives up', { status: 504, times: 1 }, 1, true],
    ['every answer is lost', { loseAnswer: true }, 1, true],
    ['the answer is lost, and they change their mind', { loseAnswer: true, times: 1 }, 2, false],
    ['both answers are lost', { loseAnswer: true }, 2, false],
  ])('%s', async (_what, fault, presses, isCast) => {
    const post = await fetchPost();
    sandbox.faults.add({ path: VOTES, ...fault });
    await Promise.all(Array.from({ length: presses }, () => post.toggleVote('up')));
    expect([post.votedUp, post['thumbs:up:count']]).toEqual([isCast, Number(isCast)]);
    expect(votes(post)).toEqual(isCast ? [guidOf('ada')] : []);
    expect(toasts).toEqual([]);
  });
});

test('a server that cannot be told is no refusal until it has said what holds', async () => {
  const post = await fetchPost();
  sandbox.faults.add({ path: VOTES, drop: true });
  await post.toggleVote('up');
  expect([post.votedUp, post['thumbs:up:count']]).toEqual([false, 0]);
  expect(toasts).toEqual(["Can't reach the server"]);
});

test('without a connection nothing leaves the phone, which is said at once', async () => {
  const post = await fetchPost();
  sandbox.faults.add({ path: '*', drop: true });
  const connectivity = serviceLocator.resolve('connectivity');
  const { connectionInfo } = connectivity;
  connectivity.connectionInfo = { type: 'none', isConnected: false };
  await post.toggleVote('up');
  connectivity.connectionInfo = connectionInfo;
  expect(post.votedUp).toBe(false);
  expect(toasts).toEqual(['No Internet Connection']);
});

test('a post has one vote, whatever number of models shows it', async () => {
  const post = await fetchPost();
  const older = await readPost(post.guid);
  sandbox.faults.add({ path: VOTES, loseAnswer: true, times: 1 });
  const sent = post.toggleVote('up');
  const newer = await readPost(post.guid);
  expect(newer.votedUp).toBe(true);
  // It still shows no vote, so who presses it wants one.
  await Promise.all([sent, older.toggleVote('up')]);
  expect([post, older, newer].map(({ votedUp }) => votedUp)).toEqual([true, true, true]);
  expect(votes(post)).toEqual([guidOf('ada')]);
});

test('another account neither asks nor hears of it', async () => {
  const post = await fetchPost();
  sandbox.faults.add({ path: VOTES, loseAnswer: true });
  const sent = post.toggleVote('up');
  await new Promise((resolve) => setTimeout(resolve, 100));
  await signIn('hana');
  const before = sandbox.requests.length;
  await sent;
  const asked = sandbox.requests.slice(before).filter(({ path }) => path === 'api/v2/entities');
  expect(asked).toEqual([]);
  expect(toasts).toEqual([]);
});
