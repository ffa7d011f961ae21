import { isApiError } from '@/foundation/errors/ApiError';
import { isUnanswered } from '@/network/changes/isUnanswered';

import { type ChatRoomInfo, getChatRoomInfoQuery } from './ChatRoomProvider';

/** The room as it is on the server. Nothing if the member is not in it, or nobody is any more. */
export async function findRoom(roomGuid: string): Promise<ChatRoomInfo | undefined> {
  try {
    return (await getChatRoomInfoQuery(roomGuid).queryFn()).chatRoom;
  } catch (failure) {
    if (isUnanswered(failure) || isApiError(failure)) throw failure;
    return undefined;
  }
}
