import {
  CancelledError,
  type InfiniteData,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { useCallback, useMemo, useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { restoreModels } from '@/models/entities/storedChanges';
import type { UserModel } from '@/models/entities/UserModel';
import { shareOwners } from '@/models/feeds/shareOwners';
import type { FeedType } from '@/models/stores/NewsfeedStore';
import { getStores } from '@/models/stores/getStores';
import { mayAnswerLater } from '@/network/changes/mayAnswerLater';
import {
  type FetchNewsfeedQuery,
  type FetchNewsfeedQueryVariables,
  useInfiniteFetchNewsfeedQuery,
} from '@/network/graphql/generated';
import { keepFirstPage } from '@/network/queries/keepFirstPage';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { mapModels, type NewsfeedItem } from '../lists/mapModels';
import { keepReadingPlace, type ReadingPlace } from '../lists/readingPlace';
import { useUnblocked } from '../lists/useUnblocked';
import { useModelEvent } from '../useModelEvent';
import { fetchNewsfeedPage, getFirstPageVariables } from './fetchNewsfeedPage';
import {
  changeStoredPage,
  fetchFirstPage,
  forgetFirstPage,
  type NewsfeedEdge,
  readFirstPage,
} from './firstPage';

export const HIGHLIGHTS = 'top-highlights';

/** Between two tries to reach the server, in milliseconds. */
const PAUSE = 5000;
/** For a screen that is busy with the posts that it has, in milliseconds. */
const LONGEST_WAIT = 1000;

interface NewsfeedPage {
  items: readonly NewsfeedItem[];
  /** With the first page: the stored posts that newer ones have pushed off it. */
  older?: readonly ActivityModel[];
  /** Missing after the last page. */
  endCursor?: string | null;
  /** When it was asked for, in milliseconds since 1970; nothing for one that was stored. */
  fetchedAt?: number;
  /** Another number if the list is to show its top from there on. */
  generation: number;
}

/** Nothing for the first page. */
type PageParam = Pick<FetchNewsfeedQueryVariables, 'cursor' | 'inFeedNoticesDelivered'> | null;

type Newsfeed = InfiniteData<NewsfeedPage, PageParam>;

type IsGone = (post: ActivityModel) => boolean;

const isLeftBy = (isGone: IsGone) => (item: NewsfeedItem) =>
  !(item instanceof ActivityModel && isGone(item));

/**
 * A newsfeed that is read page by page. It begins with what was stored of it, until the server answers.
 *
 * @param isAtTop whether the member sees the top of the list, where new posts then show at once
 * @param getReadingPlace where they are reading otherwise
 */
export function useInfiniteNewsfeed(
  algorithm: FeedType,
  isAtTop: () => boolean,
  getReadingPlace?: () => ReadingPlace | undefined,
) {
  const client = useQueryClient();
  const [openedAt] = useState(Date.now);
  const [firstAlgorithm] = useState(algorithm);
  /** The notices that came, which the server then leaves out of further pages. */
  const [delivered] = useState<string[]>(() => []);
  const [owners] = useState(() => new Map<string, UserModel>());
  /** The member has asked for what is new, wherever the list is scrolled to. */
  const isRefresh = useRef(false);
  const [isRefreshing, setRefreshing] = useState(false);
  const generation = useRef(0);

  const { queryKey, variables } = useMemo(() => {
    const all = getFirstPageVariables(algorithm);
    return { variables: all, queryKey: useInfiniteFetchNewsfeedQuery.getKey(all) };
  }, [algorithm]);

  const query = useInfiniteQuery<NewsfeedPage, Error, Newsfeed, typeof queryKey, PageParam>({
    queryKey,
    queryFn: async ({ pageParam, signal }) => {
      const { page, fetchedAt } = pageParam
        ? await fetchNewsfeedPage({ ...variables, ...pageParam }, signal)
        : await fetchFirstPage(algorithm, signal);
      // Who has seen that the feed is empty should not find its old posts at the next start.
      if (!pageParam && isRefresh.current && page.newsfeed.edges.length === 0) {
        forgetFirstPage(algorithm);
      }
      // What stands there already is to be read first, also by somebody who has only just come.
      if (client.getQueryData(queryKey)) {
        await new Promise<void>((resolve) => runAfterInteractions(resolve, LONGEST_WAIT));
        // The member may have refreshed the feed meanwhile, which then begins anew.
        if (signal.aborted) throw new CancelledError();
      }
      const readsOn = !pageParam && !isRefresh.current && !isAtTop();
      if (!pageParam) {
        owners.clear();
        if (!readsOn) generation.current += 1;
        isRefresh.current = false;
      }
      const { items, endCursor } = readPage(page, delivered, owners);
      // "For you" knows its rows by their places: it holds none, and would show these posts twice.
      const holdsRows = readsOn && algorithm !== 'for-you';
      const pages = client.getQueryData<Newsfeed>(queryKey)?.pages ?? [];
      const place = pageParam || holdsRows ? getReadingPlace?.() : undefined;
      const others = { endCursor, fetchedAt, generation: generation.current };
      if (pageParam) return { items: [...findRead(findOlder(pages), place), ...items], ...others };
      const older = holdsRows ? findPushedOff(items, pages[0]) : [];
      shareOwners(older, owners);
      return {
        items: keepReadingPlace([...items, ...findRead(older, place)], place),
        older,
        ...others,
      };
    },
    initialPageParam: null,
    getNextPageParam: ({ endCursor }) =>
      endCursor ? { cursor: endCursor, inFeedNoticesDelivered: [...delivered] } : undefined,
    initialData: () => {
      const first = algorithm === firstAlgorithm ? readFirstPage(algorithm) : undefined;
      if (!first) return undefined;
      const read = () => readPage(first.page, delivered, owners);
      const page = first.fetchedAt ? read() : restoreModels(read);
      return {
        pages: [{ ...page, fetchedAt: first.fetchedAt, generation: 0 }],
        pageParams: [null],
      };
    },
    // Unless the feed begins with what has just come from the server.
    refetchOnMount: ({ state }) => state.dataUpdateCount > 0 || !state.data?.pages[0]?.fetchedAt,
    // What was stored is not to stay for as long as the member does not pull it down.
    refetchInterval: ({ state: { data, error } }) =>
      data !== undefined && !data.pages[0]?.fetchedAt && mayAnswerLater(error) && PAUSE,
    // Models are no plain records that could be compared.
    structuralSharing: false,
  });
  const { data, hasNextPage, isError, isFetchNextPageError } = query;
  const { isFetching, isFetchingNextPage, fetchNextPage, refetch } = query;

  const entities = useUnblocked(
    useMemo(() => {
      const pages = data?.pages ?? [];
      return [...pages.flatMap(({ items }) => items), ...findOlder(pages)];
    }, [data]),
  );

  const change = (update: (pages: NewsfeedPage[]) => NewsfeedPage[]) => {
    client.setQueryData<Newsfeed>(queryKey, (old) => old && { ...old, pages: update(old.pages) });
    // What is on its way would bring back the posts as they were when it was asked for.
    if (isFetching) void (isFetchingNextPage ? fetchNextPage() : refetch());
  };

  const prepend = (post: ActivityModel) => {
    if (algorithm === 'for-you') return;
    if (isAtTop()) generation.current += 1;
    change(([first, ...others]) => {
      if (!first) return others;
      const items = [post, ...first.items];
      return [{ ...first, items, generation: generation.current }, ...others];
    });
    changeStoredPage(algorithm, (edges) => [toEdge(post), ...edges]);
  };

  const forgetWhere = (isGone: IsGone) =>
    changeStoredPage(algorithm, (edges) =>
      edges.filter((edge) => restoreModels(() => mapModels(edge)).every(isLeftBy(isGone))),
    );
  const removeWhere = (isGone: IsGone) => {
    change((pages) =>
      pages.map((page) => ({
        ...page,
        items: page.items.filter(isLeftBy(isGone)),
        older: page.older?.filter((post) => !isGone(post)),
      })),
    );
    forgetWhere(isGone);
  };
  const remove = ({ guid }: BaseModel) => removeWhere((post) => post.guid === guid);
  // The post is still in the list, in case the server refuses. The app may end before that is known.
  useModelEvent(BaseModel, 'leaving', ({ guid }) => forgetWhere((post) => post.guid === guid));
  useModelEvent(BaseModel, 'deleteEntity', remove);
  useModelEvent(BaseModel, 'hideEntity', remove);
  // The post itself stays where it is shown as its owner's, or for the repost of somebody else.
  useModelEvent(BaseModel, 'deleteRevelm', ({ guid }) =>
    removeWhere((post) => post.guid === guid && post.canUndoRevelm()),
  );

  const refresh = useCallback(async () => {
    delivered.length = 0;
    isRefresh.current = true;
    setRefreshing(true);
    client.setQueryData<Newsfeed>(queryKey, (pages) => pages && keepFirstPage(pages));
    const { isRefetchError, isFetching: isAskedAgain, error } = await refetch();
    setRefreshing(false);
    if (!isRefetchError || isAskedAgain) return;
    // Who reads on is not to be led to the top as soon as there is a network again.
    isRefresh.current = false;
    // The posts that are still there would look like the newest.
    if (!isHandled(error)) {
      showNotification(getErrorMessage(error) || serviceLocator.i18n.t('cantLoad'), 'warning');
    }
  }, [client, queryKey, refetch, delivered]);

  /** For a list that is near its end. After a failure only the member asks again. */
  const loadMore = useCallback(() => {
    // Asking for the next page would put an end to a refresh that is under way.
    if (hasNextPage && !isFetching && !isError) void fetchNextPage({ cancelRefetch: false });
  }, [hasNextPage, isFetching, isError, fetchNextPage]);

  const retry = useCallback(() => {
    void (isFetchNextPageError ? fetchNextPage() : refetch());
  }, [isFetchNextPageError, fetchNextPage, refetch]);

  return {
    query,
    entities,
    /** Not while it is fetched by itself: on iOS a spinner pushes the posts down. */
    isRefreshing,
    /** The server has said what the feed begins with. */
    isFetched: Boolean(data?.pages[0]?.fetchedAt),
    /** Since when there may be posts that are not shown. */
    lastFetchAt: data?.pages[0]?.fetchedAt ?? openedAt,
    generation: data?.pages[0]?.generation ?? 0,
    prepend,
    refresh,
    loadMore,
    retry,
  };
}

/** The stored posts that newer ones push off the first page. Somebody may be reading one of them. */
const findPushedOff = (items: readonly NewsfeedItem[], first?: NewsfeedPage) =>
  first && !first.fetchedAt ? dropKnown(getPosts(first.items), items) : [];

/**
 * What of them the further pages have yet to bring. It stands below those pages, which hold newer posts if the member
 * was away for long.
 */
function findOlder(pages: readonly NewsfeedPage[]): readonly ActivityModel[] {
  const older = pages[0]?.older ?? [];
  if (older.length === 0 || !pages.at(-1)?.endCursor) return [];
  return dropKnown(
    older,
    pages.flatMap(({ items }) => items),
  );
}

function dropKnown(stored: readonly ActivityModel[], items: readonly NewsfeedItem[]) {
  const guids = new Set(getPosts(items).map(({ guid }) => guid));
  // What is missing above one that has come again is gone.
  return stored.slice(stored.findLastIndex(({ guid }) => guids.has(guid)) + 1);
}

/** What a reader has got to stays where it is, above the page that comes. */
const findRead = (older: readonly ActivityModel[], place?: ReadingPlace) =>
  older.slice(0, older.findLastIndex((post) => place?.seen.includes(post)) + 1);

/** Without what the server mixes in. */
const getPosts = (items: readonly NewsfeedItem[]) =>
  items.filter(
    (item): item is ActivityModel =>
      item instanceof ActivityModel && !item.boosted && !item.isHighlighted,
  );

function toEdge(post: ActivityModel): NewsfeedEdge {
  const { guid, urn } = post;
  const legacy = JSON.stringify(post);
  return { cursor: guid, node: { __typename: 'ActivityNode', id: urn, legacy } };
}

/** Adds to the notices that came, and to the owners of the posts. */
function readPage(
  { newsfeed }: FetchNewsfeedQuery,
  delivered: string[],
  owners: Map<string, UserModel>,
) {
  const { edges, pageInfo } = newsfeed;
  const areHighlightsDismissed = getStores().dismissal.isDismissed(HIGHLIGHTS);
  const items = edges.flatMap((edge) => mapModels(edge, delivered, areHighlightsDismissed));
  shareOwners(items, owners);
  return {
    items,
    endCursor: pageInfo?.hasNextPage ? pageInfo.endCursor : undefined,
  };
}
