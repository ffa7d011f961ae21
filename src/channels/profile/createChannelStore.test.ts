/*
 * Runs the real store against a sandboxed server and checks both the state it ends in and the
 * requests it sent. `open` waits for the channel alone, since the store starts its feed without
 * waiting for it; tests that look at posts or feed requests call `settle` as well. Faults added to
 * the sandbox stand for lost connections and server errors.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { addMember, addPosts } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createChannelStore } from './createChannelStore';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

// Some tests make loads fail on purpose, so console.error is silenced; the restore after each test
// lets the next one set its own spy.
beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
afterEach(() => {
  jest.restoreAllMocks();
});

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;

/**
 * Each call makes a store of its own, so nothing carries over from one way of opening a channel to
 * the next.
 */
async function open(params: object) {
  const store = createChannelStore();
  await store.initialLoad(params);
  return store;
}

async function settle({ feedStore }: ReturnType<typeof createChannelStore>) {
  // The feed may be about to start in a pending promise. Without this tick `loading` could still
  // be false, and the loop would end before the fetch had begun.
  await new Promise(process.nextTick);
  while (feedStore.loading) await new Promise((resolve) => setTimeout(resolve, 5));
}

/**
 * Leaves out boosted rows and rows without a guid, so that only the channel's posts are compared.
 */
const postsOf = ({ feedStore }: ReturnType<typeof createChannelStore>) =>
  feedStore.entities.flatMap((row) =>
    'guid' in row && !(row as { boosted?: boolean }).boosted ? [row.guid] : [],
  );

/** What the feed was last asked for. */
const lastFeed = () => {
  // The store also asks for the number of scheduled posts, at an address that ends in `count`;
  // that request may be the latest one and is not a feed.
  const request = sandbox.requests.findLast(
    ({ path }) => path.startsWith('api/v2/feeds/') && !path.endsWith('count'),
  )!;
  // These three are taken out so that the tests can compare the rest of the query exactly.
  const {
    limit: _limit,
    hide_revelms: _revelms,
    cb: _cb,
    ...query
  } = request.query as Record<string, string>;
  return { path: request.path.replace('api/v2/feeds/', ''), query };
};

test('a channel opens from a name, a guid, a record and a model', async () => {
  const guid = guidOf('grace');
  const record = { guid, username: 'grace', name: 'Grace' };
  // The capital in the first name is deliberate: it must lead to the same guid as the others.
  for (const params of [
    { username: 'Grace' },
    { guid },
    { guid, entity: record },
    { entity: UserModel.create(record) },
  ]) {
    const store = await open(params);
    await settle(store);
    expect(store).toMatchObject({ loaded: true, channel: { guid } });
    expect(postsOf(store).length).toBeGreaterThan(3);
    expect(store.feedStore.feedsService.injectBoost).toBe(true);
  }
  expect(lastFeed().path).toBe(`container/${guid}/activities`);

  // In the member's own channel setChannel returns before it turns the boosts on.
  const own = await open({ entity: serviceLocator.session.getUser() });
  expect(own.feedStore.feedsService.injectBoost).toBe(false);
});

test('one that does not exist is told from one that cannot be asked for', async () => {
  expect(await open({ username: 'nobody' })).toMatchObject({ loaded: true, channel: undefined });

  // A dropped request is a network error, which leaves `loaded` false. An unknown name is an
  // answer, so above it is true with no channel.
  sandbox.faults.add({ path: 'api/v1/channel/*', drop: true });
  const store = await open({ username: 'linus' });
  expect(store).toMatchObject({ loaded: false, errorLoading: true, channel: undefined });
  sandbox.faults.clear();
  // The same store must recover, as it does when the viewer tries again.
  await store.initialLoad({ username: 'linus' });
  expect(store).toMatchObject({
    loaded: true,
    errorLoading: false,
    channel: { name: 'Linus Berg' },
  });
});

test('a banned channel is left, unless its screen has closed already', async () => {
  const entity = { guid: addMember(sandbox.state), username: 'gone', banned: 'yes' };
  const close = jest.fn();
  const store = createChannelStore(close);
  const load = store.initialLoad({ entity });
  // Comes while the load is still waiting, so the store finds it stale before it looks at the ban.
  store.cancelLoads();
  await load;
  expect(close).not.toHaveBeenCalled();

  // Cancelling ends only the loads already begun; a new one on the same store counts again. The
  // single toast also shows that the first load gave none.
  await store.initialLoad({ entity });
  expect(toasts).toEqual(['This channel is banned']);
  expect(close).toHaveBeenCalledTimes(1);
});

test('a channel seen before is closed as soon as the server says so', async () => {
  const guid = addMember(sandbox.state);
  const store = await open({ guid });
  expect(store.channel?.isClosed()).toBe(false);
  // Here the other member blocks the viewer, the reverse of the test below.
  sandbox.state.members.block(guid, serviceLocator.session.guid!, true);
  const again = await open({ entity: store.channel });
  // The model that was passed in opens the channel at once, and the server's answer changes it a
  // little later.
  await waitFor(() => expect(again.channel?.isClosed()).toBe(true));
});

test.each([
  ['a record', (guid: string) => ({ entity: { guid, username: 'blocked', blocked: true } })],
  ['a guid', (guid: string) => ({ guid })],
])('a blocked channel, opened from %s, shows its posts once it is unblocked', async (_, name) => {
  const guid = addMember(sandbox.state);
  const posts = addPosts(sandbox.state, 3, guid);
  sandbox.state.members.block(serviceLocator.session.guid!, guid, true);
  const store = await open(name(guid));
  await settle(store);
  expect(postsOf(store)).toEqual([]);
  // Not awaited, as on the screen. The store sees `blocked` turn false, waits for the server to
  // know, and only then fetches the posts.
  void store.channel?.toggleBlock(false);
  await waitFor(() => expect(postsOf(store)).toEqual(posts));
});

test('the feed is the one that its filters show', async () => {
  const { guid } = serviceLocator.session;
  const store = await open({ guid });
  // The feed runs back in time, so `from` is the later end: the last millisecond of 5 March, one
  // before midnight on the 6th. Months count from 0, so 2 is March.
  const march = {
    from_timestamp: String(Date.UTC(2026, 2, 6) - 1),
    to_timestamp: String(Date.UTC(2026, 2, 3)),
  };
  const filtered = { period: 'all', all: '1', sync: '1', force_public: '1' };
  // The steps build on each other, each starting from the state that the last one left.
  // `setFilter` asks with as_activities 0 even for `all`, while a search asks with 1 unless blogs
  // are chosen. Clearing the search keeps the filtered query as long as there are dates; after
  // clearDateRange it takes another clearSearch to return to the plain feed.
  const steps: [() => void, string, object][] = [
    [() => {}, 'container/activities', { sync: '1', as_activities: '1' }],
    [() => store.setFilter('audio'), 'container/audio', { sync: '1', as_activities: '0' }],
    [() => store.setFilter('all'), 'container/activities', { sync: '1', as_activities: '0' }],
    [
      () => {
        store.setChannelSearch('bench');
        store.filterChannelFeed();
      },
      'container/activities',
      { ...filtered, query: 'bench', as_activities: '1' },
    ],
    [
      () => store.setDateRange(new Date('2026-03-03'), new Date('2026-03-05')),
      'container/activities',
      { ...filtered, ...march, query: 'bench', as_activities: '1' },
    ],
    [
      () => store.setFilter('blogs'),
      'container/blogs',
      { ...filtered, ...march, query: 'bench', as_activities: '0' },
    ],
    [
      () => store.toggleScheduled(),
      'scheduled/blogs',
      { ...filtered, ...march, query: 'bench', as_activities: '0' },
    ],
    [
      () => store.clearSearch(),
      'scheduled/blogs',
      { ...filtered, ...march, query: '', as_activities: '0' },
    ],
    [
      () => store.clearDateRange(),
      'scheduled/blogs',
      { ...filtered, query: '', as_activities: '0' },
    ],
    [() => store.clearSearch(), 'scheduled/blogs', { sync: '1', as_activities: '0' }],
  ];
  for (const [act, path, query] of steps) {
    act();
    // Each fetch has to end before the next step, or `lastFeed` might read the wrong request.
    await settle(store);
    const feed = lastFeed();
    expect([feed.path.replace(`${guid}/`, ''), feed.query]).toEqual([path, query]);
  }
});

test('a new post shows where it fits', async () => {
  const store = await open({ entity: serviceLocator.session.getUser() });
  await settle(store);
  const post = (guid: string, fields = {}) =>
    store.addNewPost(ActivityModel.create({ guid, urn: `urn:activity:${guid}`, ...fields }));
  post('1');
  // A post in a group has a container and must not appear: below, the row after post 1 is already
  // one of the older posts.
  post('3', { containerObj: { guid: '9' } });
  expect(postsOf(store).slice(0, 2)).toEqual(['1', expect.stringMatching(/^16/)]);

  store.setFilter('images');
  await settle(store);
  post('4');
  // Of these two only the post with a picture passes the filter on images.
  post('5', { custom_type: 'image', custom_data: [{ src: 'a' }] });
  expect(postsOf(store)).toContain('5');
  expect(postsOf(store)).not.toContain('4');
});

test('a post that is scheduled is counted, and shows among the others that are', async () => {
  const { guid } = serviceLocator.session;
  const store = await open({ guid });
  await settle(store);
  const schedule = () => {
    // The server takes seconds, not milliseconds; 3600 puts the post one hour ahead.
    const time_created = Math.round(Date.now() / 1000) + 3600;
    const post = sandbox.state.posts.create(guid!, { message: 'Later', time_created });
    store.updateScheduled();
    return post.guid;
  };
  const { scheduledCount } = store.feedStore;
  schedule();
  await waitFor(() => expect(store.feedStore.scheduledCount).toBe(scheduledCount + 1));
  // From here on the feed shows scheduled posts, so updateScheduled fetches it again besides
  // counting.
  store.toggleScheduled();
  await settle(store);
  const latest = schedule();
  await waitFor(() => expect(postsOf(store)).toContain(latest));
});

test('a saved profile shows, and its posts stand there once', async () => {
  const store = await open({ entity: serviceLocator.session.getUser() });
  await settle(store);
  const posts = postsOf(store);
  const { city } = store.channel!;

  // Fails once with a 500: the save must reject and leave the shown name as it was.
  sandbox.faults.add({ path: 'api/v1/channel/info', status: 500, times: 1 });
  await expect(store.save({ name: 'Ada L.' })).rejects.toThrow();
  expect(store).toMatchObject({ uploading: false, channel: { name: 'Ada Lindqvist' } });

  // This time the save has to succeed although its answer is lost.
  sandbox.faults.add({ path: 'api/v1/channel/info', loseAnswer: true, times: 1 });
  const briefdescription = 'Maps & more';
  await store.save({ name: 'Ada L.', briefdescription, dob: '1991-04-30' });
  // The city was not among the changes and must survive them.
  expect(store).toMatchObject({
    uploading: false,
    channel: { name: 'Ada L.', briefdescription, city, dob: '1991-04-30' },
  });
  const { body } = sandbox.requests.findLast(({ path }) => path === 'api/v1/channel/info')!;
  // Only the changed fields are sent. The day of birth travels as midnight in UTC, while the model
  // keeps the plain date.
  expect(body).toEqual({ name: 'Ada L.', briefdescription, dob: '1991-04-30T00:00:00.000Z' });
  expect(serviceLocator.session.getUser().name).toBe('Ada L.');
  await settle(store);
  // Equal lists show that saving neither doubled a post nor lost one.
  expect(postsOf(store)).toEqual(posts);
});
