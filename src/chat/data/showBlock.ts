import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { updateAll } from '@/models/entities/viewerChanges';
import type { GetChatRoomQuery } from '@/network/graphql/generated';
import { queryClient } from '@/network/queries/queryClient';

import { getChatRoomInfoKey } from './ChatRoomProvider';

/** Neither the posts nor the channel of somebody who was blocked in a room are to be seen any more. */
export async function showBlock(roomGuid: string): Promise<void> {
  const room = queryClient.getQueryData<GetChatRoomQuery>(getChatRoomInfoKey(roomGuid));
  const blockList = serviceLocator.resolve('blockList');
  await blockList.fetch();
  for (const { node } of room?.chatRoom.members.edges ?? []) {
    if (blockList.has(node.guid)) updateAll(UserModel.create(node), { blocked: true });
  }
}
