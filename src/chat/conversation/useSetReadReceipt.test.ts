/*
 * Drops the first receipt that is sent and expects the room to become read nevertheless, which
 * needs the hook to send it again.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { sandboxFor } from '../../../testing/sandboxFor';
import { useSetReadReceipt } from './useSetReadReceipt';

const sandbox = sandboxFor('ada');

test('what was read over a bad line does not stay unread', async () => {
  const { chats, members } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const room = chats.of(ada).find((each) => chats.unreadCount(ada, each) > 0)!;
  const guids = chats.messagesOf(room.guid).map(({ guid }) => guid);
  const { result } = renderHook(useSetReadReceipt);
  sandbox.faults.add({ path: 'api/graphql', operation: 'SetReadReceipt', times: 1, drop: true });
  result.current(room.guid, guids.at(-1)!);
  // The oldest message is not newer than the one just told, so this call must neither send
  // anything nor replace the waiting receipt.
  result.current(room.guid, guids[0]!);
  await waitFor(() => expect(chats.unreadCount(ada, room)).toBe(0));
});
