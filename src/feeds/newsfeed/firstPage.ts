import { delay } from 'es-toolkit/promise/delay';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { getStores } from '@/models/stores/getStores';
import type { FeedType } from '@/models/stores/NewsfeedStore';
import type { FetchNewsfeedQuery } from '@/network/graphql/generated';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { type FetchedPage, fetchNewsfeedPage, getFirstPageVariables } from './fetchNewsfeedPage';

/** A page that was asked for before there was a screen. */
interface EarlyPage {
  algorithm: FeedType;
  /** Whose feed it is of. */
  guid: string | null;
  reply: Promise<FetchedPage>;
  /** The reply, once it is there. */
  answer?: FetchedPage;
}

let early: EarlyPage | undefined;

/** So long a screen without posts is kept back, in milliseconds: most servers have answered by then. */
const PATIENCE = 300;

/**
 * Asks for the beginning of the member's feed while what is around its screen is still being built.
 * Resolves as soon as there is something to show.
 */
export async function preloadFirstPage(): Promise<void> {
  const algorithm = getStores().newsfeed.feedType;
  const { guid } = serviceLocator.session;
  const asked: EarlyPage = { algorithm, guid, reply: requestFirstPage(algorithm) };
  early = asked;
  const isAnswered = asked.reply.then(
    (answer) => {
      asked.answer = answer;
    },
    () => {
      // The screen asks for itself.
      if (early === asked) early = undefined;
    },
  );
  if (!readStoredPage(algorithm)) await Promise.race([isAnswered, delay(PATIENCE)]);
}

/** What a feed begins with: the page that was asked for ahead, if it is there, else what was stored. */
export function readFirstPage(algorithm: FeedType): FetchedPage | undefined {
  const answer = early?.answer && takeEarlyPage(algorithm)?.answer;
  if (answer) return answer;
  const page = readStoredPage(algorithm);
  return page && { page };
}

/** Gets the page from the server, unless it is on its way already. */
export async function fetchFirstPage(
  algorithm: FeedType,
  signal?: AbortSignal,
): Promise<FetchedPage> {
  return takeEarlyPage(algorithm)?.reply ?? requestFirstPage(algorithm, signal);
}

async function requestFirstPage(algorithm: FeedType, signal?: AbortSignal): Promise<FetchedPage> {
  const fetched = await fetchNewsfeedPage(getFirstPageVariables(algorithm), signal);
  storePage(algorithm, fetched.page);
  return fetched;
}

/** Only one feed gets it, and only that which it is of. */
function takeEarlyPage(algorithm: FeedType): EarlyPage | undefined {
  const taken = early;
  early = undefined;
  const isWanted = taken?.algorithm === algorithm && taken.guid === serviceLocator.session.guid;
  return isWanted ? taken : undefined;
}

export type NewsfeedEdge = FetchNewsfeedQuery['newsfeed']['edges'][number];

interface StoredPages {
  pages: [FetchNewsfeedQuery];
  pageParams: [null];
}

const getKey = (algorithm: FeedType) => `NewsfeedCache-${algorithm}`;

const getStore = () =>
  serviceLocator.session.guid ? serviceLocator.storages.userCache : undefined;

function readStoredPage(algorithm: FeedType): FetchNewsfeedQuery | undefined {
  try {
    const page = getStore()?.getObject<StoredPages>(getKey(algorithm))?.pages[0];
    return Array.isArray(page?.newsfeed.edges) ? page : undefined;
  } catch {
    return undefined;
  }
}

/** Lets the next start begin without posts. */
export function forgetFirstPage(algorithm: FeedType): void {
  const key = getKey(algorithm);
  tryStorage(key, () => getStore()?.delete(key));
}

/** Lets the next start know what the member has added to the feed or taken out of it. */
export function changeStoredPage(
  algorithm: FeedType,
  change: (edges: NewsfeedEdge[]) => NewsfeedEdge[],
): void {
  const page = readStoredPage(algorithm);
  if (!page) return;
  const { newsfeed } = page;
  writePage(algorithm, { newsfeed: { ...newsfeed, edges: change(newsfeed.edges) } });
}

/** Keeps a page for the next start, unless it is empty. */
function storePage(algorithm: FeedType, page: FetchNewsfeedQuery): void {
  if (page.newsfeed.edges.length === 0) return;
  // Its posts are shown first, and another account may use the app by then.
  const store = getStore();
  runAfterInteractions(() => writePage(algorithm, page, store));
}

function writePage(algorithm: FeedType, page: FetchNewsfeedQuery, store = getStore()): void {
  const stored: StoredPages = { pages: [page], pageParams: [null] };
  const key = getKey(algorithm);
  tryStorage(key, () => store?.setObject(key, stored));
}
