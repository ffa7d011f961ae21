import { CreateChatRoomDocument, type CreateChatRoomMutation } from '@/network/graphql/generated';
import { gqlFetcher } from '@/network/graphql/gqlFetcher';
import { useOpenNewChat } from './useOpenNewChat';

/**
 * Opens the conversation with the given members, which the server makes if there is none yet.
 *
 * @param replace whether it takes the place of the present screen
 */
export function useCreateChatRoom(replace = false) {
  const { openNewChat, ...state } = useOpenNewChat(
    async (otherMemberGuids: string[], groupGuid?: string) => {
      const create = gqlFetcher<CreateChatRoomMutation, object>(CreateChatRoomDocument, {
        otherMemberGuids,
        groupGuid,
      });
      return (await create()).createChatRoom.node.guid;
    },
    replace,
  );
  return { ...state, createChatRoom: openNewChat };
}
