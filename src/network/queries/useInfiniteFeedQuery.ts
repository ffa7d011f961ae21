import {
  useInfiniteQuery,
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { useMemo } from 'react';

import type { FeedPage } from './fetchFeedPage';
import { queryClient } from './queryClient';

type Pages<Row> = InfiniteData<FeedPage<Row>, string>;

type FetchPage<Row> = (offset: string) => Promise<FeedPage<Row>>;

type Options<Row> = Partial<
  UseInfiniteQueryOptions<FeedPage<Row>, Error, Pages<Row>, QueryKey, string>
>;

/** A list that is fetched page by page. Answers with the query and the rows of all pages so far. */
export function useInfiniteFeedQuery<Row>(
  queryKey: QueryKey,
  /** Gets an empty text for the first page. */
  fetchPage: FetchPage<Row>,
  options?: Options<Row>,
): [query: UseInfiniteQueryResult<Pages<Row>>, rows: Row[]] {
  const query = useInfiniteQuery({ ...readPages(queryKey, fetchPage), ...options });
  const { data } = query;
  const rows = useMemo(() => data?.pages.flatMap((page) => page.rows) ?? [], [data]);
  return [query, rows];
}

/** Fetches the first page of such a list before it shows, and keeps it for so long, in milliseconds. */
export function prefetchFeed<Row>(queryKey: QueryKey, fetchPage: FetchPage<Row>, gcTime: number) {
  return queryClient.prefetchInfiniteQuery({ ...readPages(queryKey, fetchPage), gcTime });
}

function readPages<Row>(queryKey: QueryKey, fetchPage: FetchPage<Row>) {
  return {
    queryKey,
    queryFn: ({ pageParam }: { pageParam: string }) => fetchPage(pageParam),
    initialPageParam: '',
    getNextPageParam: ({ nextPage }: FeedPage<Row>) => nextPage || undefined,
  };
}
