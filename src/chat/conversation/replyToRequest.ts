import { isApiError } from '@/foundation/errors/ApiError';
import { deliver } from '@/network/changes/deliver';
import { isUnanswered } from '@/network/changes/isUnanswered';
import type { ChatRoomInviteRequestActionEnum } from '@/network/graphql/enumerations';
import { useReplyToRoomInviteRequestMutation } from '@/network/graphql/generated';

import { getChatRoomInfoQuery } from '../data/ChatRoomProvider';

/** Accepts or refuses a request to talk. */
export async function replyToRequest(
  roomGuid: string,
  action: ChatRoomInviteRequestActionEnum,
): Promise<void> {
  await deliver<unknown>(
    useReplyToRoomInviteRequestMutation.fetcher({ roomGuid, action }),
    async () => ((await isWaiting(roomGuid)) ? undefined : true),
  );
}

async function isWaiting(roomGuid: string): Promise<boolean> {
  try {
    const { chatRoom } = await getChatRoomInfoQuery(roomGuid).queryFn();
    return chatRoom.node.isChatRequest;
  } catch (failure) {
    if (isUnanswered(failure) || isApiError(failure)) throw failure;
    // The member is no longer in the room.
    return false;
  }
}
