/*
 * Tries out what a viewer changes about posts, channels and groups against a sandbox server that
 * can lose requests or answers. A typical test makes an entity in the sandbox, reads it into a
 * model, sets faults and presses as the viewer would. It then compares what the model shows, what
 * the server's state holds and which messages came up. A table of trials puts different kinds of
 * change through one and the same test. Some tests move Date.now, since whether a record or a
 * change wins depends on which is the later.
 */
import { waitFor } from '@testing-library/react-native';

import { NETWORK_TIMEOUT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { FaultRule } from '../../../sandbox/faults';
import { addMember } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { getSingle } from '../services/postsApi';
import { ActivityModel } from './ActivityModel';
import { GroupModel } from './GroupModel';
import { restoreModels } from './storedChanges';
import { UserModel } from './UserModel';
import { followChanges, updateAll } from './viewerChanges';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

/**
 * Faults set on this path hit votes alone. The entity can still be read, which is how the fate of
 * a lost vote is found out.
 */
const VOTES = 'api/v1/votes/*';

const guidOf = (name: string) => sandbox.state.members.lookUp(name)!.guid;
const votes = ({ guid }: ActivityModel) => sandbox.state.posts.get(guid).votes.up;

async function readPost(guid: string): Promise<ActivityModel> {
  const { activity } = await getSingle(guid);
  return ActivityModel.create(activity);
}

/**
 * Another member's post unless an owner is named; trials that act on the viewer's own post pass
 * 'ada'. Each call makes a new post, so no earlier change is known under its guid.
 */
const fetchPost = (owner = 'linus') =>
  readPost(sandbox.state.posts.create(guidOf(owner), { message: 'Soup' }).guid);

/** Somebody whom Ada has never met. */
async function fetchChannel(): Promise<UserModel> {
  const { channel } = await serviceLocator.resolve('channel').load(addMember(sandbox.state));
  return UserModel.create(channel);
}

async function fetchGroup(membership: 0 | 2): Promise<GroupModel> {
  const fields = { name: 'Bread', briefdescription: '', membership, tags: [] };
  const { guid } = sandbox.state.groups.create(guidOf('linus'), fields);
  return GroupModel.create(await serviceLocator.resolve('groups').loadEntity(guid));
}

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
    // The presses are not awaited one by one, so the second comes while the first is under way. It
    // finds the vote shown already and takes it back: 1 press ends at a count of 1, and 2 presses
    // at 0.
    await Promise.all(Array.from({ length: presses }, () => post.toggleVote('up')));
    expect([post.votedUp, post['thumbs:up:count']]).toEqual([isCast, Number(isCast)]);
    expect(votes(post)).toEqual(isCast ? [guidOf('ada')] : []);
    expect(toasts).toEqual([]);
  });
});

/**
 * One change, ready to be made. Both readings have to give true itself once it is made, even where
 * the field turns false, because the test accepts no merely truthy value.
 */
interface Trial {
  press(): Promise<unknown>;
  isShown(): unknown;
  /** By the server. */
  isHeld(): boolean;
}

const trials: Record<string, () => Promise<Trial>> = {
  async pin() {
    const post = await fetchPost('ada');
    return {
      press: () => post.togglePin(),
      isShown: () => post.pinned,
      isHeld: () => sandbox.state.posts.get(post.guid).pinned,
    };
  },
  async 'explicit mark'() {
    const post = await fetchPost('ada');
    return {
      press: () => post.toggleExplicit(),
      isShown: () => post.mature,
      isHeld: () => sandbox.state.posts.get(post.guid).mature,
    };
  },
  async 'stop to comments'() {
    const post = await fetchPost('ada');
    return {
      press: () => post.toggleAllowComments(),
      isShown: () => !post.allow_comments,
      isHeld: () => !sandbox.state.posts.get(post.guid).allow_comments,
    };
  },
  async deletion() {
    const post = await fetchPost('ada');
    return {
      press: () => post.deleteEntity(),
      isShown: () => post.is_leaving,
      isHeld: () => !sandbox.state.posts.find(post.guid),
    };
  },
  async 'hidden post'() {
    const post = await fetchPost();
    return {
      press: () => post.hideEntity(),
      isShown: () => post.is_leaving,
      isHeld: () => sandbox.state.posts.hidden.has(guidOf('ada'), post.guid),
    };
  },
  async 'followed post'() {
    const post = await fetchPost();
    return {
      press: () => post.toggleFollow(),
      isShown: () => post['is:following'],
      isHeld: () => sandbox.state.posts.followed.has(guidOf('ada'), post.guid),
    };
  },
  async repost() {
    const post = await fetchPost();
    return {
      press: () => post.revelm(),
      isShown: () => post.has_revelmed && post.revelms === 1,
      isHeld: () => sandbox.state.posts.revelmOf(guidOf('ada'), post.guid) !== undefined,
    };
  },
  async 'repost that an admin takes back'() {
    const post = await fetchPost();
    sandbox.state.posts.revelm(guidOf('ada'), post.guid);
    return {
      press: () => post.deleteRevelm(),
      isShown: () => !post.has_revelmed,
      isHeld: () => !sandbox.state.posts.revelmOf(guidOf('ada'), post.guid),
    };
  },
  async subscription() {
    const channel = await fetchChannel();
    return {
      press: () => channel.toggleSubscription(),
      isShown: () => channel.subscribed,
      isHeld: () => sandbox.state.members.subscriptions.has(guidOf('ada'), channel.guid),
    };
  },
  async block() {
    const channel = await fetchChannel();
    const blockList = serviceLocator.resolve('blockList');
    return {
      press: () => channel.toggleBlock(),
      isShown: () => channel.blocked && blockList.has(channel.guid),
      isHeld: () => sandbox.state.members.blocks.has(guidOf('ada'), channel.guid),
    };
  },
  async membership() {
    const group = await fetchGroup(2);
    return {
      press: () => group.join(),
      isShown: () => group.isMember,
      isHeld: () => sandbox.state.groups.get(group.guid).members.has(guidOf('ada')),
    };
  },
  async 'request to a private group'() {
    const group = await fetchGroup(0);
    return {
      press: () => group.join(),
      isShown: () => group.isAwaiting,
      isHeld: () => sandbox.state.groups.get(group.guid).awaiting.has(guidOf('ada')),
    };
  },
};

test.each(Object.entries(trials))(
  'a %s stays when the answer is lost, and is made once',
  async (_what, start) => {
    const { press, isShown, isHeld } = await start();
    const before = sandbox.requests.length;
    sandbox.faults.add({ path: '*', loseAnswer: true, times: 1 });
    const sent = press();
    expect(isShown()).toBe(true);
    await sent;
    expect([isShown(), isHeld()]).toEqual([true, true]);
    const changes = sandbox.requests.slice(before).filter(({ method }) => method !== 'GET');
    // Counts paths, not requests: the same request may go out again after the lost answer, but no
    // second kind of change may. That a repeated toggle has not undone itself is seen by isHeld.
    expect(new Set(changes.map(({ path }) => path)).size).toBe(1);
    expect(toasts).toEqual([]);
  },
);

test('records that were read before a change do not undo it', async () => {
  const post = await fetchPost('ada');
  const channel = await fetchChannel();
  const older = { post: post.toPlainObject(), channel: channel.toPlainObject() };
  await Promise.all([
    post.togglePin(),
    post.toggleFollow(),
    post.toggleVote('up'),
    post.revelm(),
    channel.toggleSubscription(),
  ]);
  // Stands for an answer that was on its way when the viewer pressed. Its values are all from
  // before, and none of them may show.
  post.update({ ...older.post, has_revelmed: false });
  channel.update(older.channel);
  const expected = { pinned: true, 'is:following': true, votedUp: true, has_revelmed: true };
  expect(post).toMatchObject({ ...expected, 'thumbs:up:count': 1, revelms: 1 });
  expect(channel.subscribed).toBe(true);

  // Whatever comes later was read later: the member may have changed it on another device.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 16_000);
  // The same record, now taken 16 seconds after the changes: its values win, and the pin, the
  // follow and the vote are gone from the model.
  post.update(older.post);
  expect(post).toMatchObject({ pinned: false, 'is:following': false, votedUp: false });
  jest.restoreAllMocks();
});

test('a server that cannot be told is no refusal until it has said what holds', async () => {
  const post = await fetchPost();
  sandbox.faults.add({ path: VOTES, drop: true });
  // Resolves though the vote has failed, as the failure is told by a message and not thrown. The
  // entity can still be read and says that there is no vote, so the count goes back to 0.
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
  // Put back before the checks, so that a failing one does not leave later tests offline.
  connectivity.connectionInfo = connectionInfo;
  expect(post.votedUp).toBe(false);
  expect(toasts).toEqual(['No Internet Connection']);
});

test('a vote that the phone has sent a second time by itself is cast once more', async () => {
  const post = await fetchPost();
  await post.toggleVote('up');
  // To the server the same vote again is a toggle, so this takes it back, as the next check shows.
  sandbox.state.vote(guidOf('ada'), post.guid, 'up');
  expect(votes(post)).toEqual([]);
  // toggleVote has resolved by now, and confirm goes on behind it: it reads up to 3 times, finds
  // no vote and sends the toggle anew. Hence the wait.
  await waitFor(() => expect(votes(post)).toEqual([guidOf('ada')]));
  expect([post.votedUp, post['thumbs:up:count']]).toEqual([true, 1]);
});

test('a vote that is cast once more over a slow line shows as cast', async () => {
  const post = await fetchPost();
  await post.toggleVote('up');
  sandbox.state.vote(guidOf('ada'), post.guid, 'up');
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + NETWORK_TIMEOUT);
  await waitFor(() => expect(votes(post)).toEqual([guidOf('ada')]));
  clock.mockRestore();
  expect([post.votedUp, post['thumbs:up:count']]).toEqual([true, 1]);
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
  // One toggle, not two. Changes are kept by guid, so the older model joins the change that the
  // first press has made, and wants what is already wanted. A toggle of its own would have taken
  // the vote back and left the list empty.
  expect(votes(post)).toEqual([guidOf('ada')]);

  const elsewhere = await readPost(post.guid);
  await post.toggleVote('up');
  expect(elsewhere.votedUp).toBe(true);
  const unfollow = followChanges(elsewhere);
  expect(elsewhere.votedUp).toBe(false);
  await post.toggleVote('up');
  expect(elsewhere.votedUp).toBe(true);
  unfollow();
});

test('a post that comes into view later shows all that the member has done, not only the last of it', async () => {
  const post = await fetchPost('ada');
  const earlier = await readPost(post.guid);
  const { now } = Date;
  let minutes = 0;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + minutes * 60_000);
  // Gives each step a minute of its own, since news counts only if its time is strictly greater
  // than that of the model's reading.
  const wait = () => (minutes += 1);
  wait();
  await post.toggleExplicit();
  wait();
  updateAll(post, { message: 'Stew', mature: false, 'thumbs:up:user_guids': [] });
  wait();
  await post.toggleVote('up');
  wait();
  const meanwhile = await readPost(post.guid);
  wait();
  updateAll(post, { 'comments:count': 1 });
  wait();
  for (const model of [earlier, meanwhile]) {
    // Following and stopping at once leaves just the catching up. The model read at minute 0 takes
    // the explicit mark of minute 1 and the vote of minute 3, then the news that no later change
    // outdoes: the message and the mark's end of minute 2, and the comment of minute 5. The empty
    // voter list of minute 2 gives way to the vote. The model read at minute 4 has missed only the
    // comment.
    followChanges(model)();
    expect([model.votedUp, model['comments:count']]).toEqual([true, 1]);
  }
  expect(earlier).toMatchObject({ message: 'Stew', mature: false });

  // What has happened live is not undone when it comes into view once more.
  post['comments:count'] = 2;
  // updateAll took the time of the news before it updated this model, so the count of 1 is no
  // later than the model's reading and does not replace the 2.
  followChanges(post)();
  expect(post['comments:count']).toBe(2);
  clock.mockRestore();
});

test('a boosted post keeps its own address, whatever becomes of the post', async () => {
  const post = await fetchPost();
  const { activity } = await getSingle(post.guid);
  const record = { ...activity, urn: 'urn:boost:1', boosted: true, boosted_guid: '1' };
  const boost = ActivityModel.create(record);
  const unfollow = followChanges(boost);
  updateAll(post, activity);
  // storeChange leaves the urn out. With it, the post's own would be laid over that of the boost's
  // record here.
  const stored = restoreModels(() => ActivityModel.create(record));
  expect([boost.urn, stored.urn]).toEqual(['urn:boost:1', 'urn:boost:1']);
  unfollow();
});

test.each<[string, Partial<FaultRule>]>([
  ['a sound line', {}],
  ['a slow line', { delay: 200, times: 1 }],
  ['a line that loses an answer', { loseAnswer: true, times: 1 }],
])('who votes up and then down has voted down, over %s', async (_what, fault) => {
  const post = await fetchPost();
  const elsewhere = await readPost(post.guid);
  const unfollow = followChanges(elsewhere);
  sandbox.faults.add({ path: VOTES, ...fault });
  // The second press does not wait for the first. A change with a rival shows at once but is sent
  // only when nothing of the rival is under way, or the two could reach the server in the wrong
  // order.
  await Promise.all([post.toggleVote('up'), post.toggleVote('down')]);
  for (const model of [post, elsewhere]) {
    await waitFor(() => expect([model.votedUp, model.votedDown]).toEqual([false, true]));
  }
  // Nothing changes it any more.
  await new Promise((resolve) => setTimeout(resolve, 300));
  const held = { up: [], down: [guidOf('ada')] };
  expect(sandbox.state.posts.get(post.guid).votes).toMatchObject(held);
  expect([post.votedUp, elsewhere.votedUp, post.votedDown]).toEqual([false, false, true]);
  unfollow();
});

test('another account neither asks nor hears of it, nor votes in their place', async () => {
  const post = await fetchPost();
  sandbox.faults.add({ path: VOTES, loseAnswer: true });
  const sent = Promise.all([post.toggleVote('up'), post.toggleVote('down')]);
  await new Promise((resolve) => setTimeout(resolve, 100));
  await signIn('hana');
  const before = sandbox.requests.length;
  await sent;
  const asked = sandbox.requests.slice(before).filter(({ path }) => path === 'api/v2/entities');
  expect(asked).toEqual([]);
  // Only the down vote is looked at, as the up vote may have arrived before the change of account.
  // A change whose turn comes later is cancelled before it is sent, because the changes it belongs
  // to are not those of the account now in use.
  expect(sandbox.state.posts.get(post.guid).votes.down).toEqual([]);
  expect(toasts).toEqual([]);
});
