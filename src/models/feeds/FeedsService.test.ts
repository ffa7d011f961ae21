/*
 * Runs feeds and boost rotations against a sandbox server whose state, recorded requests and
 * injected faults the tests can reach. The viewer signs in once; a new author before each test
 * gives the container feeds an endpoint not used before, so nothing stored earlier is found under
 * their keys. Feed tests fetch a window first and then read pages from it. Boost tests end earlier
 * boosts before adding their own, since the sandbox lives on between tests.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { addMember, addPosts } from '../../../testing/addPosts';
import { openSandbox } from '../../../testing/openSandbox';
import { signIn } from '../../../testing/signIn';
import { ActivityModel } from '../entities/ActivityModel';
import { UserModel } from '../entities/UserModel';
import type { BoostedContentService } from './BoostedContentService';
import { FeedStore } from './FeedStore';

const { resolve } = serviceLocator;

const sandbox = openSandbox();
let author: string;
let viewer: string;

beforeAll(async () => {
  viewer = addMember(sandbox.state);
  await signIn(sandbox.state.members.get(viewer).username);
});
beforeEach(() => {
  author = addMember(sandbox.state);
  sandbox.requests.length = 0;
});

const endpointOf = (owner: string) => `api/v2/feeds/container/${owner}/activities`;
const createFeed = () => resolve('feed').setEndpoint(endpointOf(author));
const guidsOf = (entities: object[]) => entities.map((entity) => (entity as ActivityModel).guid);

/** The newest is handed out first. */
function addBoosts(count: number): string[] {
  const { state } = sandbox;
  const posts = addPosts(state, count, author);
  posts.forEach((entity_guid, index) => {
    const boost = state.boosts.create(author, {
      entity_guid,
      target_location: 1,
      target_suitability: 1,
      payment_method: 1,
      daily_bid: 5,
      duration_days: 1,
    });
    // With a count of 3, the amounts added to the time are 3, 2 and 1, so the guids are returned
    // in the order the tests expect them in.
    Object.assign(boost, { boost_status: 2, created_timestamp: state.now() + count - index });
  });
  return posts;
}

function endBoosts(): void {
  sandbox.state.boosts.all().forEach((boost) => (boost.boost_status = 9));
}

test('a feed is asked for in windows, whatever the length of its pages', async () => {
  const guids = addPosts(sandbox.state, 160, author);
  // Both numbers are overruled: fetch puts its own limit of 150 after the spread params, and
  // setParams turns a falsy sync into 1 on this very object.
  const params = { algorithm: 'latest', limit: 5, sync: 0 };
  const feed = createFeed().setParams(params).setLimit(140);
  expect(feed.params).toBe(params);
  await feed.fetch();
  expect(guidsOf(await feed.getEntities())).toEqual(guids.slice(0, 140));
  // The page would reach 280 with 150 items held, so getEntities fetches the last 10 first. Fewer
  // than 150 came, which marks the end.
  expect(guidsOf(await feed.next().getEntities())).toEqual(guids.slice(140));
  expect(feed.hasMore).toBe(false);

  const [first, second] = sandbox.requests.filter(({ path }) => path === feed.endpoint);
  expect(first?.query).toMatchObject({
    algorithm: 'latest',
    limit: '150',
    sync: '1',
    as_activities: '1',
    hide_revelms: 'false',
  });
  expect(first?.query).not.toHaveProperty('from_timestamp');
  expect(second?.query).toHaveProperty('from_timestamp');
});

test.each([
  ['has no mark to go on from', { 'load-next': undefined }],
  ['says the same again', {}],
])('a server that %s ends the feed', async (_what, changes) => {
  // A full window of 150 does not end the feed by being short, so the end must come from the
  // missing mark or from a reply without new urns.
  const entities = Array.from({ length: 150 }, (_, index) => ({
    urn: `urn:activity:${index}`,
    entity: { guid: `${index}` },
  }));
  const body = { entities, 'load-next': 'more', ...changes };
  sandbox.faults.add({ path: endpointOf(author), status: 200, body });
  // As 144 + 12 passes the 150 items held, getEntities goes on at the server if it has a mark.
  const feed = createFeed().setOffset(144);
  await feed.fetch();
  await feed.getEntities();
  expect(feed.feed).toHaveLength(150);
  expect(feed.hasMore).toBe(false);
});

test('a feed that is not paginated ends with its first window', async () => {
  addPosts(sandbox.state, 160, author);
  const feed = createFeed().setPaginated(false).setLimit(150);
  await feed.fetch();
  expect(await feed.getEntities()).toHaveLength(150);
  expect(feed.hasMore).toBe(false);
});

test('a feed from the device goes on at the server, though another has ended', async () => {
  const guids = addPosts(sandbox.state, 160, author);
  await createFeed().fetch();
  // This author has no posts, so the empty reply sets endReached. Unless fetchLocal took that
  // back, the page below would stop at item 149.
  const feed = resolve('feed').setEndpoint(endpointOf(addMember(sandbox.state)));
  await feed.fetch();
  expect(feed.hasMore).toBe(false);

  expect(await feed.setEndpoint(endpointOf(author)).setOffset(144).fetchLocal()).toBe(true);
  expect(guidsOf(await feed.getEntities())).toEqual(guids.slice(144, 156));
});

test('what is loaded for old parameters is not stored as what belongs to the new ones', async () => {
  addPosts(sandbox.state, 3, author);
  const feed = createFeed();
  // fetch takes its storage key before it waits, so the reply is filed under the old parameters
  // even though the feed has new ones by then.
  const request = feed.fetch();
  feed.setParams({ period: '1y' });
  await request;
  expect(await createFeed().setParams({ period: '1y' }).fetchLocal()).toBe(false);
  expect(await createFeed().fetchLocal()).toBe(true);
});

test('records that are no entities are shown as models, also from the device', async () => {
  sandbox.state.members.block(viewer, author, true);
  const readBlocked = async () => {
    // A new store for each reading, so the second cannot simply show what the first still held in
    // memory.
    const store = new FeedStore().setEndpoint('api/v1/block').setAsActivities(false).noSync();
    await store.fetchRemoteOrLocal();
    return store.entities;
  };
  expect(await readBlocked()).toEqual([expect.any(UserModel)]);
  sandbox.faults.add({ path: 'api/v1/block', drop: true });
  expect(await readBlocked()).toEqual([expect.objectContaining({ guid: author })]);
});

describe('boosts', () => {
  const places = async (feed: ReturnType<typeof createFeed>) =>
    (await feed.getEntities()).flatMap((post, index) =>
      (post as ActivityModel).boosted ? index : [],
    );
  const loadBoosts = async (rotation: BoostedContentService) => {
    await rotation.load();
    return rotation;
  };
  beforeEach(endBoosts);

  test('stand at every fifth place of a feed, unless the viewer wants none', async () => {
    addBoosts(3);
    addPosts(sandbox.state, 30, author);
    // A feed without a rotation of its own calls just fetch on the shared one, so that must be
    // loaded beforehand.
    await loadBoosts(resolve('boostedContent'));
    const feed = createFeed().setInjectBoost(true);
    await feed.fetch();
    expect(await places(feed)).toEqual([5, 10]);
    // Places count from the start of the feed: this page begins at 12, so 15, 20 and 25 fall on 3,
    // 8 and 13. The first two boosts lengthen the page of 12 enough for 13 to be reached.
    expect(await places(feed.next())).toEqual([3, 8, 13]);

    const me = serviceLocator.session.getUser();
    me.toggleDisabledBoost(true);
    expect(await places(feed)).toEqual([]);
    me.toggleDisabledBoost(false);
  });

  test('of a channel are loaded with the first page, and asked for in its name', async () => {
    addBoosts(1);
    addPosts(sandbox.state, 8, author);
    const rotation = resolve('channelBoostedContent', { guid: author, source: 'feed/channel' });
    // Handed over without loading: the feed loads a rotation that has no feedsService yet before
    // mixing in boosts.
    const feed = createFeed().setInjectBoost(true).setBoostedContent(rotation);
    await feed.fetch();
    // The boosted post is in the feed too, so 9 posts become 10 entries and index 10 is never
    // reached.
    expect(await places(feed)).toEqual([5]);
    expect(sandbox.requests.map(({ query }) => query)).toContainEqual(
      expect.objectContaining({
        served_by_guid: author,
        source: 'feed/channel',
        show_boosts_after_x: '604800',
      }),
    );
  });

  test('come in turn, and after the last one new ones are asked for', async () => {
    const old = addBoosts(3);
    const rotation = await loadBoosts(resolve('portraitBoostedContent'));
    const next = () => rotation.fetch()?.guid;
    expect([next(), next(), next()]).toEqual(old);

    endBoosts();
    const renewed = addBoosts(2);
    // The old list starts over while the new one is on its way. The place is kept across the
    // change, so the following call gives the second renewed boost.
    expect(next()).toBe(old[0]);
    while (rotation.updating) await new Promise((resolve) => setTimeout(resolve, 5));
    expect(next()).toBe(renewed[1]);
    expect(rotation.getMediaBoost()).toBeUndefined();
  });

  test('with a picture come as moments, until the viewer hides them', async () => {
    addBoosts(2);
    const rotation = await loadBoosts(resolve('portraitBoostedContent'));
    const [hidden, other] = rotation.boosts as ActivityModel[];
    hidden!.custom_type = other!.custom_type = 'image';
    rotation.offset = -1;
    expect(rotation.getMediaBoost()).toBe(hidden);
    // In a feed, where another model stands for it.
    await ActivityModel.create(hidden!.toPlainObject()).hideEntity();
    expect(rotation.getMediaBoost()).toBe(other);
    // A second call shows that the turn passes over the hidden boost and comes round to the same
    // one.
    expect(rotation.getMediaBoost()).toBe(other);
  });

  test('are shared by two rotations, each of which goes its own way', async () => {
    const [first, second] = addBoosts(2);
    const feeds = await loadBoosts(resolve('boostedContent'));
    const portraits = resolve('portraitBoostedContent');
    // Emptied after loading, so the check at the end covers just the sharing and the steps through
    // both rotations.
    sandbox.requests.length = 0;
    portraits.startWith(feeds);
    const next = (rotation: BoostedContentService) => rotation.fetch()?.guid;
    feeds.offset = portraits.offset = -1;
    expect([next(feeds), next(feeds), next(portraits)]).toEqual([first, second, first]);
    expect(portraits.boosts[0]).not.toBe(feeds.boosts[0]);
    expect(sandbox.requests).toEqual([]);
  });

  test('of one account are gone before those of the next arrive', async () => {
    addBoosts(2);
    const rotation = await loadBoosts(resolve('portraitBoostedContent'));
    expect(rotation.fetch()).toBeDefined();
    // Not awaited yet, so that clear comes while the update is under way and its late result has
    // to be dropped.
    const late = rotation.update();
    rotation.clear();
    await late;
    expect(rotation.fetch()).toBeUndefined();
  });

  test('of blocked channels are not shown', async () => {
    addBoosts(2);
    resolve('blockList').add(author);
    const { boosts } = await loadBoosts(resolve('portraitBoostedContent'));
    expect(boosts).toEqual([]);
    resolve('blockList').remove(author);
  });
});
