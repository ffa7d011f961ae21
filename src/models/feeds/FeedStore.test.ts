/*
 * Runs a real FeedStore against a sandbox server and checks which rows are left after failures,
 * overlapping loads, blocks, new posts and account changes. Posts are put into the sandbox state,
 * the store loads them, and the guids of its rows are compared with those that were put in. Faults
 * added to the sandbox make requests to a path fail, some for a set number of times, others until
 * they are lifted. A page holds 12 posts unless a test sets another limit, which is where the
 * slices in the expectations come from.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { prefetchImages } from '@/platform/imageCache';
import { addMember, addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { ActivityModel } from '../entities/ActivityModel';
import { FeedStore } from './FeedStore';
import { InjectItem } from './InjectItem';

const SUBSCRIBED = 'api/v2/feeds/subscribed/activities';
const ENTITIES = 'api/v2/entities';

const sandbox = sandboxFor('ada');
let reader: string;

// Each test has a reader of its own, with a feed and a device that nobody has used before.
beforeEach(async () => {
  // Many tests provoke failures on purpose, and their reports would otherwise fill the console.
  jest.spyOn(console, 'error').mockImplementation();
  reader = join();
  await signIn(sandbox.state.members.get(reader).username);
});

// Also takes the spies off `getEntities`, so that none outlives its test.
afterEach(() => {
  jest.restoreAllMocks();
});

const join = () => addMember(sandbox.state);

/** Posts of members that the reader subscribes to. Answers the guids, the newest first. */
function fillFeed(count: number, owners = [join()]): string[] {
  owners.forEach((owner) => sandbox.state.members.subscribe(reader, owner, true));
  return addPosts(sandbox.state, count, ...owners);
}

/**
 * The `true` gives the store its metadata service, without which `trackView` reports nothing.
 */
const createStore = () => new FeedStore(true).setEndpoint(SUBSCRIBED);

/**
 * Injected rows have no guid to compare, so they appear by their type, such as 'header'.
 */
function rowsOf(store: FeedStore): string[] {
  return store.entities.map((row) => (row instanceof InjectItem ? row.type : row.guid));
}

/** Does something when the server has answered and the list does not show it yet. */
function beforeNextPage({ feedsService }: FeedStore, act: () => void): void {
  // Taken before the spy is set, and bound because it is called without its object. The mock
  // serves one call, so a second read within the same load gets the real method again.
  const getEntities = feedsService.getEntities.bind(feedsService);
  jest.spyOn(feedsService, 'getEntities').mockImplementationOnce(async () => {
    const page = await getEntities();
    act();
    return page;
  });
}

/**
 * `reload` picks the right step each round: a first fetch, the next page, or a failed page once
 * more. Reading 500 posts takes 42 pages of 12, and failed rounds come on top, so 200 rounds are
 * enough for a feed that ends.
 */
async function readToEnd(store: FeedStore, onRound?: (round: number) => unknown): Promise<void> {
  for (let round = 0; !store.loaded || store.feedsService.hasMore; round++) {
    if (round > 200) throw new Error('The feed does not end');
    await onRound?.(round);
    await store.reload();
  }
}

test('500 posts are read without one lost or doubled, whatever happens meanwhile', async () => {
  const { faults, state } = sandbox;
  const auth = serviceLocator.resolve('auth');
  const authors = [join(), join(), join(), join(), join()];
  const all = fillFeed(500, authors);
  const [blocked] = authors;
  let seen: string[] = [];

  const store = createStore();
  await readToEnd(store, async (round) => {
    // The faults strike in different rounds: 1, 5, 9 for the entities and 2, 10, 18 for the feed
    // itself. A failed load has to put the feed back, or the next round would skip a page.
    if (round % 4 === 1) faults.add({ path: ENTITIES, status: 500, times: 1 });
    if (round % 8 === 2) faults.add({ path: SUBSCRIBED, drop: true, times: 1 });
    if (round === 30) {
      // From here on the author's posts are no longer expected, but those already in the list are
      // to stay. `seen` notes which these are.
      state.members.block(reader, blocked!, true);
      seen = rowsOf(store);
    }
    if (round % 15 === 14) {
      const shown = rowsOf(store);
      // The account changes while the page is on its way. The load then belongs to another session
      // guid, so it has to end without new rows and without an error.
      const page = store.reload();
      await auth.loginWithIndex(0);
      await page;
      expect(store).toMatchObject({ loading: false, errorLoading: false });
      expect(rowsOf(store)).toEqual(shown);
      await auth.loginWithGuid(reader, () => {});
    }
  });

  // If round 30 were never reached, `seen` would be empty and the comparison below would say
  // nothing about posts shown before the block.
  expect(seen.length).toBeGreaterThan(150);
  const isLeft = (guid: string) =>
    seen.includes(guid) || state.posts.find(guid)?.owner_guid !== blocked;
  // Compares the order too, so a doubled, lost or misplaced post fails the test.
  expect(rowsOf(store)).toEqual(all.filter(isLeft));
  expect(store.entities.at(-1)).toMatchObject({ position: store.entities.length });
});

test('a page that is known in part shows that part, and the rest as soon as it can be had', async () => {
  const all = fillFeed(60);
  const entities = serviceLocator.resolve('entities');
  // Every third post is saved on the device beforehand. Of the second page, places 12 to 23, these
  // are 12, 15, 18 and 21, the four that can be shown while the entities cannot be fetched.
  const known = all.filter((_, index) => index % 3 === 0).map((guid) => `urn:activity:${guid}`);
  await entities.fetch(known, undefined, true, (record) => entities.save(record));

  const store = createStore();
  await store.fetch();
  sandbox.faults.add({ path: ENTITIES, drop: true, times: 2 });
  await store.loadMore();
  expect(rowsOf(store)).toEqual([...all.slice(0, 12), all[12], all[15], all[18], all[21]]);

  await readToEnd(store);
  // Posts that came late stand behind those shown earlier, so only the set is compared, not the
  // order.
  expect(rowsOf(store).sort()).toEqual([...all].sort());
});

test('a refresh that fails half-way leaves a list that can be read on', async () => {
  const all = fillFeed(60);
  const store = createStore().setLimit(24);
  await store.fetch();
  await store.loadMore();
  // With the cache emptied, the refresh depends on what the server answers.
  serviceLocator.storages.userCache?.clearAll();

  const endFault = sandbox.faults.add({ path: ENTITIES, status: 500 });
  await store.refresh();
  expect(store).toMatchObject({ errorLoading: true, loading: false, refreshing: false });
  // Two pages of 24 stay. The feed has to return to its place behind them, so that `reload` asks
  // for the last 12 and not for the first page.
  expect(rowsOf(store)).toEqual(all.slice(0, 48));

  endFault();
  await store.reload();
  expect(rowsOf(store)).toEqual(all);
});

test('a refresh that fails at the end of a list can be tried again', async () => {
  const all = fillFeed(5);
  const store = createStore();
  await store.fetch();
  const [newest] = fillFeed(1);
  serviceLocator.storages.userCache?.clearAll();
  sandbox.faults.add({ path: SUBSCRIBED, status: 500, times: 1 });
  // Five posts fit on one page, so there is no next page to load. `reload` therefore has to repeat
  // the refresh, or the newest post would never appear.
  await store.refresh();
  expect(store.errorLoading).toBe(true);
  await store.reload();
  expect(rowsOf(store)).toEqual([newest, ...all]);
});

test('of loads that overtake each other the last one counts', async () => {
  const all = fillFeed(60);
  const store = createStore();
  await store.fetch();

  const more = store.loadMore();
  const refresh = store.refresh();
  const again = store.refresh();
  // Both have been overtaken by now. They must end without switching off the loading state, which
  // belongs to the third load.
  await Promise.all([more, refresh]);
  expect(store).toMatchObject({ loading: true, refreshing: true });
  await again;
  expect(rowsOf(store)).toEqual(all.slice(0, 12));
  expect(store).toMatchObject({ loading: false, refreshing: false, isEmpty: false });

  const outdated = store.loadMore();
  // This does not cancel the load. The load itself notices that the parameters are no longer those
  // it began with, and drops its page.
  store.setParams({ period: '1y' });
  await outdated;
  expect(rowsOf(store)).toEqual(all.slice(0, 12));

  const moved = store.refresh();
  // Moving the feed cancels the refresh and has to end its `refreshing` state as well, since the
  // refresh no longer does so.
  store.setOffset(0);
  await moved;
  expect(store).toMatchObject({ loading: false, refreshing: false });

  const unwanted = store.fetchRemoteOrLocal();
  store.clear();
  await unwanted;
  expect(store).toMatchObject({ entities: [], loaded: false, loading: false });
});

test('without a network a feed shows what it showed last, and what it never showed is an error', async () => {
  const all = fillFeed(30);
  await readToEnd(createStore());
  sandbox.faults.add({ path: '*', drop: true });

  const store = createStore();
  await store.fetchRemoteOrLocal();
  await readToEnd(store);
  expect(rowsOf(store)).toEqual(all);

  // Nothing was stored for these parameters. The failure must not pass for an empty feed, hence
  // `isEmpty` stays false.
  const unknown = createStore().setParams({ period: '1y' });
  await unknown.fetch(true);
  expect(unknown).toMatchObject({ errorLoading: true, loaded: false, isEmpty: false });
});

test('a page of posts that are all gone makes way for the next', async () => {
  const gone = join();
  const left = fillFeed(40);
  fillFeed(12, [gone]);
  const store = createStore();
  // Stores the list on the device while the 12 newest posts still exist. After the block its first
  // page has nothing left, and `getPage` moves on to the second.
  await store.feedsService.fetch();
  sandbox.state.members.block(reader, gone, true);
  await store.fetch(true);
  expect(rowsOf(store)).toEqual(left.slice(0, 12));
});

test('a refresh that begins with posts that are all gone goes on behind those that it shows', async () => {
  const gone = join();
  const left = fillFeed(40);
  fillFeed(12, [gone]);
  const store = createStore();
  await store.fetch();
  // The server lists them still, as it does for a moment after a block.
  const { feed } = store.feedsService;
  // Answers successfully with the list from before the block, for as long as the test runs.
  sandbox.faults.add({ path: SUBSCRIBED, status: 200, body: { entities: feed } });
  sandbox.state.members.block(reader, gone, true);
  serviceLocator.storages.userCache?.clearAll();
  await store.refresh();
  await store.loadMore();
  // The refresh showed the second page of the list, so `loadMore` has to go on with the third.
  // Starting from the first again would double the 12 posts shown.
  expect(rowsOf(store)).toEqual(left.slice(0, 24));
});

test('an empty feed keeps its header, and a new post ends the emptiness', async () => {
  const header = new InjectItem(0, 'header', () => null);
  const store = createStore().setInjectedItems([header, null]);
  await store.fetch();
  expect(rowsOf(store)).toEqual(['header']);
  expect(store.isEmpty).toBe(true);

  // The post goes below the header, which keeps the first place.
  const post = ActivityModel.create({ guid: '1', urn: 'urn:activity:1', owner_guid: reader });
  store.prepend(post);
  expect(rowsOf(store)).toEqual(['header', '1']);
  expect(store.isEmpty).toBe(false);

  // A refresh has meanwhile made another model of the same post.
  store.remove(ActivityModel.create({ guid: '1' }));
  expect(rowsOf(store)).toEqual(['header']);
});

// The first post has no picture and is left out. That of the link is matched by its address alone,
// because the source carries more than the `uri`.
test('the pictures of a page are loaded ahead, from where the posts show them', () => {
  const [link, picture] = ['https://example.com/link.jpg', 'https://example.com/picture.jpg'];
  const posts = ActivityModel.createMany([
    { guid: '1', message: 'Soup' },
    { guid: '2', perma_url: 'https://example.com', thumbnail_src: link },
    { guid: '3', custom_type: 'image', thumbnails: { xlarge: picture } },
  ]);
  createStore().addEntities(posts);
  expect(prefetchImages).toHaveBeenLastCalledWith([
    expect.objectContaining({ uri: link }),
    posts[2]!.getThumbSource('xlarge'),
  ]);
});

// The new post moves the others down by one. If the feed did not count it, the second page would
// begin with `all[11]`, which is already shown.
test('a new post does not shift the pages behind it', async () => {
  const all = fillFeed(30);
  const store = createStore();
  await store.fetch();
  store.prepend(ActivityModel.create({ guid: '1', urn: 'urn:activity:1', owner_guid: reader }));
  await store.loadMore();
  expect(rowsOf(store)).toEqual(['1', ...all.slice(0, 24)]);
});

test('a new post stays at the top while the feed is being read', async () => {
  const all = fillFeed(30);
  const store = createStore();
  const post = (guid: string) =>
    store.prepend(ActivityModel.create({ guid, urn: `urn:activity:${guid}` }));
  const first = store.fetch();
  post('1');
  await first;
  expect(rowsOf(store)).toEqual(['1', ...all.slice(0, 12)]);
  await store.loadMore();
  expect(rowsOf(store)).toEqual(['1', ...all.slice(0, 24)]);

  const refresh = store.refresh();
  post('2');
  await refresh;
  // A page holds 12 rows, so the new post leaves room for 11 others. Post 1 is gone because it was
  // never put on the server.
  expect(rowsOf(store)).toEqual(['2', ...all.slice(0, 11)]);

  // Here the page has already been read without post 3. `getNewestPage` sees that the number of
  // new posts has changed, and reads again.
  beforeNextPage(store, () => post('3'));
  await store.refresh();
  expect(rowsOf(store)).toEqual(['3', ...all.slice(0, 11)]);
});

test('a post that is deleted while the feed is being read does not come back with it', async () => {
  const all = fillFeed(30);
  const store = createStore();
  await store.fetch();
  const [first] = store.entities as ActivityModel[];
  beforeNextPage(store, () => store.remove(first!));
  await store.refresh();
  // Eleven rows: the deleted post is taken out of the page that had already been read, and none
  // moves up to fill it.
  expect(rowsOf(store)).toEqual(all.slice(1, 12));
});

test('a new post does not mix up two feeds, nor keep the second from being tried again', async () => {
  const [before, author] = [join(), join()];
  addPosts(sandbox.state, 15, before);
  const all = addPosts(sandbox.state, 15, author);
  const feedOf = (guid: string) => `api/v2/feeds/container/${guid}/activities`;
  const store = createStore().setEndpoint(feedOf(author));
  const write = () =>
    store.prepend(ActivityModel.create({ guid: '1', urn: 'urn:activity:1', owner_guid: author }));
  // Leaves the store on the author's feed, emptied, after it has shown another one. The next
  // request for the author's feed fails.
  const change = async () => {
    await store.clear().setEndpoint(feedOf(before)).fetch();
    store.clear().setEndpoint(feedOf(author));
    sandbox.faults.add({ path: feedOf(author), status: 500, times: 1 });
  };
  await store.fetch();

  await change();
  // The server fails, so the page comes from the device, where the fetch above has stored it.
  const load = store.fetchRemoteOrLocal();
  write();
  await load;
  expect(rowsOf(store)).toEqual(['1', ...all.slice(0, 12)]);

  // With the new post left in the list, `reload` finds a row but no loaded page, and refreshes.
  // With the post deleted the list is empty, and it fetches from the start.
  for (const isDeleted of [false, true]) {
    await change();
    await store.fetch();
    write();
    if (isDeleted) store.removeIndex(0);
    await store.reload();
    expect(rowsOf(store)).toEqual(all.slice(0, 12));
  }
});

test('the new page of a refresh waits for what it is to wait for', async () => {
  const all = fillFeed(5);
  const store = createStore();
  await store.fetch();
  let fail!: (failure: Error) => void;
  // The function given to a promise runs at once, so `fail` is set before it is used below.
  const refresh = store.refresh(new Promise((_, reject) => (fail = reject)));
  // The old rows go as soon as the new page is there, before the wait is over. That moment can
  // only be found by looking again and again.
  while (store.entities.length > 0) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(store).toMatchObject({ refreshing: true, loaded: false });
  fail(new Error('The header could not be loaded'));
  // A failed wait is logged and does not hold back the page.
  await refresh;
  expect(rowsOf(store)).toEqual(all);
});

test('all posts of a member show the same profile, and that of today after a refresh', async () => {
  const author = join();
  fillFeed(15, [author]);
  const store = createStore();
  await readToEnd(store);
  // The set compares objects, not guids: one entry means that the posts of both pages, 12 and 3,
  // share a single profile model.
  const getOwners = () => [
    ...new Set((store.entities as ActivityModel[]).map(({ ownerObj }) => ownerObj)),
  ];
  expect(getOwners()).toHaveLength(1);

  sandbox.state.members.get(author).name = 'Renamed';
  serviceLocator.storages.userCache?.clearAll();
  await store.refresh();
  expect(getOwners()).toMatchObject([{ name: 'Renamed' }]);
});

test('a view is reported once, again after a failure, and again in a new list', async () => {
  fillFeed(1);
  const store = createStore();
  await store.fetch();
  const [post] = store.entities as ActivityModel[];
  const path = `api/v2/analytics/views/entity/${post!.guid}`;
  const countReports = () => sandbox.requests.filter((request) => request.path === path).length;

  sandbox.faults.add({ path, drop: true, times: 1 });
  for (let sighting = 0; sighting < 3; sighting++) await store.trackView(post!);
  // The first report is dropped but still counted as a request, the second gets through, and the
  // third sighting sends nothing.
  expect(countReports()).toBe(2);
  // Another medium counts as a view of its own.
  await store.trackView(post!, 'portrait');
  expect(countReports()).toBe(3);
  expect(sandbox.requests.at(-1)?.body).toMatchObject({ medium: 'portrait', position: 1 });

  // A refresh empties the list and with it the memory of what was viewed.
  await store.refresh();
  await store.trackView(post!);
  expect(countReports()).toBe(4);
});
