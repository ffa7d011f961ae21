/*
 * Runs the list of blocked channels against a sandbox with injected faults. The tests compare the
 * rows on the screen with the block list on the device or with the blocks that the sandbox keeps.
 */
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

const open = () =>
  renderOnStack((props: Parameters<typeof BlockedChannelsScreen>[0]) => (
    <StoresProvider>
      <BlockedChannelsScreen {...props} />
    </StoresProvider>
  ));

test('who could not be unblocked is still blocked, here as on the server', async () => {
  const { state } = sandbox;
  const ada = state.members.lookUp('ada')!.guid;
  const channel = addMember(state);
  state.members.block(ada, channel, true);
  // Fetched before the screen opens, so that the check after the failed press starts from a list
  // that already holds the channel.
  const blockList = serviceLocator.resolve('blockList');
  await blockList.fetch();

  open();
  // The pattern asks for a further path segment, which the unblock request has. The list itself is
  // read from `api/v1/block`.
  sandbox.faults.add({ path: 'api/v1/block/*', status: 500, times: 1 });
  fireEvent.press(await screen.findByText('Unblock'));
  expect(screen.getByLabelText(/^Unblock/)).toBeBusy();
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(blockList.has(channel)).toBe(true);

  // Waits out the double-tap window, so that the next press counts as a new one.
  await act(() => delay(DOUBLE_TAP));
  const body = { must_verify: true };
  sandbox.faults.add({ path: 'api/v1/block/*', status: 403, body, times: 1 });
  fireEvent.press(screen.getByText('Unblock'));
  await waitFor(() => expect(screen.getByLabelText(/^Unblock/)).not.toBeBusy());
  // `splice(1)` takes out everything after the first toast. One is left, so the length of 1 at the
  // end shows that the successful press added none.
  expect(toasts.splice(1)).toEqual(['Please confirm your email address.']);

  await act(() => delay(DOUBLE_TAP));
  fireEvent.press(screen.getByText('Unblock'));
  await screen.findByText("You don't have any blocked Channels");
  expect([blockList.has(channel), toasts.length]).toEqual([false, 1]);
});

test('who was unblocked is gone from the list, also where that can not be read again', async () => {
  const { state } = sandbox;
  const ada = state.members.lookUp('ada')!.guid;
  const names = ['mateo', 'ines'].map((username) => {
    const { guid, name } = state.members.lookUp(username)!;
    state.members.block(ada, guid, true);
    return name;
  });
  open();
  await screen.findByText(names[0]!);
  // Added once the list is on the screen, and without `times`, so that reading it again after the
  // unblock fails.
  sandbox.faults.add({ path: 'api/v1/block', status: 500 });
  fireEvent.press(screen.getByLabelText(`Unblock: ${names[0]}`));
  await screen.findByText('Try again');
  // The first channel was removed on the device before the failed read, and the second must
  // outlast that failure.
  expect(names.map((name) => screen.queryByText(name) !== null)).toEqual([false, true]);
});

test('who was blocked on another device is unblocked, also where their record does not tell', async () => {
  const { state } = sandbox;
  const ada = state.members.lookUp('ada')!.guid;
  const { guid, name, username } = state.members.lookUp('yuki')!;
  state.members.block(ada, guid, true);
  // The record has no `blocked` field, as for a block made elsewhere. The fault serves here as a
  // prepared answer with status 200.
  const entities = [{ guid, name, username, type: 'user' }];
  const body = { status: 'success', entities };
  sandbox.faults.add({ path: 'api/v1/block', status: 200, body, times: 1 });
  open();
  fireEvent.press(await screen.findByLabelText(`Unblock: ${name}`));
  await waitFor(() => expect(screen.queryByText(name)).toBeNull());
  // A row that disappears does not prove that the request arrived, so the sandbox's own blocks are
  // checked too.
  expect(state.members.blocks.has(ada, guid)).toBe(false);
});
