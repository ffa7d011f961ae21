import { fetchChatMemberGuids } from '@/models/services/fetchChatMemberGuids';
import { deliver } from '@/network/changes/deliver';
import { ChatRoomTypeEnum } from '@/network/graphql/enumerations';
import { useCreateChatRoomMutation, useGetChatRoomsListQuery } from '@/network/graphql/generated';
import { useOpenNewChat } from './useOpenNewChat';

/**
 * Opens the conversation with the given members, which the server makes if there is none yet.
 *
 * @param replace whether it takes the place of the present screen
 */
export function useCreateChatRoom(replace = false) {
  const { openNewChat, ...state } = useOpenNewChat(
    (otherMemberGuids: string[], groupGuid?: string) => {
      const create = async () => {
        const variables = { otherMemberGuids, groupGuid };
        return (await useCreateChatRoomMutation.fetcher(variables)()).createChatRoom.node.guid;
      };
      // Two members have one room, however often it is asked for. Several can have any number.
      const isShared = otherMemberGuids.length > 1;
      return deliver(create, isShared ? () => findNewRoom(otherMemberGuids) : create);
    },
    replace,
  );
  return { ...state, createChatRoom: openNewChat };
}

/** A room of these members and the viewer in which nobody has said anything yet. */
async function findNewRoom(otherMemberGuids: string[]): Promise<string | undefined> {
  const { chatRoomList } = await useGetChatRoomsListQuery.fetcher({ first: 12, after: '' })();
  for (const { node, lastMessageCreatedTimestamp } of chatRoomList.edges) {
    if (node.roomType !== ChatRoomTypeEnum.MultiUser || lastMessageCreatedTimestamp) continue;
    const members = await fetchChatMemberGuids(node.guid);
    const isSame = members.length === otherMemberGuids.length + 1;
    if (isSame && otherMemberGuids.every((guid) => members.includes(guid))) return node.guid;
  }
  return undefined;
}
