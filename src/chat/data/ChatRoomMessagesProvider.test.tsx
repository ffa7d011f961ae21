/*
 * Runs whole conversations against the sandbox's server, over a line that delays, drops or spoils
 * answers. `createRoom` writes on the server's side, `open` renders the provider as a member would
 * see it, and `show` waits until exactly the given texts are there, newest first. The tests cover
 * paging in both directions, catching up, the outbox, changes of account and deletion. The socket
 * and the sandbox are shared, so a test that disconnects the one or leaves a lasting fault in the
 * other has to undo it.
 */
import { focusManager } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ChatRoomInviteRequestActionEnum } from '@/network/graphql/enumerations';
import { QueryProvider } from '@/network/queries/QueryProvider';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { replyToRequest } from '../conversation/replyToRequest';
import { ChatRoomMessagesProvider, useChatRoomMessageContext } from './ChatRoomMessagesProvider';
import { useRefreshRoomsIds } from './chatRoomEvents';
import { resendMessage } from './outbox';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
/** Lost answers are looked for after a pause. */
const patience = { timeout: 20_000 };

beforeAll(() => serviceLocator.socket.init());
afterAll(() => serviceLocator.socket.disconnect());

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;
const spoil = (operation: string, fault: Partial<FaultRule>) =>
  sandbox.faults.add({ path: 'api/graphql', operation, ...fault });
/**
 * Matches the text of a query, so mutations are not counted by this.
 */
const countRequests = (operation: string) =>
  sandbox.requests.filter(({ body }) => JSON.stringify(body)?.includes(`query ${operation}(`))
    .length;

/** A room of Mateo, Ada and Linus in which so many messages have been written. */
function createRoom(count: number) {
  const { chats } = sandbox.state;
  const mateo = guidOf('mateo');
  const { guid } = chats.create(mateo, [guidOf('ada'), guidOf('linus')]);
  const write = (text: string) => chats.send(mateo, guid, text).guid;
  // The texts count from 1 and the guids from 0: `guids[24]` belongs to message 25.
  const guids = Array.from({ length: count }, (_, index) => write(`${index + 1}`));
  return {
    guid,
    guids,
    write,
    getTexts: () => chats.messagesOf(guid).map((each) => each.plainText),
  };
}

function open(roomGuid: string) {
  const useConversation = () => {
    useRefreshRoomsIds(roomGuid);
    return useChatRoomMessageContext();
  };
  const { result, unmount } = renderHook(useConversation, {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryProvider>
        <ChatRoomMessagesProvider roomGuid={roomGuid}>{children}</ChatRoomMessagesProvider>
      </QueryProvider>
    ),
  });
  // Compares the whole list, so a message that shows twice or in the wrong place fails as well as
  // a missing one.
  const show = (...texts: string[]) =>
    waitFor(
      () => expect(result.current.messages.map(({ node }) => node.plainText)).toEqual(texts),
      patience,
    );
  // A message without a cursor is known only on this side as yet. An empty list passes at once, so
  // `show` has to follow where the content matters.
  const allArrive = () =>
    waitFor(
      () => expect(result.current.messages.every(({ cursor }) => cursor)).toBe(true),
      patience,
    );
  return { chat: () => result.current, show, allArrive, unmount };
}

/** From the newest down to the oldest. */
const numbers = (newest: number, oldest: number) =>
  Array.from({ length: newest - oldest + 1 }, (_, index) => `${newest - index}`);

test('older messages come as they are asked for, newer ones by themselves', async () => {
  const { guid, guids, write } = createRoom(30);
  const { chat, show } = open(guid);
  // A page holds 12 messages: 30 down to 19.
  await show(...numbers(30, 19));

  // Both directions at once, while one of the messages goes.
  spoil('GetChatMessages', { delay: 300, times: 2 });
  // The older page is asked for first and awaited last, so that message 31 arrives and 25 goes
  // while it is under way. A page that put back an old copy of the list would lose the one or
  // revive the other.
  await act(async () => {
    const older = chat().fetchNextPage();
    write('31');
    sandbox.state.chats.deleteMessage(guidOf('mateo'), guid, guids[24]!);
    await older;
  });
  const latest = [...numbers(31, 26), ...numbers(24, 19)];
  await show(...latest, ...numbers(18, 7));
  await act(() => chat().fetchNextPage());
  await act(() => chat().fetchNextPage());
  await show(...latest, ...numbers(18, 1));
  const asked = countRequests('GetChatMessages');
  // The beginning has been reached, so there is no cursor left to ask with, and no request may go
  // out.
  await act(() => chat().fetchNextPage());
  expect(countRequests('GetChatMessages')).toBe(asked);
});

test('what is written while and after a request is accepted comes by itself', async () => {
  const { guid, write } = createRoom(1);
  const { members } = sandbox.state.chats.get(guid);
  members.get(guidOf('ada'))!.request = true;
  const { show } = open(guid);
  await show('1');
  // Written while the room is still a request, so it is not expected to show yet. Accepting has
  // the room list sent again, and with that event the conversation catches up.
  write('2');
  await replyToRequest(guid, ChatRoomInviteRequestActionEnum.Accept);
  await show('2', '1');
  write('3');
  await show('3', '2', '1');
});

test('older messages come also when their first answer is lost', async () => {
  const { guid } = createRoom(14);
  const { chat, show } = open(guid);
  await show(...numbers(14, 3));
  spoil('GetChatMessages', { status: 503, times: 1 });
  // One call must do, although its first answer is a 503: the retry happens inside it. Of 14
  // messages the first page shows 12, so 2 and 1 are left.
  await act(() => chat().fetchNextPage());
  await show(...numbers(14, 1));
});

test.each([0, 5])('what %i messages grow by in the dark is there on return', async (count) => {
  const { guid, write } = createRoom(count);
  const { chat, show } = open(guid);
  await waitFor(() => expect(chat().isLoading).toBe(false));
  // From here no event tells of new messages; only the return to the foreground can.
  serviceLocator.socket.disconnect();
  for (let number = count + 1; number <= count + 25; number += 1) write(`${number}`);
  // The first attempt to catch up fails too, and the next follows after a pause.
  spoil('GetChatMessages', { status: 500, times: 1 });
  act(() => focusManager.setFocused(false));
  // Listeners hear only of a change of focus, so it has to be taken away before it is given back.
  act(() => focusManager.setFocused(true));
  // With 5 messages there is a cursor to go on from, and the newer pages follow one another up to
  // 30. An empty room has none: its newest page, 25 to 14, becomes the first, and the rest counts
  // as older, 13 to 2 and then 1.
  if (count) await show(...numbers(count + 25, 1));
  else await show(...numbers(25, 14));
  await act(() => chat().fetchNextPage());
  await act(() => chat().fetchNextPage());
  await show(...numbers(count + 25, 1));
  // The tests after this one need the shared socket again.
  serviceLocator.socket.reconnect();
});

test('a room that is open twice shows everything once', async () => {
  const { guid, write } = createRoom(14);
  const views = [open(guid), open(guid)];
  for (const { show } of views) await show(...numbers(14, 3));
  write('15');
  // Both views ask for messages 2 and 1 at the same time. The page that comes second finds the
  // start of the list moved and must be left out.
  await act(() => Promise.all(views.map(({ chat }) => chat().fetchNextPage())));
  for (const { show } of views) await show(...numbers(15, 1));
});

test('what was sent shows also to who has left the conversation meanwhile and come back', async () => {
  const { guid } = createRoom(1);
  const before = open(guid);
  await before.show('1');
  // Kept from the view that is about to close, as an upload would keep it that ends only after the
  // member has left.
  const { loadNewMessages } = before.chat();
  before.unmount();
  const { show } = open(guid);
  await show('1');
  sandbox.state.chats.send(guidOf('ada'), guid, 'A picture');
  // Called on the closed conversation, it has to pass the request on to the open one of the same
  // room.
  await act(loadNewMessages);
  await show('A picture', '1');
});

test('a conversation that could not be fetched is there with its next message', async () => {
  const { guid, write } = createRoom(1);
  // Without `times` the fault lasts until the faults are cleared below.
  spoil('GetChatMessages', { status: 500 });
  const { chat, show } = open(guid);
  await waitFor(() => expect(chat().error).toBeTruthy());
  sandbox.faults.clear();
  // The event of this message starts the catching up, which first fetches the page that had
  // failed. Hence 1 comes along with 2.
  write('2');
  await show('2', '1');
});

test('a message shows at once and arrives once and in its place, however bad the line', async () => {
  const { guid, getTexts } = createRoom(1);
  const { chat, show, allArrive } = open(guid);
  await show('1');
  // Some answers are lost after the server has taken the message, and some requests never reach
  // it. The first must not be sent twice, the second must be sent again.
  spoil('CreateChatMessage', { loseAnswer: true, every: 2 });
  spoil('CreateChatMessage', { drop: true, every: 3 });
  // Three of the four texts are alike, so a lost answer cannot be cleared up by the text alone.
  act(() => ['a', 'a', 'b', 'a'].forEach((text) => chat().send(text)));
  // Looked at without waiting: the four new ones stand on top without a cursor, above the one the
  // server already has.
  expect(chat().messages.map(({ cursor }) => Boolean(cursor))).toEqual([
    false,
    false,
    false,
    false,
    true,
  ]);
  await allArrive();
  await show('a', 'b', 'a', 'a', '1');
  expect(getTexts()).toEqual(['1', 'a', 'a', 'b', 'a']);
  // Whatever was repaired on the way is not reported to the member.
  expect(toasts).toEqual([]);
});

test('a refused message stays, says so and can be sent again or given up', async () => {
  const { guid, getTexts } = createRoom(0);
  const { chat, show, allArrive } = open(guid);
  const errors = [{ message: 'Too fast' }];
  // A refusal within a 200 brings its own words, which the toast shows; the 429 has none and gets
  // the general sentence. Neither may hold up "c".
  spoil('CreateChatMessage', { status: 200, body: { data: null, errors }, times: 1 });
  spoil('CreateChatMessage', { status: 429, times: 1 });
  act(() => ['a', 'b', 'c'].forEach((text) => chat().send(text)));
  const sorry = 'Sorry, it looks like there was an error.';
  await waitFor(() => expect(toasts).toEqual(['Too fast', sorry]));
  await waitFor(() => expect(getTexts()).toEqual(['c']));

  // The list runs from the newest down, so "b" comes before "a".
  const [b, a] = chat().messages.filter(({ hasFailed }) => hasFailed);
  expect([a?.node.plainText, b?.node.plainText]).toEqual(['a', 'b']);
  act(() => resendMessage(a!.node.guid));
  act(() => chat().discard(b!.node.guid));
  await allArrive();
  // Sent again, "a" reaches the server after "c" and so stands above it.
  await show('a', 'c');
});

test.each(['before', 'after'])(
  'a message that arrives %s the server has answered that it broke down is there once',
  async (when) => {
    const { guid, getTexts } = createRoom(1);
    const { chat, show, allArrive } = open(guid);
    await show('1');
    const arrive = () => sandbox.state.chats.send(guidOf('ada'), guid, 'a');
    // The delay leaves time for the message to appear on the server before the 500 comes back.
    spoil('CreateChatMessage', { status: 500, delay: 500, times: 1 });
    act(() => chat().send('a'));
    if (when === 'before') {
      // Both the operation and the room must match, so that a message sent to another room does
      // not count.
      const isSent = ({ body }: { body: unknown }) =>
        ['CreateChatMessage', guid].every((part) => JSON.stringify(body)?.includes(part));
      await waitFor(() => expect(sandbox.requests.some(isSent)).toBe(true));
      arrive();
    } else {
      await waitFor(() => expect(toasts).toEqual(['Server error 500']));
      arrive();
      // The message is on the server by now, so sending again has to find it there instead of
      // writing a second one.
      act(() => resendMessage(chat().messages.find(({ hasFailed }) => hasFailed)!.node.guid));
    }
    await allArrive();
    await show('a', '1');
    expect(getTexts()).toEqual(['1', 'a']);
  },
);

test('what was on its way waits for its account', async () => {
  const { guid, getTexts } = createRoom(1);
  const first = open(guid);
  await first.show('1');
  // Keeps "a" under way while the view closes and the account changes; "b" waits behind it.
  spoil('CreateChatMessage', { delay: 500, times: 1 });
  act(() => ['a', 'b'].forEach((text) => first.chat().send(text)));
  await waitFor(() => expect(countRequests('GetChatMessages')).toBeGreaterThan(0));
  first.unmount();
  await signIn('linus');
  const other = open(guid);
  // The first of them may reach the server meanwhile.
  await waitFor(() => {
    const shown = other.chat().messages.map(({ node }) => node.plainText);
    // Linus must see just what the server holds, and none of what still waits for Ada.
    expect(shown).toEqual(getTexts().reverse());
  }, patience);
  other.unmount();

  await signIn('ada');
  const again = open(guid);
  // Back in Ada's account the rest is delivered, in the order in which it was written and without
  // a second "a".
  await again.allArrive();
  await again.show('b', 'a', '1');
  expect(getTexts()).toEqual(['1', 'a', 'b']);
});

// Each case names the fault, the toast and what is left. A lost answer still counts as deleted,
// because the message is gone from the server; a `false` in a good answer counts as a failure.
test.each<[string, Partial<FaultRule> | undefined, string, string[]]>([
  ['is done', undefined, 'Message deleted', []],
  ['is done, but its answer lost', { loseAnswer: true }, 'Message deleted', []],
  ['does not arrive', { drop: true }, "Can't reach the server", ['1']],
  [
    'is refused without a word',
    { status: 200, body: { data: { deleteChatMessage: false } } },
    'Error deleting message',
    ['1'],
  ],
])('a deletion that %s', async (_how, fault, toast, left) => {
  const { guid } = createRoom(0);
  const message = sandbox.state.chats.send(guidOf('ada'), guid, '1');
  const { chat, show } = open(guid);
  await show('1');
  if (fault) spoil('DeleteChatMessage', fault);
  let deletion = Promise.resolve();
  // The deletion is started but not awaited, to see the message marked as leaving before the
  // server has answered.
  act(() => {
    deletion = chat().deleteMessage(message.guid);
  });
  expect(chat().messages).toMatchObject([{ isLeaving: true }]);
  await act(() => deletion);
  expect(toasts).toEqual([toast]);
  await show(...left);
});
