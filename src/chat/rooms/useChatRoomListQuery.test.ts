import { act, renderHook, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { addMember } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useChatRoomListQuery, usePrefetchChatRoomList } from './useChatRoomListQuery';

const sandbox = sandboxFor('ada');

beforeAll(() => serviceLocator.socket.init());
// What goes on in the background would keep the test from ending.
afterAll(() => {
  serviceLocator.socket.disconnect();
  queryClient.clear();
});

test('what is said anywhere shows in its row, which stays in its place', async () => {
  const { chats, members } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const rooms = Array.from({ length: 26 }, () => {
    const other = addMember(sandbox.state);
    const { guid } = chats.create(ada, [other]);
    return { guid, other, say: (text: string) => chats.send(other, guid, text).guid };
  });
  rooms.forEach(({ say }, index) => say(`Hello ${index}`));

  const { result } = renderHook(useChatRoomListQuery, { wrapper: QueryProvider });
  const row = (guid: string) => {
    const { chats: entries } = result.current;
    const index = entries.findIndex(({ node }) => node.guid === guid);
    const { lastMessagePlainText, unreadMessagesCount } = entries[index] ?? {};
    return [index, lastMessagePlainText, unreadMessagesCount];
  };
  await waitFor(() => expect(result.current.chats).toHaveLength(12));
  // The list reaches its end while it is refreshed.
  await act(async () => {
    void result.current.refetch();
    await result.current.fetchNextPage();
  });
  await waitFor(() => expect(result.current.chats).toHaveLength(24));
  // As when the tab bar is built anew for another theme.
  renderHook(usePrefetchChatRoomList, { wrapper: QueryProvider });
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));

  const { guid, say, other } = rooms[10]!;
  const [place] = row(guid);
  expect(place).toBeGreaterThan(12);
  // The first message is still being looked up when the second one comes.
  sandbox.faults.add({ path: 'api/graphql', operation: 'GetChatRoom', delay: 200, times: 1 });
  say('One');
  const second = say('Two');
  await waitFor(() => expect(row(guid)).toEqual([place, 'Two', 4]));
  chats.deleteMessage(other, guid, second);
  await waitFor(() => expect(row(guid)).toEqual([place, 'One', 2]));
  // What the member has written, maybe on another device, is nothing to read.
  chats.send(ada, guid, 'Three');
  await waitFor(() => expect(row(guid)).toEqual([place, 'Three', 0]));

  const shown = result.current.chats;
  sandbox.requests.length = 0;
  rooms[0]!.say('Too far down');
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(result.current.chats).toBe(shown);
  expect(sandbox.requests).toEqual([]);
});
