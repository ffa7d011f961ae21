/*
 * Checks what the ways out of a room do when the other member has deleted it while its details are
 * on screen. Each row of the table opens the screen on a fresh room, deletes that room behind its
 * back and then presses one link. Deleting counts as done because the room is gone, but blocking
 * must fail because nobody was blocked.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { CloseConversationContext } from '../conversation/CloseConversationContext';
import ChatDetailsScreen from './ChatDetailsScreen';

// Answers the question with yes at once, so a press goes straight on to the request.
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: () => Promise.resolve(true) }));

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const Details = ChatDetailsScreen as ComponentType<{ route: object }>;

// What it keeps for later would keep the test from ending.
afterAll(() => queryClient.clear());

// The columns are the link to press, the notification to expect and how often the conversation
// should close.
test.each([
  ['Delete chat', 'Chat deleted', 1],
  ['Block user', 'Sorry, it looks like there was an error.', 0],
])('"%s" in a room that the other has deleted', async (link, toast, closed) => {
  // The failed block is logged as an exception, which would clutter the test output.
  jest.spyOn(serviceLocator.log, 'exception').mockReturnValue();
  const { chats, members } = sandbox.state;
  const [ada, elif] = ['ada', 'elif'].map((username) => members.lookUp(username)!.guid);
  // The room is created by elif, with ada as the other member, so that elif can delete it below.
  const { guid: roomGuid } = chats.create(elif!, [ada!]);
  const close = jest.fn();
  render(
    <QueryProvider>
      <CloseConversationContext value={close}>
        <Details route={{ params: { roomGuid } }} />
      </CloseConversationContext>
    </QueryProvider>,
    { wrapper: InScreen },
  );
  const button = await screen.findByText(link);
  // This has to follow the wait for the link, since the details are drawn only once the room has
  // loaded.
  chats.delete(elif!, roomGuid);
  fireEvent.press(button);
  await waitFor(() => expect(toasts).toContain(toast));
  // Needs no wait of its own, because on success the conversation closes in the same step that
  // shows the notification.
  expect(close).toHaveBeenCalledTimes(closed);
});
