/*
 * Checks that the header offers the way back while the room is still loading, and shows the other
 * member's name once it has loaded. Each case spoils or slows the first room request only, so the
 * name can still arrive.
 */
import { render, screen } from '@testing-library/react-native';

import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';

import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ChatRoomProvider } from '../data/ChatRoomProvider';
import { ChatHeader } from './ChatHeader';

const sandbox = sandboxFor('ada');
// The query client is shared by the whole module, so its cache is emptied to let each case start
// by asking the server.
afterEach(() => queryClient.clear());

test.each([
  ['after a 500', { status: 500 }],
  ['after a 503', { status: 503 }],
  ['on a slow line', { delay: 3000 }],
])('there is a way out of a conversation, and then who is in it, also %s', async (_, fault) => {
  const { chats, members } = sandbox.state;
  const { guid } = chats.create(members.lookUp('mateo')!.guid, [members.lookUp('ada')!.guid]);
  sandbox.faults.add({ path: 'api/graphql', operation: 'GetChatRoom', ...fault, times: 1 });
  render(
    <QueryProvider>
      <ChatRoomProvider roomGuid={guid}>
        <ChatHeader />
      </ChatRoomProvider>
    </QueryProvider>,
    { wrapper: InScreen },
  );
  await screen.findByLabelText('Go back');
  expect(screen.queryByText('Mateo Fuentes')).toBeNull();
  // The slow case holds its answer for 3000 ms, longer than the library's default wait of one
  // second, hence the 5000.
  await screen.findByText('Mateo Fuentes', {}, { timeout: 5000 });
});
