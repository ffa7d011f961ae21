import { ChatRoomTypeEnum } from '@/network/graphql/enumerations';

import type { ChatRoomInfo } from './ChatRoomProvider';

/** What a member may do in a room, besides talking. */
export function getRoomRights({
  totalMembers,
  node: { roomType, isUserRoomOwner },
}: Pick<ChatRoomInfo, 'totalMembers'> & {
  node: Pick<ChatRoomInfo['node'], 'roomType' | 'isUserRoomOwner'>;
}) {
  const isOneToOne = roomType === ChatRoomTypeEnum.OneToOne;
  const isOwner = Boolean(isUserRoomOwner) && !isOneToOne;
  // The room of a group is managed with the group.
  const isManager = isOwner && roomType === ChatRoomTypeEnum.MultiUser;
  return {
    canBlock: isOneToOne,
    canRename: isManager,
    canAddMembers: isManager,
    canRemoveMembers: isManager && totalMembers > 2,
    canLeave: !isOneToOne && !isOwner,
    canDelete: isOneToOne || isManager,
  };
}
