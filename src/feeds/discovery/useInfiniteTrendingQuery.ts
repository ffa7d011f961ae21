import { type InfiniteData, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo } from 'react';

import { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';
import { shareOwners } from '@/models/feeds/shareOwners';
import {
  type FetchSearchQuery,
  type FetchSearchQueryVariables,
  SearchFilterEnum,
  SearchMediaTypeEnum,
  useFetchSearchQuery,
  useInfiniteFetchSearchQuery,
} from '@/network/graphql/generated';
import { keepFirstPage } from '@/network/queries/keepFirstPage';

import { mapModels, type NewsfeedItem } from '../lists/mapModels';
import { useUnblocked } from '../lists/useUnblocked';
import { useModelEvent } from '../useModelEvent';

/** A search for nothing in particular finds what is trending. */
const FIRST_PAGE: FetchSearchQueryVariables = {
  query: '',
  filter: SearchFilterEnum.Top,
  mediaType: SearchMediaTypeEnum.All,
  nsfw: [],
  limit: 12,
  cursor: null,
};

const QUERY_KEY = useInfiniteFetchSearchQuery.getKey(FIRST_PAGE);

/** For a member who looks at another tab meanwhile, in milliseconds. */
const KEEP_TIME = 5 * 60 * 1000;

interface Page extends FetchSearchQuery {
  /** Another number if the list is to show its top from there on. */
  generation?: number;
}

type Pages = InfiniteData<Page>;
type Edge = FetchSearchQuery['search']['edges'][number];

/**
 * The network's top posts of the moment, read page by page. For observers.
 *
 * @param isAtTop whether the member sees the top of the list, where new posts then show at once
 */
export function useInfiniteTrendingQuery(isAtTop: () => boolean) {
  const client = useQueryClient();
  const query = useInfiniteFetchSearchQuery<Pages>(FIRST_PAGE, {
    queryFn: async ({ pageParam }): Promise<Page> => {
      const next = pageParam as Pick<FetchSearchQueryVariables, 'cursor'> | undefined;
      const page = await useFetchSearchQuery.fetcher({ ...FIRST_PAGE, ...next })();
      if (next) return page;
      const generation = getGeneration(client.getQueryData<Pages>(QUERY_KEY));
      return { ...page, generation: isAtTop() ? generation + 1 : generation };
    },
    initialPageParam: undefined,
    getNextPageParam: ({ search: { pageInfo } }) =>
      pageInfo.hasNextPage ? { cursor: pageInfo.endCursor } : undefined,
    gcTime: KEEP_TIME,
    // It would copy what stands in another place than before, and a copy gets new models.
    structuralSharing: false,
  });
  const { data, hasNextPage, isFetching, isError, isFetchNextPageError } = query;
  const { fetchNextPage, refetch } = query;
  const entities = useUnblocked(useMemo(() => readPages(data), [data]));

  const change = useCallback(
    (update: (pages: Pages) => Pages) =>
      client.setQueryData<Pages>(QUERY_KEY, (pages) => pages && update(pages)),
    [client],
  );
  // Fetching again takes a request for each page that is held.
  useEffect(() => () => void change(keepFirstPage), [change]);

  const remove = ({ guid }: BaseModel) => {
    change(({ pages, pageParams }) => ({
      pages: pages.map(({ search, ...page }) => ({
        ...page,
        search: { ...search, edges: search.edges.filter((edge) => !isPost(edge, guid)) },
      })),
      pageParams,
    }));
    // What is on its way would bring the post back.
    if (isFetching) void (query.isFetchingNextPage ? fetchNextPage() : refetch());
  };
  useModelEvent(BaseModel, 'deleteEntity', remove);
  useModelEvent(BaseModel, 'hideEntity', remove);

  return {
    ...query,
    entities,
    generation: getGeneration(data),
    /** Begins anew. What stands at the top stays there until the server has answered. */
    refresh: () => {
      change(keepFirstPage);
      void refetch();
    },
    /** For a list that is near its end. After a failure only the member asks again. */
    loadMore: () => {
      if (hasNextPage && !isFetching && !isError) void fetchNextPage({ cancelRefetch: false });
    },
    retry: () => void (isFetchNextPageError ? fetchNextPage() : refetch()),
  };
}

const getGeneration = (data: Pages | undefined) => data?.pages[0]?.generation ?? 0;

/** Those of the pages that are held. */
const models = new WeakMap<Edge, NewsfeedItem[]>();

function readEdge(edge: Edge): NewsfeedItem[] {
  const known = models.get(edge);
  if (known) return known;
  const items = mapModels(edge as Parameters<typeof mapModels>[0]);
  models.set(edge, items);
  return items;
}

function readPages(data: Pages | undefined): NewsfeedItem[] {
  const items = data?.pages.flatMap(({ search }) => search.edges.flatMap(readEdge)) ?? [];
  shareOwners(items, new Map());
  return items;
}

const isPost = (edge: Edge, guid: string) =>
  readEdge(edge).some((item) => item instanceof ActivityModel && item.guid === guid);
