/*
 * Runs the mutation against a sandbox server together with the query that shows the room's status.
 * `seen` records the status of each render, so a case can check what was shown in passing as well
 * as what held in the end, on the screen and on the server.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ChatRoomNotificationStatusEnum as Status } from '@/network/graphql/enumerations';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useChatRoomInfoQuery } from '../data/ChatRoomProvider';
import { useChatNotificationMutation } from './useChatNotificationMutation';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
jest.spyOn(serviceLocator.log, 'exception').mockImplementation();

// What it keeps for later would keep the test from ending.
afterAll(() => queryClient.clear());

test.each([
  ['taken', {}, Status.Muted, 1],
  ['refused', { status: 400 }, Status.Mentions, 0],
  ['lost on the way back', { loseAnswer: true }, Status.Muted, 1],
])('a change shows at once, and holds as far as it was %s', async (_, fault, held, toastCount) => {
  const { chats, members } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const room = chats.of(ada)[0]!;
  // Starts from a status other than the one chosen below, so that a change and its undoing can be
  // told apart.
  room.members.get(ada)!.notifications = 'MENTIONS';
  const seen: unknown[] = [];
  const { result } = renderHook(
    () => {
      const info = useChatRoomInfoQuery(room.guid);
      seen.push(info.data?.chatRoom.node.chatRoomNotificationStatus);
      return useChatNotificationMutation();
    },
    { wrapper: QueryProvider },
  );
  await waitFor(() => expect(seen.at(-1)).toBe(Status.Mentions));

  const operation = 'UpdateChatRoomNotificationSettings';
  sandbox.faults.add({ path: 'api/graphql', operation, times: 1, ...fault });
  act(() => result.current.mutate({ roomGuid: room.guid, notificationStatus: Status.Muted }));
  // `submittedAt` is 0 until a mutation starts, so a hook that is still idle does not pass for one
  // that has finished.
  await waitFor(() => expect(result.current.submittedAt && !result.current.isPending).toBe(true));
  await waitFor(() => expect(seen.at(-1)).toBe(held));
  // In the refused case the last status is Mentions again, and this record is what proves that
  // Muted was shown meanwhile.
  expect(seen).toContain(Status.Muted);
  expect(room.members.get(ada)?.notifications).toBe(held);
  expect(toasts).toHaveLength(toastCount);
});
