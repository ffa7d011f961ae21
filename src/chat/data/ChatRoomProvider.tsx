import { createContext, use, type PropsWithChildren } from 'react';

import { mayAnswerLater } from '@/network/changes/mayAnswerLater';
import { useGetChatRoomQuery, type GetChatRoomQuery } from '@/network/graphql/generated';

export type ChatRoomInfo = GetChatRoomQuery['chatRoom'];

const HOUR = 3_600_000;
/** Between two tries to reach the server, in milliseconds. */
const PAUSE = 3000;

/** The same for everybody, so that all share one entry of the cache. */
const getVariables = (roomGuid: string) => ({ roomGuid, firstMembers: 12, afterMembers: 0 });

export const getChatRoomInfoKey = (roomGuid: string) =>
  useGetChatRoomQuery.getKey(getVariables(roomGuid));

/** For those who ask the cache itself: `queryClient.fetchQuery(getChatRoomInfoQuery(roomGuid))`. */
export const getChatRoomInfoQuery = (roomGuid: string) => ({
  queryKey: getChatRoomInfoKey(roomGuid),
  queryFn: useGetChatRoomQuery.fetcher(getVariables(roomGuid)),
});

export function useChatRoomInfoQuery(roomGuid: string) {
  return useGetChatRoomQuery(getVariables(roomGuid), {
    gcTime: HOUR,
    refetchOnWindowFocus: true,
    // The messages come by themselves once there is a line again, and so does the name above them.
    refetchInterval: ({ state }) => mayAnswerLater(state.error) && PAUSE,
  });
}

const ChatRoomContext = createContext<ReturnType<typeof useChatRoomInfoQuery> | null>(null);

/** Name, kind and first members of a room, for all components of its screen. */
export function ChatRoomProvider({ roomGuid, children }: PropsWithChildren<{ roomGuid: string }>) {
  return <ChatRoomContext value={useChatRoomInfoQuery(roomGuid)}>{children}</ChatRoomContext>;
}

export function useChatRoomContext() {
  const room = use(ChatRoomContext);
  if (!room) throw new Error('useChatRoomContext must be used within a ChatRoomProvider');
  return room;
}
