import { act, renderHook, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { sandboxFor } from '../../../testing/sandboxFor';
import {
  useIncrementUnreadOnNewMessage,
  useRefetchUnreadMessages,
  useUnreadMessages,
} from './unreadMessages';

const sandbox = sandboxFor('ada');

test('the number grows with each message of any room, until the server tells it anew', async () => {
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
  await waitFor(() => expect(result.current.count).toBeGreaterThan(0));
  const { count } = result.current;

  // The listener was there before the connection.
  socket.init();
  await waitFor(() => expect(socket.chat?.getRooms()).toEqual(expect.arrayContaining(rooms)));
  const written = rooms.map((room) => chats.send(linus, room, 'Hello').guid);
  chats.deleteMessage(linus, rooms[0]!, written[0]!);
  await expectCount(count + 2);
  act(() => result.current.refetchAll());
  await expectCount(count + 1);
  socket.disconnect();
});
