/*
 * Reads the boost feed in pages and turns the edges into models for a list. The pages live in the
 * query cache, and the models are remembered by edge, so a new page adds items without making new
 * ones for the edges already held. Refreshing cuts the cached pages down to the first and then
 * fetches again. This relies on edges keeping their identity between renders.
 */
import { type InfiniteData, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';

import { mapModels, type NewsfeedItem } from '@/feeds/lists/mapModels';
import { useUnblocked } from '@/feeds/lists/useUnblocked';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { type GetBoostFeedQuery, useInfiniteGetBoostFeedQuery } from '@/network/graphql/generated';
import { keepFirstPage } from '@/network/queries/keepFirstPage';
import type { BoostTargetLocation } from '../boostEnums';

const FRESH_TIME = 60_000;

type Pages = InfiniteData<GetBoostFeedQuery>;
type Edge = GetBoostFeedQuery['boosts']['edges'][number];

/** What runs across the network, read page by page. For observers. */
export function useInfiniteBoostFeed(targetLocation: BoostTargetLocation) {
  const client = useQueryClient();
  // These variables are also the key under which refresh finds the cached pages, so both must use
  // the same object or equal ones.
  const variables = { targetLocation, after: 0, first: 12, source: 'feed/boosts' };
  const query = useInfiniteGetBoostFeedQuery(variables, {
    initialPageParam: undefined,
    // The cursor comes as a string and is sent as a number: '12' becomes after: 12. Undefined
    // tells the query that there is no next page.
    getNextPageParam: ({ boosts: { pageInfo } }) =>
      pageInfo.hasNextPage ? { after: parseInt(pageInfo.endCursor ?? '', 10) } : undefined,
    staleTime: FRESH_TIME,
    retry: 2,
    // It would copy what stands in another place than before, and a copy gets new models.
    structuralSharing: false,
  });
  const { data, refetch } = query;
  const entities = useUnblocked(
    useMemo(
      () => data?.pages.flatMap(({ boosts }) => boosts.edges.flatMap(readEdge)) ?? [],
      [data],
    ),
  );

  // The cut has to come before the refetch, which asks again for every page that is held: after
  // five pages that would be five requests, now it is one. If nothing is cached yet, the cache is
  // left as it is.
  const refresh = () => {
    client.setQueryData<Pages>(
      useInfiniteGetBoostFeedQuery.getKey(variables),
      (pages) => pages && keepFirstPage(pages),
    );
    void refetch();
  };
  return { query, refresh, entities };
}

/** Those of the pages that are held. */
const models = new WeakMap<Edge, NewsfeedItem[]>();

/**
 * An edge that cannot be shown gives an empty list, and that is remembered too, so a missing
 * activity is logged once and not at each new page. The entries are held weakly and go when their
 * edges are dropped.
 */
function readEdge(edge: Edge): NewsfeedItem[] {
  const known = models.get(edge);
  if (known) return known;
  const { guid, activity } = edge.node;
  if (!activity?.legacy) serviceLocator.log.error('There is no activity on this edge!', guid);
  const items = activity?.legacy ? mapModels({ node: { ...activity, id: guid } }) : [];
  models.set(edge, items);
  return items;
}
