import type { GroupModel } from '@/models/entities/GroupModel';
import { deliver } from '@/network/changes/deliver';
import { useIsFeatureOn } from '@/network/config/featureFlags';
import { ChatRoomTypeEnum } from '@/network/graphql/enumerations';
import {
  useCreateChatRoomMutation,
  useCreateGroupChatRoomMutation,
} from '@/network/graphql/generated';
import { useOpenNewChat } from '../buttons/useOpenNewChat';

/**
 * Opens the chat of a group, which the server makes if there is none yet.
 *
 * @param replace whether it takes the place of the present screen
 */
export function useCreateGroupChatRoom(group: GroupModel, replace = false) {
  const isNewWay = useIsFeatureOn('mobile-create-group-chat-new');
  const { openNewChat, ...state } = useOpenNewChat(async () => {
    const create = () => (isNewWay ? createRoom : createRoomLegacy)(group.guid);
    // A group has one room, however often it is asked for.
    const roomGuid = await deliver(create, create);
    group.setConversationDisabled(false);
    return roomGuid;
  }, replace);
  return { ...state, createChatRoom: openNewChat };
}

async function createRoom(groupGuid: string): Promise<string> {
  const create = useCreateGroupChatRoomMutation.fetcher({ groupGuid });
  return (await create()).createGroupChatRoom.node.guid;
}

async function createRoomLegacy(groupGuid: string): Promise<string> {
  const create = useCreateChatRoomMutation.fetcher({
    groupGuid,
    roomType: ChatRoomTypeEnum.GroupOwned,
    otherMemberGuids: [],
  });
  return (await create()).createChatRoom.node.guid;
}
