/*
 * Keeps the paged conversation list in the query cache and patches single rows when socket events
 * arrive, so a message needs no reload of the list. The hook reads the pages and listens; an event
 * goes through updateRoom, which fetches that one room, and patchRoom, which puts the result into
 * its page. The prefetch fills the same cache entry beforehand, for which both sides must share
 * the key, the first variables and the paging options.
 */
import { type InfiniteData, type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import {
  type GetChatRoomsListQuery,
  useGetChatRoomsListQuery,
  useGetTotalRoomInviteRequestsQuery,
  useInfiniteGetChatRoomsListQuery,
} from '@/network/graphql/generated';
import { ChatRoomEventType } from '@/network/live/GlobalChatSocketService';

import { type ChatRoomInfo, getChatRoomInfoQuery } from '../data/ChatRoomProvider';
import { isOwnEvent, useAllChatRoomsEvent } from '../data/chatRoomEvents';
import { readOn } from '../data/readOn';

const PAGE_SIZE = 12;
const FIRST_PAGE = { after: '', first: PAGE_SIZE };
/**
 * Built from the variables that the hook queries with; under another key the patches would land in
 * an entry that the list does not read.
 */
const KEY = useInfiniteGetChatRoomsListQuery.getKey(FIRST_PAGE);

/**
 * Twenty minutes in milliseconds, counted from when no mounted component uses the data any more.
 */
const RETENTION = 20 * 60 * 1000;

const OPTIONS = {
  initialPageParam: undefined,
  getNextPageParam: ({ chatRoomList: { pageInfo } }: GetChatRoomsListQuery) =>
    pageInfo.hasNextPage ? { after: pageInfo.endCursor, first: PAGE_SIZE } : undefined,
  gcTime: RETENTION,
};

type Pages = InfiniteData<GetChatRoomsListQuery>;
export type ChatRoomEntry = GetChatRoomsListQuery['chatRoomList']['edges'][number];

/** The conversations of the member, the latest first, with what arrives in them meanwhile. */
export function useChatRoomListQuery() {
  const client = useQueryClient();
  const query = useInfiniteGetChatRoomsListQuery(FIRST_PAGE, OPTIONS);
  const { data, isError, isLoading, isRefetching, refetch } = query;
  const chats = useMemo(() => data?.pages.flatMap((page) => page.chatRoomList.edges) ?? [], [data]);

  useAllChatRoomsEvent((roomGuid, event) => {
    const isNew = event.type === ChatRoomEventType.NewMessage;
    if (isNew || event.type === ChatRoomEventType.MessageDeleted) {
      void updateRoom(client, roomGuid, isNew && !isOwnEvent(event) ? 1 : 0);
    }
  });

  return { chats, isError, isLoading, isRefetching, refetch, fetchNextPage: () => readOn(query) };
}

/** Loads what the section begins with before the member asks for it, unless that is there already. */
export function usePrefetchChatRoomList(): void {
  const client = useQueryClient();
  useEffect(() => {
    // With an infinite staleTime, cached data of whatever age counts as fresh, so a later mount
    // sends no request unless the entry was invalidated.
    void client.prefetchInfiniteQuery({
      ...OPTIONS,
      queryKey: KEY,
      queryFn: useGetChatRoomsListQuery.fetcher(FIRST_PAGE),
      staleTime: Infinity,
    });
    // The row that leads to the requests would otherwise push the conversations away from the member's finger.
    void client.prefetchQuery({
      queryKey: useGetTotalRoomInviteRequestsQuery.getKey(),
      queryFn: useGetTotalRoomInviteRequestsQuery.fetcher(),
      staleTime: Infinity,
      gcTime: RETENTION,
    });
  }, [client]);
}

async function updateRoom(client: QueryClient, guid: string, newMessages: number): Promise<void> {
  // An event for a room outside the loaded pages ends here and costs no request.
  if (!findPage(client.getQueryData<Pages>(KEY), guid)) return;
  try {
    const room = await fetchRoom(client, guid);
    // Works on the pages as they are now, since the list may have been refetched or have grown
    // during the fetch. If the room has left it, patchRoom hands the pages back unchanged.
    client.setQueryData<Pages>(KEY, (pages) => pages && patchRoom(pages, guid, room, newMessages));
  } catch (failure) {
    serviceLocator.log.exception('[useChatRoomListQuery] fetching room', failure);
  }
}

async function fetchRoom(client: QueryClient, roomGuid: string): Promise<ChatRoomInfo> {
  const query = getChatRoomInfoQuery(roomGuid);
  // What is on its way already may have been read before the message came.
  if (client.isFetching({ queryKey: query.queryKey, exact: true })) {
    // fetchQuery would join a fetch already running for this key, so that one is waited out first.
    // Its failure is dropped because the call below decides the outcome.
    await client.fetchQuery(query).catch(() => undefined);
  }
  return (await client.fetchQuery(query)).chatRoom;
}

/** The room changes while a list is paged, and may then stand in two pages. */
const findPage = (pages: Pages | undefined, guid: string) =>
  pages?.pages.findLast(({ chatRoomList }) => chatRoomList.edges.some(isRoom(guid)));

const isRoom =
  (guid: string) =>
  ({ node }: ChatRoomEntry) =>
    node.guid === guid;

/**
 * Copies the page, its edges and the row, and leaves the cached objects untouched. The row keeps
 * its index: a room at index 3 of the second page stays there although its message is the latest.
 */
function patchRoom(pages: Pages, guid: string, room: ChatRoomInfo, newMessages: number): Pages {
  const changed = findPage(pages, guid);
  if (!changed) return pages;
  const edges = [...changed.chatRoomList.edges];
  const index = edges.findIndex(isRoom(guid));
  edges[index] = {
    ...edges[index]!,
    lastMessagePlainText: room.lastMessagePlainText,
    lastMessageCreatedTimestamp: room.lastMessageCreatedTimestamp,
    unreadMessagesCount: room.unreadMessagesCount + newMessages,
  };
  return {
    ...pages,
    pages: pages.pages.map((page) =>
      page === changed ? { chatRoomList: { ...page.chatRoomList, edges } } : page,
    ),
  };
}
