/*
 * Opens the message menu for several kinds of room, owner and author, and compares the rows it
 * offers. No sheet is really shown: the pushed route's `component` is taken from the mocked
 * navigation and rendered by itself.
 */
import { act, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { BottomSheetParams, RouteSheetControls } from '@/kit/sheets/pushBottomSheet';

import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import type { ChatRoomInfo } from '../data/ChatRoomProvider';
import type { ShownMessage } from '../data/useChatRoomMessagesQuery';
import { showMessageMenu } from './showMessageMenu';

sandboxFor('ada');

// Ownership of the room counts only in GROUP_OWNED: there an owner gets both rows for somebody
// else's message, while in MULTI_USER the same owner may only report it.
test.each([
  ['ONE_TO_ONE', true, 'own', ['Delete']],
  ['ONE_TO_ONE', true, 'other', ['Report']],
  ['MULTI_USER', true, 'other', ['Report']],
  ['GROUP_OWNED', true, 'other', ['Delete', 'Report']],
  ['GROUP_OWNED', false, 'other', ['Report']],
  ['GROUP_OWNED', false, 'own', ['Delete']],
])('%s, owner: %s, %s message: %j', async (roomType, isUserRoomOwner, author, rows) => {
  const guid = author === 'own' ? serviceLocator.session.guid : 'somebody';
  const message = { cursor: '1', node: { sender: { node: { guid } } } } as ShownMessage;
  const room = { node: { roomType, isUserRoomOwner } } as ChatRoomInfo;
  showMessageMenu(message, { deleteMessage: jest.fn(), discard: jest.fn() }, room);
  // The last call is this case's own, since the menu was pushed just before.
  const [, { component }] = screens.push.mock.lastCall as [string, BottomSheetParams];
  render(<>{component({} as RouteSheetControls)}</>);
  // The glyphs come a little later.
  await act(async () => {});
  expect(screen.getAllByText(/Delete|Report/).map(({ props }) => props.children as string)).toEqual(
    rows,
  );
});
