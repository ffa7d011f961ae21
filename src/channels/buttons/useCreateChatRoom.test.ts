/*
 * Checks that asking for a conversation makes one room and opens it even if the server's answer is
 * lost, and that an unconfirmed member gets a single message. Both tests run the hook without a
 * component and look at the sandbox, the pushed screens and the toasts.
 */
import { act, renderHook } from '@testing-library/react-native';

import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { useCreateChatRoom } from './useCreateChatRoom';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

// Each row wraps its names once more, because test.each spreads a row into arguments. Two names
// take the path that searches for the new room, one name the path that asks again.
test.each([[['mateo', 'linus']], [['sam']]])(
  'a conversation with %j is opened once, also when the answer is lost',
  async (names) => {
    const { chats, members } = sandbox.state;
    const guids = names.map((name) => members.lookUp(name)!.guid);
    // Remembers the rooms themselves, so that one made later can be told apart by identity.
    const before = new Set(chats.all());
    sandbox.faults.add({
      path: 'api/graphql',
      operation: 'CreateChatRoom',
      loseAnswer: true,
      times: 1,
    });
    const { result } = renderHook(() => useCreateChatRoom());
    await act(() => result.current.createChatRoom(guids));

    const [room, ...others] = chats.all().filter((each) => !before.has(each));
    // A second new room would mean that the repeated attempt had made another.
    expect(others).toEqual([]);
    expect(screens.push).toHaveBeenLastCalledWith('ChatStack', {
      screen: 'Chat',
      params: { roomGuid: room?.guid },
    });
    expect(toasts).toEqual([]);
  },
);

test('who has to confirm their address first is told only that', async () => {
  const rule = { path: 'api/graphql', operation: 'CreateChatRoom', times: 1 };
  sandbox.faults.add({ ...rule, status: 403, body: { must_verify: true } });
  const { result } = renderHook(() => useCreateChatRoom());
  await act(() => result.current.createChatRoom([sandbox.state.members.lookUp('sam')!.guid]));
  // The whole list is compared, so the general error message must not appear beside this one.
  expect(toasts).toEqual(['Please confirm your email address.']);
  expect(result.current.isError).toBe(true);
});
