import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';

import {
  useInfiniteGetChatRoomsListQuery,
  useInitChatQuery,
  type InitChatQuery,
} from '@/network/graphql/generated';
import { ChatRoomEventType } from '@/network/live/GlobalChatSocketService';
import { queryClient } from '@/network/queries/queryClient';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';

import { getChatMessagesKey } from './chatMessages';
import { isOwnEvent, useAllChatRoomsEvent, useChatReconnect } from './chatRoomEvents';

const KEY = useInitChatQuery.getKey();

/** How many messages of all rooms the member has not read. */
export function useUnreadMessages() {
  const { data, refetch } = useInitChatQuery();
  return { count: data?.chatUnreadMessagesCount ?? 0, refetch };
}

export function useRefetchUnreadMessages(): () => void {
  const client = useQueryClient();
  return useCallback(() => void client.refetchQueries({ queryKey: KEY, type: 'active' }), [client]);
}

export function useIncrementUnreadMessages(): (by: number) => void {
  const client = useQueryClient();
  return useCallback(
    (by) =>
      void client.setQueryData<InitChatQuery>(
        KEY,
        (held) => held && { chatUnreadMessagesCount: held.chatUnreadMessagesCount + by },
      ),
    [client],
  );
}

/** Keeps the number current between two fetches. */
export function useIncrementUnreadOnNewMessage(): void {
  const increment = useIncrementUnreadMessages();
  useAllChatRoomsEvent((_roomGuid, event) => {
    if (event.type === ChatRoomEventType.NewMessage && !isOwnEvent(event)) increment(1);
  });
  const refetch = useRefetchUnreadMessages();
  useChatReconnect(refetch);
  useRenewedSession(refetch);
}

/**
 * For a server that hears only after the member has left the conversation that they have read it. What is
 * unread was asked for when they left.
 */
export function refetchUnreadIfLeft(roomGuid: string): void {
  const queryKey = getChatMessagesKey(roomGuid);
  if (queryClient.getQueryCache().find({ queryKey })?.isActive()) return;
  for (const key of [KEY, useInfiniteGetChatRoomsListQuery.getKey()]) {
    void queryClient.refetchQueries({ queryKey: key, type: 'active' });
  }
}
