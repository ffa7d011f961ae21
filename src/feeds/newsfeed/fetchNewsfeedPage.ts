import type { FeedType } from '@/models/stores/NewsfeedStore';
import {
  FetchNewsfeedDocument,
  type FetchNewsfeedQuery,
  type FetchNewsfeedQueryVariables,
} from '@/network/graphql/generated';
import { gqlFetcher } from '@/network/graphql/gqlFetcher';

const PAGE_LENGTH = 12;

/** Asks for the first page of a feed. */
export const getFirstPageVariables = (algorithm: FeedType): FetchNewsfeedQueryVariables => ({
  limit: PAGE_LENGTH,
  algorithm,
  inFeedNoticesDelivered: [],
});

export interface FetchedPage {
  page: FetchNewsfeedQuery;
  /** When it was asked for, in milliseconds since 1970; nothing for one that was stored. */
  fetchedAt?: number;
}

export async function fetchNewsfeedPage(
  variables: FetchNewsfeedQueryVariables,
  signal?: AbortSignal,
): Promise<FetchedPage> {
  const fetchedAt = Date.now();
  const fetchPage = gqlFetcher<FetchNewsfeedQuery, FetchNewsfeedQueryVariables>(
    FetchNewsfeedDocument,
    variables,
    undefined,
    signal,
  );
  return { page: await fetchPage(), fetchedAt };
}
