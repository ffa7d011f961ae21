import { useInfiniteQuery, type UseInfiniteQueryResult } from '@tanstack/react-query';
import { useMemo } from 'react';

interface Connection {
  edges: unknown[];
  pageInfo?: { hasNextPage: boolean; endCursor: string | null };
}

/** What the generated hooks of a query bring along. */
interface Operation<Page, Variables> {
  getKey: (variables: Variables) => unknown[];
  fetcher: (variables: Variables) => () => Promise<Page>;
}

/** A list that is read page by page. */
export interface CursorPages<Edge> extends Pick<UseInfiniteQueryResult, 'error' | 'isSuccess'> {
  /** Of all pages so far. */
  data: Edge[];
  /** More rows are on their way, or the first. */
  isLoading: boolean;
  /** The end of the list is in sight. */
  loadMore: () => void;
  refetch: (options?: { cancelRefetch: boolean }) => Promise<unknown>;
  /** Repeats the request that failed. */
  retry: () => void;
}

/** Reads a list that stands in `field` of the reply, and whose pages end with a mark for the next. */
export function useCursorPages<
  Page extends Record<Field, Connection>,
  Variables extends object,
  Field extends string,
>(
  { getKey, fetcher }: Operation<Page, NoInfer<Variables>>,
  variables: Variables,
  field: Field,
): CursorPages<Page[Field]['edges'][number]> {
  const query = useInfiniteQuery({
    queryKey: [...getKey(variables), 'pages'],
    queryFn: ({ pageParam: after }) => fetcher({ ...variables, after })(),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ [field]: { pageInfo } }, _, position) => {
      const next = pageInfo?.hasNextPage && pageInfo.endCursor;
      // A mark that comes again would lead around in a circle.
      return next && next !== position ? next : undefined;
    },
  });
  const { data, error, isSuccess, isFetching, hasNextPage, fetchNextPage, refetch } = query;
  return {
    data: useMemo(() => data?.pages.flatMap((page) => page[field].edges) ?? [], [data, field]),
    error,
    isSuccess,
    isLoading: isFetching && (!isSuccess || query.isFetchingNextPage),
    loadMore: () => {
      if (hasNextPage && !isFetching && !error) void fetchNextPage();
    },
    refetch,
    retry: () => void (query.isFetchNextPageError ? fetchNextPage() : refetch()),
  };
}
