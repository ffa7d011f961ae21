/*
 * Drives the live connection through a whole client and a sandbox, whose state the tests change
 * and whose connections they cut. Before each test `init` comes ahead of the login, so that the
 * sign-in reaches its listener and opens the socket. Most tests observe a post's vote count
 * through `watch`, whose `vote` returns the counts heard for that one vote. `settle` brackets each
 * vote, which is what gives an empty result its meaning: the event was not sent, rather than late.
 */
import { waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';

import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';
import { ChatRoomEventType, type ChatRoomEvent } from './GlobalChatSocketService';
import type { SocketService } from './SocketService';

const PASSWORD = 'Sandbox1!';

const sandbox = openSandbox();
let client: ReturnType<typeof startClient>;
let socket: SocketService;

beforeEach(async () => {
  client = startClient();
  client.storages.session.clearAll();
  socket = client.serviceLocator.socket;
  socket.init();
  await client.auth.login('ada', PASSWORD);
});
afterEach(() => socket.disconnect());

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;
/** The client waits for a second and a half at most before it tries again. */
const waitUntilConnected = (connected = true) =>
  waitFor(() => expect(socket.socket?.connected).toBe(connected));

/** Everything that the server has sent so far has arrived, once it answers the client's last question. */
async function settle(): Promise<void> {
  await waitUntilConnected();
  await new Promise<void>((resolve) => {
    // The listener is in place before the question goes out, so the answer cannot be missed.
    // Events of one connection arrive in order, so whatever was sent before the answer has been
    // handled by then.
    socket.socket?.once('chat_rooms', () => resolve());
    socket.emit('chat_refresh_rooms');
  });
}

/** A post that the client watches `times` times. */
function watch(times = 1) {
  const { guid } = sandbox.state.posts.create(guidOf('linus'), { message: 'Hello' });
  const room = `entity:metrics:${guid}`;
  const counts: number[] = [];
  for (let each = 0; each < times; each += 1) socket.join(room);
  // One handler serves however many joins there are, so a broadcast adds one count even when the
  // room was joined twice.
  socket.subscribe(room, (metrics: string) => counts.push(JSON.parse(metrics)['thumbs:up:count']));
  const vote = async () => {
    await settle();
    sandbox.state.vote(guidOf('linus'), guid, 'up');
    await settle();
    // Emptying the array while returning it keeps the counts of one vote out of the next.
    return counts.splice(0);
  };
  return { room, vote };
}

test('rooms are joined as soon as there is a connection, and again after a lost one', async () => {
  const { vote } = watch();
  expect(await vote()).toEqual([1]);

  sandbox.faults.dropSockets();
  // Without this wait, `settle` could take the connection that is about to drop for the new one.
  // The second vote of the same member takes the first back, hence 0 after 1.
  await waitUntilConnected(false);
  expect(await vote()).toEqual([0]);
});

test('the connection moves to the network that the phone has changed to', async () => {
  const connectivity = client.serviceLocator.resolve('connectivity');
  const changeTo = (type: string) =>
    runInAction(() => (connectivity.connectionInfo = { type, isConnected: true }));
  const { vote } = watch();
  await settle();
  // The reaction in `init` ignores a change away from 'unknown', so learning the first network
  // type does not cut a working connection.
  changeTo('wifi');
  expect(socket.socket?.connected).toBe(true);
  changeTo('cellular');
  // No waiting is needed: the reaction runs as soon as the action ends and closes the socket at
  // once, while connecting again takes a round trip.
  expect(socket.socket?.connected).toBe(false);
  expect(await vote()).toEqual([1]);
});

test('a room that two views watch is left with the second', async () => {
  await settle();
  const { room, vote } = watch(2);
  // Two joins left two entries, so this removes one and tells the server nothing. The second call
  // removes the last and sends 'leave'; the handler is still subscribed, so the silence afterwards
  // comes from the server.
  socket.leave(room);
  expect(await vote()).toEqual([1]);
  socket.leave(room);
  expect(await vote()).toEqual([]);
});

test('a refused token is no end: the connection comes back with the renewed one', async () => {
  const { vote } = watch();
  await settle();
  sandbox.faults.expireTokens();
  sandbox.faults.dropSockets();
  // `connected` is false during ordinary retries too; `active` turns false only when the client
  // has stopped trying by itself.
  await waitFor(() => expect(socket.socket?.active).toBe(false));

  // This request gets the token renewed. The reaction to `session.token` then finds the socket
  // inactive and connects it.
  await client.api.get('api/v1/settings');
  expect(await vote()).toEqual([1]);
});

test('nor is a token that was renewed while the server looked at it', async () => {
  const { vote } = watch();
  await settle();
  const { session, auth } = client;
  // The grant is held back until the connection opens, so the token changes while the socket is
  // still active and the token reaction does nothing. It is the 'connect_error' handler that must
  // notice that the sent token differs from the session's and reconnect.
  const grant = await auth.refreshToken(
    session.getRefreshTokenFrom(session.activeIndex),
    session.getAccessTokenFrom(session.activeIndex),
  );
  sandbox.faults.dropSockets();
  // By then the old one has been sent.
  socket.socket?.io.once('open', () => session.isRelogin('ada', grant));
  await waitUntilConnected(false);
  expect(await vote()).toEqual([1]);
});

test('each account has a connection of its own', async () => {
  await settle();
  const heard: string[] = [];
  const notify = (username: string) =>
    sandbox.state.notifications.send({
      type: 'subscribe',
      from: guidOf('grace'),
      to: guidOf(username),
      about: guidOf('grace'),
    });
  const { vote } = watch();
  const first = socket.socket;

  // This sign-in closes ada's socket and builds another with no rooms or handlers, so the vote
  // watched above goes unheard.
  await client.auth.login('linus', PASSWORD);
  socket.subscribeAny((event: string) => heard.push(event));
  await settle();
  heard.length = 0;
  notify('ada');
  notify('linus');
  expect(await vote()).toEqual([]);
  // The 'chat_rooms' events are answers to `settle` itself. One notification remains, although
  // both members were sent one.
  expect(heard.filter((event) => event !== 'chat_rooms')).toEqual(['notification']);
  expect(first?.connected).toBe(false);

  client.session.logout();
  expect(socket.socket).toBeUndefined();
  // Without a socket these calls do nothing but still return the service, so the chain must not
  // throw.
  socket.emit('join').subscribe('notification', jest.fn()).join('comments:1').leave('comments:1');
});

test('chat events reach those who listen to the room, then those who listen to all', async () => {
  const { chats } = sandbox.state;
  const room = chats.create(guidOf('ada'), [guidOf('linus')]);
  await settle();
  const { chat } = socket;
  expect(chat?.getRooms()).toContain(room.guid);

  const heard: unknown[] = [];
  const listener = (event: ChatRoomEvent) => heard.push(event);
  chat?.onAny((guid, event) => heard.push([guid, event]));
  // Registered ahead of the working listener, so an error that was not caught for each listener
  // separately would keep the event from it.
  chat?.on(room.guid, () => {
    throw new Error('One view fails');
  });
  chat?.on(room.guid, listener);
  chat?.on('another room', listener);
  const message = chats.send(guidOf('linus'), room.guid, 'Hello');
  await settle();
  const event: ChatRoomEvent = {
    type: ChatRoomEventType.NewMessage,
    metadata: { senderGuid: guidOf('linus'), messageGuid: message.guid },
  };
  expect(heard.splice(0)).toEqual([event, [room.guid, event]]);

  chat?.off(room.guid, listener);
  // Listening again replaces the handler instead of adding one, so the deletion below is heard
  // once, and by the listener for all rooms alone.
  chat?.listen();
  chats.deleteMessage(guidOf('linus'), room.guid, message.guid);
  await settle();
  expect(heard).toEqual([[room.guid, { ...event, type: ChatRoomEventType.MessageDeleted }]]);
});
