import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { deliver } from '@/network/changes/deliver';
import { ChatRoomInviteRequestActionEnum as Reply } from '@/network/graphql/enumerations';
import { useReplyToRoomInviteRequestMutation } from '@/network/graphql/generated';

import { findRoom } from '../data/findRoom';
import { showBlock } from '../data/showBlock';

/** Accepts or refuses a request to talk. */
export async function replyToRequest(roomGuid: string, action: Reply): Promise<void> {
  const isDone = async () => {
    const room = await findRoom(roomGuid);
    return (action === Reply.Accept ? room?.node.isChatRequest === false : !room) || undefined;
  };
  try {
    await deliver<unknown>(
      useReplyToRoomInviteRequestMutation.fetcher({ roomGuid, action }),
      isDone,
    );
  } catch (failure) {
    // The list of requests still shows those that were answered a moment ago. Nobody is blocked by that.
    const mayBeDone = action !== Reply.RejectAndBlock && !isAbort(failure);
    if (!mayBeDone || !(await isDone().catch(() => undefined))) throw failure;
  }
  // The server sends no events of a room that was a request when it listed them.
  if (action === Reply.Accept) serviceLocator.socket.chat?.refreshRoomList();
  if (action === Reply.RejectAndBlock) void showBlock(roomGuid);
}
