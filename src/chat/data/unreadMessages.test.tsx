/*
 * Runs the unread counts of chat against the sandbox, with hooks rendered under a QueryProvider.
 * Messages are written straight into the state of the sandbox and reach the hooks as live events
 * or with the next fetch. The tests share one query client and one service locator, so what a test
 * leaves in the cache or the session is there for the next.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useSetReadReceipt } from '../conversation/useSetReadReceipt';
import { useChatRoomListQuery } from '../rooms/useChatRoomListQuery';
import {
  useIncrementUnreadOnNewMessage,
  useRefetchUnreadMessages,
  useUnreadMessages,
} from './unreadMessages';

const sandbox = sandboxFor('ada');

// What goes on in the background would keep the test from ending.
afterAll(() => {
  serviceLocator.socket.disconnect();
  queryClient.clear();
});

test('the number grows with each message of others in any room, until the server tells it anew', async () => {
  const { chats, members } = sandbox.state;
  const [ada, linus] = ['ada', 'linus'].map((name) => members.lookUp(name)!.guid) as [
    string,
    string,
  ];
  const rooms = [1, 2].map(() => chats.create(linus, [ada, members.lookUp('grace')!.guid]).guid);
  rooms.forEach((room) => chats.answerRequest(ada, room, true));
  const { socket } = serviceLocator;
  const { result } = renderHook(
    () => {
      useIncrementUnreadOnNewMessage();
      return { ...useUnreadMessages(), refetchAll: useRefetchUnreadMessages() };
    },
    { wrapper: QueryProvider },
  );
  const expectCount = (count: number) => waitFor(() => expect(result.current.count).toBe(count));
  // Until the first fetch the hook answers 0 and increments are dropped, as there is no held value
  // to add to. Only a number above 0 is a base to count from.
  await waitFor(() => expect(result.current.count).toBeGreaterThan(0));
  const { count } = result.current;

  // The listener was there before the connection.
  socket.init();
  // Events come only for rooms that the server has listed for this connection, so nothing is sent
  // before both are in.
  await waitFor(() => expect(socket.chat?.getRooms()).toEqual(expect.arrayContaining(rooms)));
  chats.send(ada, rooms[0]!, 'Is anybody here?');
  const written = rooms.map((room) => chats.send(linus, room, 'Hello').guid);
  // A deletion is no new message, so the live count stays: 0 for Ada's own message and 1 for each
  // of the two from Linus. The refetch then gives one less, as the server no longer counts the
  // deleted one.
  chats.deleteMessage(linus, rooms[0]!, written[0]!);
  await expectCount(count + 2);
  act(() => result.current.refetchAll());
  await expectCount(count + 1);

  // No event arrives for a message sent while disconnected. The count gets from 1 to 2 above the
  // base by the refetch that useChatReconnect makes once a loss was followed by a connect.
  socket.disconnect();
  chats.send(linus, rooms[0]!, 'Are you there?');
  socket.reconnect();
  await expectCount(count + 2);
});

test('whoever has to sign in again learns what is unread', async () => {
  // Without this a count still held from before could stand where 0 is expected below.
  queryClient.clear();
  sandbox.faults.endSessions();
  const { result } = renderHook(
    () => {
      useIncrementUnreadOnNewMessage();
      return useUnreadMessages();
    },
    { wrapper: QueryProvider },
  );
  await waitFor(() => expect(serviceLocator.session.sessionExpired).toBe(true));
  expect(result.current.count).toBe(0);
  // Nothing here asks for the count again: that is left to useRenewedSession.
  await act(() => serviceLocator.resolve('auth').login('ada', SAMPLE_PASSWORD));
  await waitFor(() => expect(result.current.count).toBeGreaterThan(0));
});

test('a conversation is read, though the server hears of it after it was left', async () => {
  const { chats, members } = sandbox.state;
  const [ada, linus] = ['ada', 'linus'].map((name) => members.lookUp(name)!.guid);
  const { guid } = chats.create(linus!, [ada!]);
  chats.answerRequest(ada!, guid, true);
  const { guid: last } = chats.send(linus!, guid, 'Hello');
  const { result } = renderHook(
    () => ({ ...useChatRoomListQuery(), setReadReceipt: useSetReadReceipt() }),
    { wrapper: QueryProvider },
  );
  const expectUnread = (count: number) =>
    waitFor(() =>
      expect(result.current.chats[0]).toMatchObject({
        lastMessagePlainText: 'Hello',
        unreadMessagesCount: count,
      }),
    );
  await expectUnread(1);
  // No conversation is rendered, so its messages query is not active, which is the case where
  // refetchUnreadIfLeft fetches the list of rooms again.
  result.current.setReadReceipt(guid, last);
  await expectUnread(0);
});
