import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { addMember } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import BlockedChannelsScreen from './BlockedChannelsScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

test('who could not be unblocked is still blocked, here as on the server', async () => {
  const { state } = sandbox;
  const ada = state.members.lookUp('ada')!.guid;
  const channel = addMember(state);
  state.members.block(ada, channel, true);
  const blockList = serviceLocator.resolve('blockList');
  await blockList.fetch();

  renderOnStack((props: Parameters<typeof BlockedChannelsScreen>[0]) => (
    <StoresProvider>
      <BlockedChannelsScreen {...props} />
    </StoresProvider>
  ));
  sandbox.faults.add({ path: 'api/v1/block/*', status: 500, times: 1 });
  fireEvent.press(await screen.findByText('Unblock'));
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(blockList.has(channel)).toBe(true);

  await act(() => delay(DOUBLE_TAP));
  fireEvent.press(screen.getByText('Unblock'));
  await screen.findByText("You don't have any blocked Channels");
  expect([blockList.has(channel), toasts.length]).toEqual([false, 1]);
});
