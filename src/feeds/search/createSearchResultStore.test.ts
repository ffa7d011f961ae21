/*
 * Tests the search bar store without a screen, against a sandbox server and with `openScreen`
 * mocked. Overlapping calls to `input` check that only the latest text counts, and faults decide
 * which answer is late or fails. The history test follows a search from the tap until the next
 * opening.
 */
import { observable, runInAction } from 'mobx';

import { openScreen } from '@/frame/links/openScreen';
import { getStores } from '@/models/stores/getStores';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createSearchResultStore } from './createSearchResultStore';

const PATH = 'api/v2/search/suggest';

const sandbox = sandboxFor('ada');
jest.mock('@/frame/links/openScreen');

/**
 * Methods are bound as well, so that they can be handed over as bare handlers.
 */
const createStore = () => observable(createSearchResultStore(), {}, { autoBind: true });
const read = (store: ReturnType<typeof createStore>) =>
  store.suggested.map(({ username }) => username);

test('channels are suggested for the latest text, whichever answer comes last', async () => {
  const store = createStore();
  await store.input('g');
  // One character is below the shortest query of two, so the server is not asked.
  expect(sandbox.requests.some(({ path }) => path === PATH)).toBe(false);

  sandbox.faults.add({ path: PATH, delay: 300, times: 1 });
  // The delay hits "gr", the first request, so its answer comes after the one for "mateo" and has
  // to be dropped.
  await Promise.all([store.input('gr'), store.input('mateo')]);
  expect(read(store)).toEqual(['mateo']);
  expect(store.shouldShowSuggested).toBe(true);

  // Those that fit the new text too stay, also when the server gives none.
  jest.spyOn(console, 'error').mockImplementation();
  await store.input('ma');
  sandbox.faults.add({ path: PATH, status: 500, times: 1 });
  // The request fails, so the store falls back on what it has: mateo from the search for "ma",
  // which contains "mat" too.
  await store.input('mat');
  expect(read(store)).toEqual(['mateo']);

  sandbox.faults.add({ path: PATH, delay: 300, times: 1 });
  // The empty text makes the pending answer for "gr" unwanted. It must neither fill the list nor
  // touch `loading`.
  await Promise.all([store.input('gr'), store.input('')]);
  expect([read(store), store.loading, store.shouldShowSuggested]).toEqual([[], false, false]);
});

test('channels without a name leave the search as it is', async () => {
  const store = createStore();
  await store.input('mat');
  // The next `input` filters this channel by username and name, and would throw if it took the
  // name for a string.
  runInAction(() => Object.assign(store.suggested[0]!, { name: null }));
  await store.input('grace');
  expect(read(store)).toEqual(['grace']);
});

test('what was searched for comes first in the history when the search opens again', async () => {
  const store = createStore();
  const { user } = getStores();
  store.init(user);
  await store.input('mateo');
  store.searchBarItemTap(store.suggested[0]!);
  store.setSearchesAndQueryDiscovery('bread');
  expect(openScreen).toHaveBeenCalledWith({
    path: ['Discovery', 'DiscoverySearch'],
    type: 'navigate',
    params: { query: 'bread' },
  });
  expect(store.shouldShowSuggested).toBe(false);
  // The taps went to the member's history. The store's copy dates from `init` and changes only
  // when that runs again.
  expect(store.history).toEqual([]);
  // An empty text opens the discovery search but leaves no entry, so "bread" stays first below.
  store.setSearchesAndQueryDiscovery('');
  store.init(user);
  expect(store.history).toEqual([
    'bread',
    { user: expect.objectContaining({ username: 'mateo' }) },
  ]);

  store.reset();
  // `reset` empties the texts and the lists but keeps the member.
  expect([store.history, store.searchText, store.user]).toEqual([[], '', user]);
});
