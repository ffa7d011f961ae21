/*
 * Reads the members of a room page by page, removes single members and shares both through a
 * context. The provider calls useChatRoomMembersListQuery once and adds the chatRoom it was given,
 * so its consumers work on the same query and the same mutation. A removal changes the cached room
 * info by hand, while the paged list is left as it was until refetched.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, use, useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { fetchChatMemberGuids } from '@/models/services/fetchChatMemberGuids';
import { deliver } from '@/network/changes/deliver';
import {
  type GetChatRoomQuery,
  useInfiniteGetChatRoomMembersQuery,
  useRemoveMemberFromChatRoomMutation,
} from '@/network/graphql/generated';

import { type ChatRoomInfo, getChatRoomInfoKey } from '../data/ChatRoomProvider';
import { describeFailure } from '../data/describeFailure';
import { readOn } from '../data/readOn';

/**
 * Ten minutes in milliseconds, 600,000. The pages stay in the cache that long after the last
 * screen using them has gone.
 */
const KEEP_TIME = 10 * 60 * 1000;
const NOT_REMOVED = 'Error removing member';

/** Those in a room, read page by page. */
export function useChatRoomMembersListQuery(roomGuid: string) {
  const query = useInfiniteGetChatRoomMembersQuery(
    { roomGuid, first: 24, after: null },
    {
      initialPageParam: undefined,
      // Returning undefined tells the query that no page follows. Otherwise the cursor at the end
      // of this page becomes the start of the next.
      getNextPageParam: ({ chatRoomMembers: { pageInfo } }) =>
        pageInfo.hasNextPage ? { after: pageInfo.endCursor } : undefined,
      gcTime: KEEP_TIME,
    },
  );
  const { data, error, isLoading, isRefetching, refetch } = query;
  // Joins the pages into one list, empty before the first has arrived. The memo keeps the same
  // array until the data changes, so the list does not see new data on each render.
  const members = useMemo(
    () => data?.pages.flatMap((page) => page.chatRoomMembers.edges) ?? [],
    [data],
  );
  return {
    roomGuid,
    removeMemberMutation: useRemoveMemberFromChatRoom(),
    members,
    isLoading,
    error,
    refetch,
    fetchNextPage: () => readOn(query),
    isRefetching,
  };
}

/** Whom it removes stays in the list of members until that is fetched again. */
function useRemoveMemberFromChatRoom() {
  const client = useQueryClient();
  return useMutation({
    async mutationFn(variables: { roomGuid: string; memberGuid: string }) {
      const { roomGuid, memberGuid } = variables;
      // The first callback asks for the removal. The second looks at who is present and answers
      // true once the member is missing, or undefined while still there.
      const isRemoved = await deliver(
        async () => {
          const remove = useRemoveMemberFromChatRoomMutation.fetcher(variables);
          return (await remove()).removeMemberFromChatRoom;
        },
        async () => !(await fetchChatMemberGuids(roomGuid)).includes(memberGuid) || undefined,
      );
      // A falsy answer has to be thrown, or the mutation would report the member as removed.
      if (!isRemoved) throw new Error(NOT_REMOVED);
    },
    onSuccess(_reply, { roomGuid, memberGuid }) {
      showNotification('User removed');
      // Works on the cached room only if there is one. With nothing held the updater returns
      // undefined, which leaves the cache untouched.
      client.setQueryData<GetChatRoomQuery>(
        getChatRoomInfoKey(roomGuid),
        (held) => held && { chatRoom: withoutMember(held.chatRoom, memberGuid) },
      );
    },
    onError(failure) {
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[useRemoveMemberFromChatRoomMutation]', failure);
      showNotification(describeFailure(failure, NOT_REMOVED));
    },
  });
}

/**
 * Builds new objects along the changed path, because cached data must not be altered in place.
 * With members a, b and c, removing b leaves the edges a and c. The other fields, totalMembers
 * among them, keep their values.
 */
function withoutMember(room: ChatRoomInfo, guid: string): ChatRoomInfo {
  const edges = room.members.edges.filter(({ node }) => node.guid !== guid);
  return { ...room, members: { ...room.members, edges } };
}

interface ProviderProps {
  roomGuid: string;
  /** As it was when the screen was opened. */
  chatRoom: ChatRoomInfo;
}

export type ChatRoomMembers = ReturnType<typeof useChatRoomMembersListQuery> &
  Pick<ProviderProps, 'chatRoom'>;

/**
 * Null marks the absence of a provider, which useChatRoomMembersContext turns into an error.
 */
const ChatRoomMembersContext = createContext<ChatRoomMembers | null>(null);

export function ChatRoomMembersProvider({
  roomGuid,
  chatRoom,
  children,
}: PropsWithChildren<ProviderProps>) {
  const members = useChatRoomMembersListQuery(roomGuid);
  return (
    <ChatRoomMembersContext value={{ ...members, chatRoom }}>{children}</ChatRoomMembersContext>
  );
}

/**
 * Throws outside a provider, so callers get a value that is never null and need no check.
 */
export function useChatRoomMembersContext(): ChatRoomMembers {
  const members = use(ChatRoomMembersContext);
  if (!members) {
    throw new Error('useChatRoomMembersContext must be used within a ChatRoomMembersProvider');
  }
  return members;
}
