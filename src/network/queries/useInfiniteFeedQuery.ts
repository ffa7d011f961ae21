import {
  useInfiniteQuery,
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { useMemo } from 'react';

import type { FeedPage } from './fetchFeedPage';

type Pages<Row> = InfiniteData<FeedPage<Row>, string>;

type Options<Row> = Partial<
  UseInfiniteQueryOptions<FeedPage<Row>, Error, Pages<Row>, QueryKey, string>
>;

/** A list that is fetched page by page. Answers with the query and the rows of all pages so far. */
export function useInfiniteFeedQuery<Row>(
  queryKey: QueryKey,
  /** Gets an empty text for the first page. */
  fetchPage: (offset: string) => Promise<FeedPage<Row>>,
  options?: Options<Row>,
): [query: UseInfiniteQueryResult<Pages<Row>>, rows: Row[]] {
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => fetchPage(pageParam),
    initialPageParam: '',
    getNextPageParam: ({ nextPage }) => nextPage || undefined,
    ...options,
  });
  const { data } = query;
  const rows = useMemo(() => data?.pages.flatMap((page) => page.rows) ?? [], [data]);
  return [query, rows];
}
