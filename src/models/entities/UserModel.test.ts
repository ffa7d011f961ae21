/*
 * Runs the channel model against a sandbox server, signed in as the member ada. Most tests load a
 * channel, call an operation and compare three places: the model, the server's state in the
 * sandbox, and what listeners, the block list or toasts received. Refusals are played by adding a
 * fault for a path, after which the model must show its former state again. The tests of picture
 * sources and external handles need no request, since they build models from plain fields.
 */
import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { registerToast } from '@/foundation/toasts/showNotification';
import { sandboxFor } from '../../../testing/sandboxFor';
import { BaseModel } from './BaseModel';
import type { EntityRecord } from './records';
import { UserModel } from './UserModel';

const sandbox = sandboxFor('ada');
let ada: string;

beforeAll(async () => {
  ada = serviceLocator.session.guid!;
});

async function fetchChannel(name: string): Promise<UserModel> {
  return UserModel.create((await serviceLocator.resolve('channel').load(name)).channel);
}

test('a subscription shows at once, is announced, and goes back when it is refused', async () => {
  const { subscriptions } = sandbox.state.members;
  const grace = await fetchChannel('grace');
  const { subscribed, subscribers_count: count = 0 } = grace;
  // The expected count follows from the state that was loaded: a count of 5 becomes 4 if the
  // viewer was subscribed, otherwise 6.
  const newCount = subscribed ? count - 1 : count + 1;
  const listener = jest.fn();
  BaseModel.events.on('toggleSubscription', listener);
  // Taken off its object on purpose: the operation is bound when it is read, so it must work as a
  // plain callback.
  const { toggleSubscription } = grace;

  const sent = toggleSubscription();
  // Checked before the promise is awaited, since the change has to show without the server's
  // answer.
  expect(grace).toMatchObject({ subscribed: !subscribed, subscribers_count: newCount });
  await sent;
  expect((await fetchChannel('grace')).subscribers_count).toBe(newCount);
  expect(subscriptions.has(ada, grace.guid)).toBe(!subscribed);
  expect(listener.mock.calls).toEqual([[{ user: grace, shouldUpdateFeed: false }]]);

  sandbox.faults.add({ path: 'api/v1/subscribe/*', status: 500 });
  await expect(toggleSubscription()).rejects.toThrow('500');
  // The refused call tried to undo the first one, so the state after the first is what must come
  // back.
  expect(grace).toMatchObject({ subscribed: !subscribed, subscribers_count: newCount });
  expect(listener).toHaveBeenCalledTimes(1);
});

test('a block shows at once in the list of the blocked, and goes back when it is refused', async () => {
  const blockList = serviceLocator.resolve('blockList');
  const linus = await fetchChannel('linus');

  const sent = linus.toggleBlock();
  expect(blockList.has(linus.guid)).toBe(true);
  await sent;
  expect(linus.blocked).toBe(true);
  expect(sandbox.state.members.blocks.has(ada, linus.guid)).toBe(true);

  sandbox.faults.add({ path: 'api/v1/block/*', status: 500 });
  // Resolves in spite of the refusal, because toggleBlock logs the failure; only the state tells
  // that nothing changed.
  await linus.toggleBlock(false);
  expect(linus.blocked).toBe(true);
  expect(blockList.has(linus.guid)).toBe(true);
  sandbox.faults.clear();
  await linus.toggleBlock(false);
  expect(blockList.has(linus.guid)).toBe(false);
});

test('an explicit channel is covered until the viewer wants to see it, but never to its member', async () => {
  const grace = await fetchChannel('grace');
  const own = await fetchChannel('ada');
  expect(grace.shouldShowMaskNSFW()).toBe(false);
  // With both channels explicit, only ownership can explain why the viewer's own stays uncovered.
  grace.is_mature = own.is_mature = true;
  expect([grace.shouldShowMaskNSFW(), own.shouldShowMaskNSFW()]).toEqual([true, false]);
  serviceLocator.session.getUser().mature = true;
  expect(grace.shouldShowMaskNSFW()).toBe(false);
});

test('credentials go with pictures of the network only', () => {
  const headers = { Authorization: expect.stringContaining('Bearer') };
  // Equal values of icontime and time_created stand for a channel without an uploaded avatar.
  const channel = (fields: Partial<EntityRecord>) =>
    UserModel.create({ guid: '7', icontime: 9, time_created: 9, ...fields });

  expect(channel({}).getAvatarSource()).toEqual({ uri: `${APP_URI}icon/7/medium/9`, headers });
  expect(channel({}).getBannerSource()).toEqual({
    uri: `${APP_URI}fs/v1/banners/7/fat/9`,
    headers,
  });
  // The icontime is appended to the carousel's source as it stands, hence the 9 after the question
  // mark.
  const foreign = channel({ carousels: [{ src: 'https://example.com/banner?' }] });
  expect(foreign.getBannerSource()).toEqual({ uri: 'https://example.com/banner?9' });
  expect(channel({}).hasAvatar()).toBe(false);
  expect(channel({ icontime: 10 }).hasAvatar()).toBe(true);
});

test.each([
  ['ada@example.com', 'activitypub', { handle: 'ada', source: 'example.com' }],
  ['ada@', 'activitypub', undefined],
  ['ada@example.com', undefined, undefined],
])('the member %s of the network %s', (username, source, expected) => {
  expect(UserModel.create({ username, source }).getExternalData()).toEqual(expected);
});

test('the switch for videos is saved, or goes back with a word', async () => {
  const toast = jest.fn();
  registerToast(toast);
  const me = await fetchChannel('me');
  // The switch returns no promise to await, so the test gives the request 50 ms to finish.
  const settle = () => new Promise((resolve) => setTimeout(resolve, 50));

  me.toggleDisableAutoplayVideos();
  await settle();
  expect(sandbox.state.members.get(ada).disable_autoplay_videos).toBe(true);

  sandbox.faults.add({ path: 'api/v1/settings', status: 500 });
  me.toggleDisableAutoplayVideos();
  // The first switch left it at true, so the second shows false until the refusal restores true.
  expect(me.disable_autoplay_videos).toBe(false);
  await settle();
  expect(me.disable_autoplay_videos).toBe(true);
  expect(toast.mock.calls.map(([{ message }]) => message as string)).toEqual([
    'Changes Saved',
    'Server error 500',
  ]);
});
