import { deliver } from '@/network/changes/deliver';
import type { ChatRoomInviteRequestActionEnum } from '@/network/graphql/enumerations';
import { useReplyToRoomInviteRequestMutation } from '@/network/graphql/generated';

import { findRoom } from '../data/findRoom';

/** Accepts or refuses a request to talk. */
export async function replyToRequest(
  roomGuid: string,
  action: ChatRoomInviteRequestActionEnum,
): Promise<void> {
  await deliver<unknown>(
    useReplyToRoomInviteRequestMutation.fetcher({ roomGuid, action }),
    async () => ((await findRoom(roomGuid))?.node.isChatRequest ? undefined : true),
  );
}
