/*
 * Takes one rename dialog through three rounds against a sandbox server: a cancelled edit, a
 * refused name, and a name that is stored although its answer gets lost. The rounds share one
 * rendered component, one room and one list of toasts, so each relies on the state the previous
 * one left. The faults apply to a single request each.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { MText } from '@/kit/typography/MText';
import { QueryProvider } from '@/network/queries/QueryProvider';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ChatEditName } from './ChatEditName';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

/**
 * With one use per fault, whatever is requested after the spoilt answer meets a healthy server.
 */
const spoilAnswer = (fault: Partial<FaultRule>) =>
  sandbox.faults.add({ path: 'api/graphql', operation: 'UpdateChatRoomName', times: 1, ...fault });
const open = () => fireEvent.press(screen.getByText('Rename'));
/**
 * The pattern needs at least one character, so this finds the field only while it holds some text.
 */
const getField = () => screen.getByDisplayValue(/./);
const update = () => act(async () => fireEvent.press(screen.getByText('Update')));

test('a conversation gets the name that was typed last, once the server has it', async () => {
  const { chats, members } = sandbox.state;
  const [ada = '', ...guests] = ['ada', 'mateo', 'linus'].map((name) => members.lookUp(name)!.guid);
  const room = chats.create(ada, guests);
  render(
    <QueryProvider>
      <ChatEditName currentName="Bakers" roomGuid={room.guid}>
        <MText>Rename</MText>
      </ChatEditName>
    </QueryProvider>,
    { wrapper: InScreen },
  );

  open();
  fireEvent.changeText(getField(), 'Given up');
  fireEvent.press(screen.getByLabelText('Cancel'));
  open();
  // The abandoned draft must not come back when the field opens again.
  expect(getField()).toHaveDisplayValue('Bakers');

  fireEvent.changeText(getField(), 'Bread');
  spoilAnswer({ status: 200, body: { data: { updateChatRoomName: false } } });
  await update();
  await waitFor(() => expect(toasts).toEqual(['Error updating chat name']));
  // A refusal leaves the field open with the typed text, ready for another try.
  expect(getField()).toHaveDisplayValue('Bread');

  // Without this pause the next press could count as the second half of a double tap and be
  // dropped.
  await delay(DOUBLE_TAP);
  // The client hears nothing back here, yet it must report success, because the room does carry
  // the new name.
  spoilAnswer({ loseAnswer: true });
  await update();
  await waitFor(() => expect(toasts.at(-1)).toBe('Chat name updated'));
  expect(room.name).toBe('Bread');
  expect(screen.queryByText('Update')).toBeNull();
});
