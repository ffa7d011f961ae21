/*
 * Drives the newsfeed hook against a sandbox server and checks what its entities hold while pages
 * arrive, fail, overlap with stored ones or change under way. Tests add posts to the server's
 * state, open the hook, and compare guids in order; sent counts the requests that this took.
 * Faults make the sandbox drop, delay or refuse requests. Where a test expects something right
 * after open, without waitFor, it means the first render, which has to do without the server.
 * Clearing the query client between two openings leaves just what the device has stored.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { uniq } from 'es-toolkit/array/uniq';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import type { FeedType } from '@/models/stores/NewsfeedStore';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { addMember, addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import type { ReadingPlace } from '../lists/readingPlace';
import { preloadFirstPage } from './firstPage';
import { useInfiniteNewsfeed } from './useInfiniteNewsfeed';

jest.mock('@/foundation/toasts/showNotification');

const PATH = 'api/graphql';

const sandbox = sandboxFor('ada');
let author: string;

// Each test has a reader of its own, with a feed and a device that nobody has used before.
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const reader = addMember(sandbox.state);
  author = addMember(sandbox.state);
  sandbox.state.members.subscribe(reader, author, true);
  await signIn(sandbox.state.members.get(reader).username);
  // Signing in sends requests of its own, which would otherwise be among those that the tests look
  // through.
  sandbox.requests.length = 0;
});

afterEach(() => {
  // A place set with mockReturnValue would stay for the next test, whose feed does not contain
  // those posts.
  getReadingPlace.mockReset();
  jest.restoreAllMocks();
});

/**
 * The reader counts as scrolled down unless a test says otherwise for one call.
 */
const isAtTop = jest.fn(() => false);
const getReadingPlace = jest.fn((): ReadingPlace | undefined => undefined);

/**
 * The feed type is the hook's prop, so rerender with another type switches feeds within the same
 * mounted hook.
 */
function open(algorithm: FeedType = 'latest') {
  return renderHook((type: FeedType) => useInfiniteNewsfeed(type, isAtTop, getReadingPlace), {
    initialProps: algorithm,
    wrapper: QueryProvider,
  });
}

type Opened = ReturnType<typeof open>['result'];

/** Of the reader's own feed, without what the server mixes in. */
const postsOf = ({ current }: Opened) =>
  current.entities.filter(
    (item): item is ActivityModel =>
      item instanceof ActivityModel && item.owner_guid === author && !item.isHighlighted,
  );

const guidsOf = (result: Opened) => postsOf(result).map(({ guid }) => guid);

const idle = (result: Opened) => waitFor(() => expect(result.current.query.isFetching).toBe(false));

/**
 * Waits in real time, long enough for the sandbox to answer or for a surplus request to show up in
 * sent.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 150)));

interface Sent {
  variables: { cursor?: string; algorithm: string; inFeedNoticesDelivered: string[] };
}

/**
 * Other queries go to the same path, so the body has to name the newsfeed's one.
 */
const sent = () =>
  sandbox.requests
    .filter(({ path, body }) => path === PATH && JSON.stringify(body).includes('FetchNewsfeed'))
    .map(({ body }) => (body as Sent).variables);

// With 12 posts to a page, 30 posts come as 12, 24 and 30, in three requests. The last loadMore
// finds the feed at its end and asks for nothing.
test('pages follow one another until the feed ends, with one request each', async () => {
  const posts = addPosts(sandbox.state, 30, author);
  const { result } = open();

  await waitFor(() => expect(guidsOf(result)).toEqual(posts.slice(0, 12)));
  // A list may report its end more than once.
  act(() => {
    result.current.loadMore();
    result.current.loadMore();
  });
  await waitFor(() => expect(guidsOf(result)).toEqual(posts.slice(0, 24)));
  act(() => result.current.loadMore());
  await waitFor(() => expect(guidsOf(result)).toEqual(posts));
  act(() => result.current.loadMore());
  await idle(result);

  expect(sent()).toHaveLength(3);
  const notices = result.current.entities.flatMap((item) =>
    'key' in item && item.key ? item.key : [],
  );
  // Without this the comparison below could pass with two empty lists.
  expect(notices.length).toBeGreaterThan(0);
  expect(sent()[0]?.inFeedNoticesDelivered).toEqual([]);
  // The second request names the notice that the first page brought, so that the server knows it
  // was delivered.
  expect(sent()[1]?.inFeedNoticesDelivered).toEqual(notices.slice(0, 1));
});

test('the stored first page stands there until the server answers, also when its end is near', async () => {
  const [latest = ''] = addPosts(sandbox.state, 1, author);
  const first = open();
  await waitFor(() => expect(guidsOf(first.result)).toEqual([latest]));
  first.unmount();
  const older = addPosts(sandbox.state, 20, author);

  const { result, rerender } = open();
  expect(guidsOf(result)).toEqual([latest]);
  // Comes while the stored page is all there is. Reaching its end must not stand in the way of the
  // first page that is still on its way.
  act(() => result.current.loadMore());
  await waitFor(() => expect(guidsOf(result)).toEqual([latest, ...older.slice(0, 11)]));

  // Nothing was stored for this feed, so it begins empty and does not borrow the posts of the one
  // before.
  rerender('top');
  expect(result.current.entities).toEqual([]);
});

test('the stored first page goes by itself once a bad line is sound again', async () => {
  const [stored] = addPosts(sandbox.state, 1, author);
  const first = open();
  await waitFor(() => expect(guidsOf(first.result)).toEqual([stored]));
  first.unmount();
  // As after a start of the app.
  queryClient.clear();
  const [newest] = addPosts(sandbox.state, 1, author);

  // Fails one request. The hook has to try again by itself, as the test calls neither retry nor
  // refresh.
  sandbox.faults.add({ path: PATH, drop: true, times: 1 });
  const { result } = open();
  await waitFor(() => expect(result.current.query.isError).toBe(true));
  expect(guidsOf(result)).toEqual([stored]);
  // The delay keeps the second attempt in flight long enough for waitFor to catch it.
  sandbox.faults.add({ path: PATH, delay: 300, times: 1 });
  // The pause before the new attempt can outlast the usual limit of waitFor. Two waits of 15 s are
  // why the test itself may take 30 s.
  const timeout = 15_000;
  await waitFor(() => expect(result.current.query.isFetching).toBe(true), { timeout });
  // Fetching that the member did not ask for is not shown as a refresh.
  expect(result.current.isRefreshing).toBe(false);
  await waitFor(() => expect(guidsOf(result)).toContain(newest), { timeout });
}, 30_000);

test('who reads stored posts while many newer ones come finds theirs below those, without what has gone', async () => {
  const stored = addPosts(sandbox.state, 30, author).slice(0, 12);
  const first = open();
  await waitFor(() => expect(guidsOf(first.result)).toEqual(stored));
  first.unmount();
  // As after a start of the app.
  queryClient.clear();
  const news = addPosts(sandbox.state, 9, author);
  // The server's first page is now the 9 new posts and stored posts 0, 2 and 3. Post 1 is missing
  // from a stretch which that page covers, so it has gone; posts 4 to 11 lie below it and stay.
  // That makes 9 + 11 = 20.
  sandbox.state.posts.delete(author, stored[1]!);

  const { result } = open();
  const rest = stored.toSpliced(1, 1);
  await waitFor(() => expect(guidsOf(result)).toEqual([...news, ...rest]));
  // Who subscribes to the author at one of the posts sees so at all of them.
  expect(new Set(postsOf(result).map(({ ownerObj }) => ownerObj)).size).toBe(1);
});

test('who was away for long finds newer posts below the old ones that they have got to', async () => {
  const old = addPosts(sandbox.state, 60, author);
  const stored = old.slice(0, 12);
  const first = open();
  await waitFor(() => expect(guidsOf(first.result)).toEqual(stored));
  first.unmount();
  queryClient.clear();
  // With 30 newer posts the first page of 12 does not reach down to the stored ones, so there is a
  // gap of 18 between the two.
  const news = addPosts(sandbox.state, 30, author);

  const { result } = open();
  // Tells the hook that the first count entities have been seen and the last of them is being
  // read. Those must keep their places when later pages come in.
  const readTo = (count: number) => {
    const seen = result.current.entities.slice(0, count);
    getReadingPlace.mockReturnValue({ post: seen.at(-1)!, above: [], seen });
  };
  const readOn = async (pages: number) => {
    act(() => result.current.loadMore());
    await waitFor(() => expect(result.current.query.data?.pages).toHaveLength(pages));
    // As the list does it.
    return uniq(guidsOf(result));
  };
  // Counts in entities, not in posts, because notices and headers stand between them.
  const indexOf = (guid = '') =>
    result.current.entities.findIndex(
      (item) => item instanceof ActivityModel && item.guid === guid,
    );
  readTo(indexOf(stored[1]) + 1);
  await waitFor(() => expect(guidsOf(result)).toEqual([...news.slice(0, 12), ...stored]));
  readTo(indexOf(stored[2]) + 1);

  // The 12 new posts and the three stored ones down to the reading place make 15 that must not
  // move.
  const before = [...news.slice(0, 12), ...stored.slice(0, 3)];
  // Page two fills in 12 posts right below the reading place, ahead of the stored ones not yet
  // read. Page three brings the last 6 new posts and old posts 0 to 5, which are there already.
  // Page four brings old posts 6 to 17, so the list then ends before number 18.
  expect(await readOn(2)).toEqual([...before, ...news.slice(12, 24), ...stored.slice(3)]);
  expect(await readOn(3)).toEqual([...before, ...news.slice(12), ...stored.slice(3)]);
  expect(await readOn(4)).toEqual([...before, ...news.slice(12), ...old.slice(3, 18)]);
});

test('what newer posts push off the first page "For you" comes once, on the next', async () => {
  const addLiked = (votes: number) => {
    for (const guid of addPosts(sandbox.state, 12, author)) {
      sandbox.state.posts.get(guid).votes.crowd.up = votes;
    }
  };
  addLiked(1e6);
  const first = open('for-you');
  await waitFor(() => expect(guidsOf(first.result)).toHaveLength(12));
  first.unmount();
  queryClient.clear();
  // Twice the votes put these 12 ahead of the earlier 12, which thereby move to the second page.
  addLiked(2e6);

  const { result } = open('for-you');
  await waitFor(() => expect(result.current.isFetched).toBe(true));
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.query.data?.pages).toHaveLength(2));
  // Counted without uniq: 12 + 12. Had the stored posts been kept below the first page as well,
  // there would be 36.
  expect(guidsOf(result)).toHaveLength(24);
});

test('a page that was asked for ahead is asked for once, and shows at once if it is there', async () => {
  const posts = addPosts(sandbox.state, 3, author);
  void preloadFirstPage();
  // Opened while the early request is still out, so the hook has to take over its reply instead of
  // sending another.
  const early = open();
  await waitFor(() => expect(guidsOf(early.result)).toEqual(posts));
  early.unmount();
  expect(sent()).toHaveLength(1);

  const [latest = ''] = addPosts(sandbox.state, 1, author);
  void preloadFirstPage();
  // This time the answer is in before the hook opens, and the first render shows it.
  await settle();
  const { result } = open();
  expect(guidsOf(result)).toEqual([latest, ...posts]);
  await settle();
  expect(sent()).toHaveLength(2);
  // The early page was used up by the opening, so a refresh goes to the server: request number
  // three.
  act(() => void result.current.refresh());
  await waitFor(() => expect(sent()).toHaveLength(3));
});

test('a page that was asked for ahead is of no use after a failure, nor to another account', async () => {
  const posts = addPosts(sandbox.state, 3, author);
  // The one failure is spent on the early request. After settle that page is forgotten, and the
  // hook's own request succeeds.
  sandbox.faults.add({ path: PATH, status: 500, times: 1 });
  void preloadFirstPage();
  await settle();
  const { result, unmount } = open();
  await waitFor(() => expect(guidsOf(result)).toEqual(posts));
  unmount();

  // Asked for and answered under the reader's account. The early page carries their guid, which no
  // longer fits the session once ada has signed in.
  void preloadFirstPage();
  await settle();
  await signIn('ada');
  expect(open().result.current.entities).toEqual([]);
});

test('posts are new from the time of the page that is shown, whenever the feed was opened', async () => {
  addPosts(sandbox.state, 1, author);
  const { result, rerender } = open();
  await waitFor(() => expect(guidsOf(result)).toHaveLength(1));
  rerender('top');
  await idle(result);
  // Taken after the first opening and before the return to the feed, so a time left over from the
  // first page would be too early.
  const before = Date.now();
  rerender('latest');
  await waitFor(() => expect(guidsOf(result)).toHaveLength(1));
  await idle(result);
  expect(result.current.lastFetchAt).toBeGreaterThanOrEqual(before);
});

test('an empty page leaves the stored one, unless the member has refreshed the feed', async () => {
  const [latest = ''] = addPosts(sandbox.state, 1, author);
  const first = open();
  await waitFor(() => expect(guidsOf(first.result)).toEqual([latest]));
  first.unmount();
  const newsfeed = { edges: [], pageInfo: { hasNextPage: false } };
  // Without times the fault holds for the refresh further down too.
  sandbox.faults.add({ path: PATH, status: 200, body: { data: { newsfeed } } });
  const getStored = () => serviceLocator.storages.userCache?.getString('NewsfeedCache-latest');

  const { result } = open();
  await waitFor(() => expect(guidsOf(result)).toEqual([]));
  // An empty answer is shown but not stored, so the next start still has posts to begin with.
  expect(getStored()).toContain(latest);
  act(() => void result.current.refresh());
  await waitFor(() => expect(getStored()).toBeUndefined());
});

test('what is new shows at once to who sees the top or has refreshed the feed, and moves no other', async () => {
  addPosts(sandbox.state, 3, author);
  const { result } = open();
  await waitFor(() => expect(guidsOf(result)).toHaveLength(3));
  const prepend = (guid: string) => {
    act(() => result.current.prepend(ActivityModel.create({ guid })));
    return waitFor(() => expect(result.current.entities[0]).toMatchObject({ guid }));
  };

  // The reader is further down, so the post goes in above them and the generation stays. At the
  // top, or after a refresh, it goes up by one.
  await prepend('one');
  expect(result.current.generation).toBe(0);
  isAtTop.mockReturnValueOnce(true);
  await prepend('two');
  expect(result.current.generation).toBe(1);
  act(() => void result.current.refresh());
  await waitFor(() => expect(result.current.generation).toBe(2));
});

test('a refresh without a network says so, and leaves what was there, on the screen and on the device', async () => {
  const posts = addPosts(sandbox.state, 20, author);
  const { result, unmount } = open();
  await waitFor(() => expect(guidsOf(result)).toHaveLength(12));
  act(() => result.current.loadMore());
  await waitFor(() => expect(guidsOf(result)).toHaveLength(20));

  // Drops requests until the faults are cleared, so a silent new attempt could not succeed either.
  sandbox.faults.add({ path: PATH, drop: true });
  act(() => void result.current.refresh());
  expect(result.current.isRefreshing).toBe(true);
  await waitFor(() => expect(showNotification).toHaveBeenCalledTimes(1));
  expect(result.current.isRefreshing).toBe(false);
  expect(showNotification).toHaveBeenCalledWith("Can't reach the server", 'warning');
  // The 20 posts shrink to the first page of 12, but they do not vanish.
  expect(guidsOf(result)).toEqual(posts.slice(0, 12));

  const asked = sent().length;
  // After a failed refresh, reaching the end of the list sends nothing. It takes retry to ask
  // again, and that with a single request.
  act(() => result.current.loadMore());
  await idle(result);
  expect(sent()).toHaveLength(asked);

  sandbox.faults.clear();
  const [newest = ''] = addPosts(sandbox.state, 1, author);
  act(() => result.current.retry());
  await waitFor(() => expect(guidsOf(result)[0]).toBe(newest));
  expect(sent()).toHaveLength(asked + 1);
  // The list stays where its reader has scrolled it meanwhile.
  expect(result.current.generation).toBe(0);
  unmount();
  expect(guidsOf(open().result)[0]).toBe(newest);
});

test('a page that failed is asked for again by the member alone', async () => {
  const posts = addPosts(sandbox.state, 20, author);
  const { result } = open();
  await waitFor(() => expect(guidsOf(result)).toHaveLength(12));

  sandbox.faults.add({ path: PATH, status: 500, times: 1 });
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.query.isError).toBe(true));
  // The fault is used up, so a request now would succeed and bring 20 posts. Staying at 12 shows
  // that none was sent.
  act(() => result.current.loadMore());
  await idle(result);
  expect(guidsOf(result)).toHaveLength(12);

  act(() => result.current.retry());
  await waitFor(() => expect(guidsOf(result)).toEqual(posts));
});

test('a new post stands at the top at once, and goes when it is deleted', async () => {
  const posts = addPosts(sandbox.state, 3, author);
  const { result, rerender } = open();
  await waitFor(() => expect(guidsOf(result)).toEqual(posts));
  const post = ActivityModel.create({ guid: 'new', urn: 'urn:activity:new', owner_guid: author });

  act(() => result.current.prepend(post));
  await waitFor(() => expect(result.current.entities[0]).toBe(post));
  act(() => void ActivityModel.events.emit('deleteEntity', post));
  await waitFor(() => expect(guidsOf(result)).toEqual(posts));

  rerender('for-you');
  // Waits for other entities first, since an empty feed would prove nothing about the post that
  // must stay out.
  await waitFor(() => expect(result.current.entities.length).toBeGreaterThan(0));
  act(() => result.current.prepend(post));
  await idle(result);
  expect(result.current.entities).not.toContain(post);
});

test('what comes and goes while a page is on its way stays so', async () => {
  const posts = addPosts(sandbox.state, 20, author);
  const { result } = open();
  await waitFor(() => expect(guidsOf(result)).toHaveLength(12));

  // Holds page two back for 300 ms, so that the new post and the deletion fall between its request
  // and its reply.
  sandbox.faults.add({ path: PATH, delay: 300, times: 1 });
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.query.isFetchingNextPage).toBe(true));
  // Has the author's guid because postsOf leaves out the posts of others.
  const post = ActivityModel.create({ guid: 'new', owner_guid: author });
  act(() => result.current.prepend(post));
  // Another model with the same guid reports the deletion, so the feed has to go by guid and not
  // by object.
  act(
    () => void ActivityModel.events.emit('deleteEntity', ActivityModel.create({ guid: posts[0] })),
  );
  await waitFor(() => expect(guidsOf(result)).toEqual(['new', ...posts.slice(1)]));
});

test('the posts of whoever gets blocked go at once, and are back when that is refused', async () => {
  const posts = addPosts(sandbox.state, 2, author);
  const { result, rerender } = open();
  await waitFor(() => expect(guidsOf(result)).toEqual(posts));

  sandbox.faults.add({ path: 'api/v1/block/*', status: 500 });
  // Not awaited: the posts have to go before the server answers. It resolves in spite of the
  // refusal, having taken the block back.
  const blocked = UserModel.create({ guid: author }).toggleBlock();
  // Makes the hook compute its entities again, now with the author blocked.
  rerender('latest');
  expect(guidsOf(result)).toEqual([]);
  await blocked;
  rerender('latest');
  expect(guidsOf(result)).toEqual(posts);
});

test('another account never begins with the page of the last', async () => {
  addPosts(sandbox.state, 3, author);
  const { result, unmount } = open();
  await waitFor(() => expect(guidsOf(result)).toHaveLength(3));
  unmount();

  await signIn('ada');
  expect(open().result.current.entities).toEqual([]);
  // By now userCache is that of ada's session, and the reader's page must not turn up there.
  expect(serviceLocator.storages.userCache?.getString('NewsfeedCache-latest')).toBeUndefined();
});
