/*
 * Checks as a table which rights getRoomRights grants, by kind of room, ownership and number of
 * members.
 */
import { ChatRoomTypeEnum } from '@/network/graphql/enumerations';

import { getRoomRights } from './getRoomRights';

const { OneToOne, MultiUser, GroupOwned } = ChatRoomTypeEnum;

// Each row names the rights in the order in which getRoomRights returns them, as toEqual minds the
// order. The owner of two members lacks canRemoveMembers, since 2 > 2 is false.
test.each([
  [OneToOne, true, 2, ['canBlock', 'canDelete']],
  [OneToOne, false, 2, ['canBlock', 'canDelete']],
  [MultiUser, true, 2, ['canRename', 'canAddMembers', 'canDelete']],
  [MultiUser, true, 3, ['canRename', 'canAddMembers', 'canRemoveMembers', 'canDelete']],
  [MultiUser, false, 3, ['canLeave']],
  [GroupOwned, true, 3, []],
  [GroupOwned, false, 3, ['canLeave']],
])('rights in a room: %s, owner %s, %i members', (roomType, isUserRoomOwner, totalMembers, can) => {
  const rights = getRoomRights({ totalMembers, node: { roomType, isUserRoomOwner } });
  const granted = Object.entries(rights).flatMap(([right, isGranted]) => (isGranted ? right : []));
  expect(granted).toEqual(can);
});
