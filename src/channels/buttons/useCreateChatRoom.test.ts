import { act, renderHook } from '@testing-library/react-native';

import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { useCreateChatRoom } from './useCreateChatRoom';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

test.each([[['mateo', 'linus']], [['sam']]])(
  'a conversation with %j is opened once, also when the answer is lost',
  async (names) => {
    const { chats, members } = sandbox.state;
    const guids = names.map((name) => members.lookUp(name)!.guid);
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
    expect(others).toEqual([]);
    expect(screens.push).toHaveBeenLastCalledWith('ChatStack', {
      screen: 'Chat',
      params: { roomGuid: room?.guid },
    });
    expect(toasts).toEqual([]);
  },
);
