import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createStores } from '@/models/stores/createStores';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { createNotificationsStore } from './createNotificationsStore';
import { fetchNotificationsPage } from './fetchNotificationsPage';

const sandbox = sandboxFor('ada');
const push = {
  registerToken() {},
  deleteToken() {},
  setBadgeCount: jest.fn(),
  clearNotifications: jest.fn(),
};
serviceLocator.register('push', () => push as never);

const { stores, reset } = createStores({ notifications: createNotificationsStore });
const store = stores.notifications;

const me = () => serviceLocator.session.guid!;
const getServerCount = () => sandbox.state.notifications.unreadCount(me());
const tell = (username: string) => {
  const { members, notifications } = sandbox.state;
  const from = members.lookUp('grace')!.guid;
  const to = members.lookUp(username)!.guid;
  notifications.send({ type: 'subscribe', from, to, about: to });
};

beforeAll(async () => {
  serviceLocator.resolve('socket').init();
  serviceLocator.session.onLogout(reset);
  store.init();
  await waitFor(() => expect(serviceLocator.resolve('socket').socket?.connected).toBe(true));
});
beforeEach(async () => {
  sandbox.faults.clear();
  if (getServerCount() < 3) for (let i = 0; i < 3; i++) tell('ada');
  await store.loadUnreadCount();
  expect(store.unread).toBe(getServerCount());
  jest.clearAllMocks();
});
afterAll(() => {
  reset();
  serviceLocator.resolve('socket').disconnect();
});

test('what happens now counts at once, also on the icon of the app', async () => {
  const before = store.unread;
  tell('ada');
  tell('ada');
  await waitFor(() => expect(store.unread).toBe(before + 2));
  expect(push.setBadgeCount.mock.calls).toEqual([[before + 1], [before + 2]]);
  expect(push.clearNotifications).not.toHaveBeenCalled();
});

test('what another device has read no longer counts here', async () => {
  const [latest] = sandbox.state.notifications.of(me());
  sandbox.state.notifications.markRead(me(), latest!.urn);
  await store.loadUnreadCount();
  expect(store.unread).toBe(getServerCount());

  sandbox.state.notifications.markAllRead(me());
  await store.loadUnreadCount();
  expect(store.unread).toBe(0);
  expect(push.clearNotifications).toHaveBeenCalledTimes(1);
});

test('the number that the last run has left on the icon goes when all was read elsewhere', async () => {
  sandbox.state.notifications.markAllRead(me());
  const nextRun = createStores({ notifications: createNotificationsStore }).stores.notifications;
  await nextRun.loadUnreadCount();
  await nextRun.loadUnreadCount();
  expect(push.setBadgeCount.mock.calls).toEqual([[0]]);
  expect(push.clearNotifications).not.toHaveBeenCalled();
});

test('a notification is read once; refused, it is unread again, and a lost answer is no refusal', async () => {
  const { rows } = await fetchNotificationsPage();
  const [first, second] = rows.filter(({ read }) => !read);
  const before = store.unread;
  const path = 'api/v3/notifications/read/*';

  sandbox.faults.add({ path, status: 500, times: 1 });
  const refused = store.markAsRead(first!);
  expect([first!.read, store.unread]).toEqual([true, before - 1]);
  await refused;
  expect([first!.read, store.unread]).toEqual([false, before]);

  sandbox.faults.add({ path, loseAnswer: true, times: 1 });
  await store.markAsRead(second!);
  expect([second!.read, store.unread]).toEqual([true, before - 1]);
  expect(getServerCount()).toBe(store.unread);
});

test('who has looked at the list is told again once there is more', async () => {
  store.setUnread(0);
  await store.loadUnreadCount();
  expect(store.unread).toBe(0);
  serviceLocator.resolve('socket').disconnect();
  tell('ada');
  await store.loadUnreadCount();
  expect(store.unread).toBe(getServerCount());
  serviceLocator.resolve('socket').reconnect();
});

test('who has opened the list before the first count arrives is not told of what is in it', async () => {
  const nextRun = createStores({ notifications: createNotificationsStore }).stores.notifications;
  const first = nextRun.loadUnreadCount();
  nextRun.setUnread(0);
  await first;
  expect(nextRun.unread).toBe(0);
  tell('ada');
  await nextRun.loadUnreadCount();
  expect(nextRun.unread).toBe(getServerCount());
});

test('an account never shows the count of another', async () => {
  tell('mateo');
  sandbox.faults.add({ path: 'api/v3/notifications/unread-count', delay: 1000, times: 1 });
  const late = store.loadUnreadCount();
  await signIn('mateo');
  await waitFor(() => expect(store.unread).toBe(getServerCount()));
  const own = store.unread;
  await late;
  expect(store.unread).toBe(own);
  await waitFor(() => expect(serviceLocator.resolve('socket').socket?.connected).toBe(true));
  tell('ada');
  tell('mateo');
  await waitFor(() => expect(store.unread).toBe(own + 1));
  await signIn('ada');
  await waitFor(() => expect(store.unread).toBe(getServerCount()));
});

test('a setting shows at once, and what the server has in the end', async () => {
  await store.loadPushNotificationsSettings();
  const votes = store.pushNotificationsSettings!.find((s) => s.notification_group === 'votes')!;
  expect([votes.notificationGroup, votes.enabled]).toEqual(['Votes', true]);

  // Off, and on again before the first answer.
  sandbox.faults.add({ path: 'api/v3/notifications/push/settings/votes', status: 500, times: 1 });
  const off = votes.toggleEnabled();
  expect(votes.enabled).toBe(false);
  await Promise.all([off, votes.toggleEnabled()]);
  expect(votes.enabled).toBe(true);
  await votes.toggleEnabled();
  await store.loadPushNotificationsSettings();
  expect(
    store.pushNotificationsSettings!.find((s) => s.notification_group === 'votes'),
  ).toMatchObject({ enabled: false });

  await store.loadMailNotificationsSettings();
  const mail = store.mailsNotificationsSettings!.find(({ _topic }) => _topic === 'top_posts')!;
  await mail.toggleValue('daily');
  expect(sandbox.requests.at(-1)!.body).toEqual({
    notifications: { with: { top_posts: 'daily' } },
  });
  sandbox.faults.add({ path: 'api/v2/settings/emails', method: 'post', status: 500, times: 1 });
  await mail.toggleValue('');
  expect(mail.value).toBe('daily');
});
