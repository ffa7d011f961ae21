/*
 * Builds the bottom sheet of actions for one message. Whose message it is, and the kind and owner
 * of the room, decide the rows when the sheet is pushed; the rows then close the sheet and delete,
 * discard or report.
 */
import { once } from 'es-toolkit/function/once';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetMenuItem } from '@/kit/sheets/BottomSheetMenuItem';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

import type { ChatRoomInfo } from '../data/ChatRoomProvider';
import type { useChatRoomMessageContext } from '../data/ChatRoomMessagesProvider';
import type { ShownMessage } from '../data/useChatRoomMessagesQuery';
import { isOwnMessage } from './isOwnMessage';

type Conversation = Pick<ReturnType<typeof useChatRoomMessageContext>, 'deleteMessage' | 'discard'>;

/** What can be done with a message, as far as the member may. */
export function showMessageMenu(
  message: ShownMessage,
  { deleteMessage, discard }: Conversation,
  room?: ChatRoomInfo,
): void {
  const isOwn = isOwnMessage(message);
  // Without a loaded room both are undefined, so only the author is offered Delete.
  const { isUserRoomOwner, roomType } = room?.node ?? {};
  const canDelete = isOwn || (isUserRoomOwner && roomType === 'GROUP_OWNED');
  // A quick second tap still meets the sheet while it falls.
  const remove = once(() => (message.hasFailed ? discard : deleteMessage)(message.node.guid));
  // `once` holds for one opening of the menu; the next call of `showMessageMenu` makes new
  // functions.
  const report = once(() =>
    serviceLocator.navigation.push('Report', { entity: message, title: 'Report Message' }),
  );
  pushBottomSheet({
    title: 'Message Options',
    safe: true,
    component: ({ close }) => (
      <>
        {canDelete && (
          <BottomSheetMenuItem
            iconName="delete"
            iconType="material-community"
            onPress={() => {
              // Removal starts at once and the sheet closes beside it, whereas Report waits until
              // the sheet has closed before it pushes its screen.
              void remove();
              void close();
            }}
            title="Delete"
          />
        )}
        {!isOwn && (
          <BottomSheetMenuItem
            iconName="flag-outline"
            iconType="ionicon"
            onPress={() => void close().then(report)}
            title="Report"
          />
        )}
      </>
    ),
  });
}
