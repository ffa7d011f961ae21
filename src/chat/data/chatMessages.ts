import { serviceLocator } from '@/foundation/container/serviceLocator';
import {
  GetChatMessagesDocument,
  useInfiniteGetChatMessagesQuery,
  type GetChatMessagesQuery,
  type GetChatMessagesQueryVariables,
} from '@/network/graphql/generated';
import { gqlFetcher } from '@/network/graphql/gqlFetcher';
import { queryClient } from '@/network/queries/queryClient';

export type MessagePage = GetChatMessagesQuery['chatMessages'];
export type ChatMessage = MessagePage['edges'][number];

/** What the cache holds of a conversation: the newest page first, the messages of each oldest first. */
export interface MessagePages {
  pages: MessagePage[];
}

const PAGE_SIZE = 12;

export const getChatMessagesKey = (roomGuid: string) =>
  useInfiniteGetChatMessagesQuery.getKey({ roomGuid, pageSize: PAGE_SIZE });

/** Answers with the newest messages unless it is told where to look. */
export async function fetchChatMessages(
  roomGuid: string,
  position: Pick<GetChatMessagesQueryVariables, 'after' | 'before'> = {},
  signal?: AbortSignal,
): Promise<MessagePage> {
  const fetch = gqlFetcher<GetChatMessagesQuery, GetChatMessagesQueryVariables>(
    GetChatMessagesDocument,
    { roomGuid, pageSize: PAGE_SIZE, ...position },
    undefined,
    signal,
  );
  return (await fetch()).chatMessages;
}

export function removeChatMessage(messageGuid: string, key: readonly unknown[]): void {
  queryClient.setQueryData<MessagePages>(
    key,
    (held) =>
      held && {
        pages: held.pages.map((page) =>
          page.edges.some(({ node }) => node.guid === messageGuid)
            ? { ...page, edges: page.edges.filter(({ node }) => node.guid !== messageGuid) }
            : page,
        ),
      },
  );
}

/** Guids grow with time, and now and then by a digit. */
export function isNewerGuid(guid: string, than: string): boolean {
  return guid.length === than.length ? guid > than : guid.length > than.length;
}

/** The guid of the last message that is known, to tell later what was said since. */
export async function getLastMessageGuid(roomGuid: string): Promise<string> {
  const held = queryClient.getQueryData<MessagePages>(getChatMessagesKey(roomGuid));
  const pages = held?.pages ?? [await fetchChatMessages(roomGuid)];
  const newest = pages.find(({ edges }) => edges.length);
  return newest?.edges.at(-1)?.node.guid ?? '';
}

/**
 * Looks on the server for something that the member has sent, whose answer was lost.
 *
 * @param since the last message from before
 */
export async function findOwnMessage(
  roomGuid: string,
  since: string,
  isIt: (message: ChatMessage['node']) => boolean,
): Promise<ChatMessage | undefined> {
  const { guid } = serviceLocator.session;
  let before: string | null | undefined;
  for (;;) {
    const { edges, pageInfo } = await fetchChatMessages(roomGuid, { before });
    const later = edges.filter(({ node }) => isNewerGuid(node.guid, since));
    const found = later.find(({ node }) => node.sender.node.guid === guid && isIt(node));
    if (found || later.length < edges.length || !pageInfo.hasPreviousPage) return found;
    before = pageInfo.startCursor;
  }
}
