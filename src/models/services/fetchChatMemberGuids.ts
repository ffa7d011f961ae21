/*
 * Collects the guids of a room's members by following the end cursor from page to page, up to 100
 * at a time.
 */
import {
  type GetChatRoomMembersQuery,
  useGetChatRoomMembersQuery,
} from '@/network/graphql/generated';

/** Everybody in a room. */
export async function fetchChatMemberGuids(roomGuid: string): Promise<string[]> {
  const guids: string[] = [];
  let page: GetChatRoomMembersQuery['chatRoomMembers'] | undefined;
  // An empty page ends the loop even if the server claims that more follow, so it cannot go round
  // forever.
  do {
    const variables = { roomGuid, first: 100, after: page?.pageInfo.endCursor ?? null };
    page = (await useGetChatRoomMembersQuery.fetcher(variables)()).chatRoomMembers;
    guids.push(...page.edges.map(({ node }) => node.guid));
  } while (page.pageInfo.hasNextPage && page.edges.length);
  return guids;
}
