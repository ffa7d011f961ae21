import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { QueryProvider } from '@/network/queries/QueryProvider';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ChatRoomMessagesProvider, useChatRoomMessageContext } from './ChatRoomMessagesProvider';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;

/** A conversation of Ada with Mateo in which that many messages have been said. */
async function openRoom(count: number) {
  const { chats } = sandbox.state;
  const [ada, mateo] = [guidOf('ada'), guidOf('mateo')];
  const room = chats.create(mateo, [ada, guidOf('linus')]).guid;
  const say = (text: string, who = mateo) => chats.send(who, room, text);
  for (let number = 1; number <= count; number += 1) say(`${number}`);
  const { result, unmount } = renderHook(useChatRoomMessageContext, {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryProvider>
        <ChatRoomMessagesProvider roomGuid={room}>{children}</ChatRoomMessagesProvider>
      </QueryProvider>
    ),
  });
  const texts = () => result.current.messages.map(({ node }) => node.plainText);
  const pending = () => result.current.messages.filter(({ cursor }) => !cursor);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return { room, say, texts, pending, unmount, chat: () => result.current };
}

const range = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, index) => `${from - index}`);

beforeAll(() => {
  const { serviceLocator } = jest.requireActual('@/foundation/container/serviceLocator');
  serviceLocator.socket.init();
});
afterEach(() => sandbox.faults.clear());

test('older messages come page by page, newer ones by themselves', async () => {
  const { chat, texts, say } = await openRoom(30);
  expect(texts()).toEqual(range(30, 19));
  await act(() => chat().fetchNextPage());
  await waitFor(() => expect(texts()).toEqual(range(30, 7)));
  say('31');
  await waitFor(() => expect(texts()).toEqual(range(31, 7)));
});

test('a message shows at once and is there once, however often its answer is lost', async () => {
  const { chat, texts, pending, room } = await openRoom(2);
  sandbox.faults.add({
    path: 'api/graphql',
    operation: 'CreateChatMessage',
    loseAnswer: true,
    every: 2,
  });
  act(() => ['a', 'a', 'b'].forEach((text) => chat().send(text)));
  expect(texts()).toEqual(['b', 'a', 'a', '2', '1']);
  await waitFor(() => expect(pending()).toEqual([]), { timeout: 20_000 });
  expect(texts()).toEqual(['b', 'a', 'a', '2', '1']);
  expect(sandbox.state.chats.messagesOf(room)).toHaveLength(5);
  expect(toasts).toEqual([]);
});
