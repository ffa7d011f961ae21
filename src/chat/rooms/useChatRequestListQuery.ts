/*
 * Pages through the invite requests twelve at a time, flattens the loaded pages into one list of
 * edges and passes the state of the query on.
 */
import { useMemo } from 'react';

import {
  type GetChatRoomInviteRequestsQuery,
  useInfiniteGetChatRoomInviteRequestsQuery,
} from '@/network/graphql/generated';

import { readOn } from '../data/readOn';

const PAGE_SIZE = 12;

export type ChatRequestEntry =
  GetChatRoomInviteRequestsQuery['chatRoomInviteRequests']['edges'][number];

/** The conversations that others have begun, and the member has not accepted yet. */
export function useChatRequestListQuery() {
  const query = useInfiniteGetChatRoomInviteRequestsQuery(
    { after: '', first: PAGE_SIZE },
    {
      initialPageParam: undefined,
      // Returning undefined tells TanStack Query that no page follows.
      getNextPageParam: ({ chatRoomInviteRequests: { pageInfo } }) =>
        pageInfo.hasNextPage ? { after: pageInfo.endCursor, first: PAGE_SIZE } : undefined,
    },
  );
  const { data, isError, isLoading, isRefetching, refetch } = query;
  // Keeps the identity of the list from render to render until the data changes; before the first
  // page it is empty.
  const chats = useMemo(
    () => data?.pages.flatMap((page) => page.chatRoomInviteRequests.edges) ?? [],
    [data],
  );
  return { chats, isError, isLoading, isRefetching, refetch, fetchNextPage: () => readOn(query) };
}
