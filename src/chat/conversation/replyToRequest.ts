import { isApiError } from '@/foundation/errors/ApiError';
import { isAbort } from '@/foundation/errors/isAbort';
import { deliver } from '@/network/changes/deliver';
import { isUnanswered } from '@/network/changes/isUnanswered';
import { ChatRoomInviteRequestActionEnum as Reply } from '@/network/graphql/enumerations';
import { useReplyToRoomInviteRequestMutation } from '@/network/graphql/generated';

import { getChatRoomInfoQuery } from '../data/ChatRoomProvider';

/** Accepts or refuses a request to talk. */
export async function replyToRequest(roomGuid: string, action: Reply): Promise<void> {
  const wanted = action === Reply.Accept ? 'member' : 'outsider';
  const isDone = async () => ((await getStanding(roomGuid)) === wanted ? true : undefined);
  try {
    await deliver<unknown>(
      useReplyToRoomInviteRequestMutation.fetcher({ roomGuid, action }),
      isDone,
    );
  } catch (failure) {
    // The list of requests may be so old that the member has answered before.
    if (isAbort(failure) || !(await isDone())) throw failure;
  }
}

async function getStanding(roomGuid: string): Promise<'member' | 'asked' | 'outsider'> {
  try {
    const { chatRoom } = await getChatRoomInfoQuery(roomGuid).queryFn();
    return chatRoom.node.isChatRequest ? 'asked' : 'member';
  } catch (failure) {
    if (isUnanswered(failure) || isApiError(failure)) throw failure;
    return 'outsider';
  }
}
