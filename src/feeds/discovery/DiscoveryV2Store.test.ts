/*
 * Runs the store against a sandboxed server for the member 'ada' and checks its tabs, trends,
 * tags, badge and reset. Each test makes its own store, while the sandbox and the app storage are
 * shared objects. Faults added to the sandbox bring about odd answers and failures. Loads that the
 * store starts without handing back a promise are awaited with `when` on its observable flags.
 */
import { when } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { DiscoveryV2Store } from './DiscoveryV2Store';

const HOUR = 60 * 60 * 1000;

const sandbox = sandboxFor('ada');

const findRequests = (path: string) => sandbox.requests.filter((request) => request.path === path);

test('a tab begins anew each time it is chosen, and tells where it lies', async () => {
  const store = new DiscoveryV2Store();
  expect(store.activeTabId).toBe('top');
  // The second round chooses the tab that is already active. It has to cost a second request, and
  // the rows have to be replaced: appended ones would repeat their urns.
  for (const round of [1, 2]) {
    store.setTabId('trending-tags');
    await when(() => !store.trendingFeed.loading);
    const urns = store.trendingFeed.entities.map((row) => 'urn' in row && row.urn);
    expect(urns.length).toBeGreaterThan(0);
    expect(new Set(urns).size).toBe(urns.length);
    expect(findRequests('api/v2/feeds/global/top/all')).toHaveLength(round);
  }
  // Choosing the active tab again counts as 0, since its index is not greater than itself. Then
  // 'your-tags' (3) to 'groups' (8) goes right and gives 1.
  expect(store.direction).toBe(0);
  store.setTabId('your-tags');
  store.setTabId('groups');
  expect(store.direction).toBe(1);
});

test('the hero comes first among the trends, and a failure changes nothing', async () => {
  const store = new DiscoveryV2Store(true);
  const [a, b, hero] = ['a', 'b', 'hero'].map((hashtag) => ({ hashtag, volume: 1, period: 1 }));
  const path = 'api/v3/discovery/trends';
  sandbox.faults.add({ path, status: 200, body: { trends: [a, null, b], hero }, times: 1 });
  // A store made with `true` starts on 'foryou', so this chooses the active tab again, which is
  // what reloads the trends.
  store.setTabId('foryou');
  await when(() => !store.refreshing);
  expect(store.trends).toEqual([hero, a, b]);
  expect(findRequests(path).at(-1)?.query).toMatchObject({ plus: '1' });

  const log = jest.spyOn(console, 'error').mockReturnValueOnce();
  sandbox.faults.add({ path, status: 500 });
  // Called directly because `refreshTrends` would empty the list first, and then there would be
  // nothing to keep.
  await store.loadTrends();
  expect(store.trends).toEqual([hero, a, b]);
  expect(store.loading).toBe(false);
  expect(log).toHaveBeenCalledTimes(1);
});

test('chosen tags show at once, then as the server has them', async () => {
  const store = new DiscoveryV2Store();
  await store.saveTags([{ value: 'bread' }, { value: 'sea' }], []);
  expect(store.tags).toHaveLength(2);
  await when(() => !store.refreshing);
  await store.saveTags([{ value: 'sea' }], [{ value: 'bread' }]);
  await when(() => !store.refreshing);
  expect(store.tags.map(({ value }) => value)).not.toContain('bread');
  expect(store.trendingTags[0]).toMatchObject({ posts_count: expect.any(Number) });

  // Only the POST fails. The load begun before it still gets its answer, which must neither
  // replace the empty choice nor leave `loadingTags` on.
  sandbox.faults.add({ path: 'api/v3/discovery/tags', method: 'POST', status: 500 });
  const load = store.loadTags();
  await expect(store.saveTags([], [])).rejects.toThrow();
  await load;
  expect([store.tags, store.loadingTags]).toEqual([[], false]);
});

test.each([
  [25 * HOUR, true],
  [23 * HOUR, false],
])('%i ms after the last visit the dot shows: %j', (age, isShown) => {
  // Has to be stored before the store is made, which reads it once while its fields are set up.
  serviceLocator.storages.app.set('discovery_ts', Date.now() - age);
  const store = new DiscoveryV2Store();
  expect(store.badgeVisible).toBe(isShown);
  store.clearBadge();
  expect(new DiscoveryV2Store().badgeVisible).toBe(false);
  store.reset();
  expect(store.badgeVisible).toBe(true);
});

test('the next account finds nothing of the last one', async () => {
  const store = new DiscoveryV2Store();
  const feeds = [store.latestFeed, store.trendingFeed, store.allFeed];
  const countRows = () => feeds.map(({ entities }) => entities.length);
  await Promise.all(feeds.map((feed) => feed.fetch()));
  // Without rows here, the zeros after the reset would prove nothing.
  expect(countRows()).not.toContain(0);
  const load = store.loadTags();
  store.reset();
  await load;
  expect(store.tags).toEqual([]);
  expect(countRows()).toEqual([0, 0, 0]);
});
