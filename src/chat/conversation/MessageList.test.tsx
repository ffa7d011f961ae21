/*
 * Runs the message list with its providers against a sandbox that plays the server, and checks
 * both what is on the screen and what the server has recorded. Most tests create a room, draw it,
 * wait for a text and then act as the member or as somebody else in the room. There is no real
 * layout here, so tests about reading either call the list's reports themselves or give the boxes
 * their sizes by hand. Each room is a new one, which keeps the messages of the tests apart.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';
import { FlatList, ScrollView } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';

import { InScreen } from '../../../testing/InScreen';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ChatRoomProvider } from '../data/ChatRoomProvider';
import { sendMessage } from '../data/outbox';
import { MessageList, type MessageListProps } from './MessageList';

const sandbox = sandboxFor('ada');
// The cache is shared by the tests, and timers of its queries could keep the run from ending.
afterAll(() => queryClient.clear());

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;

/** A room in which these have been said, and the guids of the messages. */
function createRoom(...texts: [username: string, text: string][]) {
  // The guids come in the order of sending, the oldest first, while the list has the newest first.
  const { chats } = sandbox.state;
  const { guid } = chats.create(guidOf('mateo'), [guidOf('ada'), guidOf('linus')]);
  const guids = texts.map(([username, text]) => chats.send(guidOf(username), guid, text).guid);
  return { guid, guids };
}

const Conversation = (props: MessageListProps) => (
  <QueryProvider>
    <ChatRoomProvider roomGuid={props.roomGuid}>
      <MessageList {...props} />
    </ChatRoomProvider>
  </QueryProvider>
);

/**
 * Resolves once the text is there and the list has settled. `accept` draws the same tree again
 * without the request, so the list stays mounted and still knows what was read before.
 */
async function show(roomGuid: string, text: string, isRequest = false) {
  const draw = (isAsked: boolean) => <Conversation isRequest={isAsked} roomGuid={roomGuid} />;
  const { rerender, unmount } = render(draw(isRequest), { wrapper: InScreen });
  await screen.findByText(text);
  // The list goes on drawing for a moment.
  await act(() => delay(100));
  return { accept: () => rerender(draw(false)), unmount };
}

test('the first of a run says who wrote it, the last one when', async () => {
  const { guid } = createRoom(
    ['mateo', 'One'],
    ['mateo', 'Two'],
    ['mateo', 'Three'],
    ['ada', 'Me'],
  );
  await show(guid, 'Two');
  const times = /^\d+:\d\d[ap]m$/;
  // Mateo's three messages are one run, so his name stands once, above "One". The times belong to
  // "Three" and "Me", the last of their runs.
  expect(screen.getAllByText('Mateo Fuentes')).toHaveLength(1);
  expect(screen.getAllByText(times)).toHaveLength(2);

  // "Two" is within the run and gains a time, which makes three; "Three" had one and loses it,
  // which makes two again.
  fireEvent.press(screen.getByText('Two'));
  expect(screen.getAllByText(times)).toHaveLength(3);
  fireEvent.press(screen.getByText('Three'));
  expect(screen.getAllByText(times)).toHaveLength(2);
});

test('the server hears how far the member has read, and nothing before a request is accepted', async () => {
  const { guid, guids } = createRoom(['mateo', 'One'], ['mateo', 'Two'], ['mateo', 'Three']);
  const [one, two, three] = guids;
  const getReceipts = () =>
    sandbox.requests.flatMap(({ body }) => {
      const { query, variables } = (body ?? {}) as { query?: string; variables?: object };
      return query?.includes('SetReadReceipt') ? [variables] : [];
    });
  // Reports what is in view, the newest first, as the list would. An undefined guid makes a
  // message without a cursor, one that is still being sent; its "99" must never reach the server.
  const read = (...inView: (string | undefined)[]) =>
    act(async () => {
      const viewableItems = inView.map((messageGuid) => ({
        item: { cursor: messageGuid && '1', node: { guid: messageGuid ?? '99' } },
      }));
      const { viewabilityConfigCallbackPairs: reports } = screen.UNSAFE_getByType(FlatList).props;
      reports[0].onViewableItemsChanged({ viewableItems });
    });

  // While it is a request, "Two" is only remembered as the newest that was read. Accepting sends
  // it without another report from the list.
  const { accept } = await show(guid, 'One', true);
  await read(two, one);
  expect(getReceipts()).toEqual([]);

  accept();
  await waitFor(() => expect(getReceipts()).toHaveLength(1));
  // "One" is older than what was read, so it must not lead to a second receipt. The next report
  // skips the unsent message and moves on to "Three"; reporting that again adds nothing.
  await read(one);
  // On top of it one that is on its way.
  await read(undefined, three, two);
  await read(three);
  await waitFor(() => expect(getReceipts()).toHaveLength(2));
  expect(getReceipts()).toEqual(
    [two, three].map((messageGuid) => ({ roomGuid: guid, messageGuid })),
  );
  const { members } = sandbox.state.chats.get(guid);
  expect(members.get(serviceLocator.session.guid!)?.read_guid).toBe(three);
});

/**
 * Sets the box of an element in points. The list works out from these boxes what is in view.
 */
const place = (element: ReactTestInstance, y: number, height: number) =>
  fireEvent(element, 'layout', { nativeEvent: { layout: { x: 0, y, width: 390, height } } });
const getRead = (guid: string) =>
  sandbox.state.chats.get(guid).members.get(serviceLocator.session.guid!)?.read_guid;

test('a message of many screens can be read, too', async () => {
  const { guid, guids } = createRoom(['mateo', 'Short'], ['mateo', 'Tall']);
  await show(guid, 'Tall');
  const list = screen.UNSAFE_getByType(ScrollView);
  // At most 600 of the 3000 points are in view, which is 20% of the message and never the half
  // that the first rule wants. It does fill the whole view, so the second rule counts it as read.
  place(list, 0, 600);
  place(screen.getByText('Tall'), 0, 3000);
  place(screen.getByText('Short'), 3000, 50);
  fireEvent(list, 'contentSizeChange', 390, 3050);
  // A message has to be in view for 1.5 seconds, longer than `waitFor` waits by default.
  await waitFor(() => expect(getRead(guid)).toBe(guids[1]), { timeout: 5000 });
});

test('what arrives in a conversation that is too short to be scrolled is read, too', async () => {
  const { guid } = createRoom(['mateo', 'One'], ['mateo', 'Two']);
  const { navigation } = renderOnStack(() => <Conversation isRequest={false} roomGuid={guid} />);
  await screen.findByText('Two');
  const list = screen.UNSAFE_getByType(ScrollView);
  const placeAll = (...texts: string[]) => {
    place(list, 0, 600);
    texts.forEach((text, index) => place(screen.getByText(text), 50 * index, 50));
    fireEvent(list, 'contentSizeChange', 390, 50 * texts.length);
  };
  placeAll('Two', 'One');
  // Another screen lies on top while "Three" arrives, so it is loaded only on the way back.
  act(() => navigation.dispatch(StackActions.push('First')));
  const { guid: latest } = sandbox.state.chats.send(guidOf('mateo'), guid, 'Three');
  act(() => navigation.goBack());
  await screen.findByText('Three');
  // The new message takes the first place and moves the others down by 50 points. All 150 points
  // fit into the 600 of the list, so no scroll event can help to report it.
  placeAll('Three', 'Two', 'One');
  await waitFor(() => expect(getRead(guid)).toBe(latest), { timeout: 5000 });
});

test('what was typed waits in its conversation', async () => {
  const [first, second] = [createRoom(['mateo', 'One']), createRoom(['mateo', 'Other'])];
  const getText = () => screen.getByTestId('CommentTextInput');
  const { unmount } = await show(first.guid, 'One');
  fireEvent.changeText(getText(), 'Half a thought');
  unmount();

  // The other room has to start without the draft, which shows that drafts are kept by room and
  // not just as the last text.
  const other = await show(second.guid, 'Other');
  expect(getText()).not.toHaveTextContent('Half a thought');
  other.unmount();
  await show(first.guid, 'One');
  expect(getText()).toHaveTextContent('Half a thought');
});

test('what the member has written elsewhere is there when they come back', async () => {
  const { guid } = createRoom(['mateo', 'One']);
  const { navigation } = renderOnStack(() => <Conversation isRequest={false} roomGuid={guid} />);
  await screen.findByText('One');
  act(() => navigation.dispatch(StackActions.push('First')));
  sandbox.state.chats.send(guidOf('ada'), guid, 'From my tablet');
  act(() => navigation.goBack());
  await screen.findByText('From my tablet');
});

test('what could not be sent does not hide that the rest could not be loaded', async () => {
  const { guid } = createRoom(['mateo', 'Hello']);
  const spoil = (operation: string) =>
    sandbox.faults.add({ path: 'api/graphql', operation, status: 500 });
  spoil('CreateChatMessage');
  spoil('GetChatMessages');
  // Sent before the list is drawn, so the list has an item of its own when loading fails. The
  // error then stands at its end instead of replacing it.
  sendMessage(guid, 'Hi');
  await show(guid, 'Hi');
  const tryAgain = await screen.findByText('Try again');
  // The faults have to go before the press, or the new attempt would fail as well.
  sandbox.faults.clear();
  fireEvent.press(tryAgain);
  await screen.findByText('Hello');
  expect(screen.queryByText('Try again')).toBeNull();
});
