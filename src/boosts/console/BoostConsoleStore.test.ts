/*
 * Tests the store without a screen: paging to the end, answers that arrive after the filter has
 * changed, and a retry after a failure. Requests recorded by the sandbox show what was asked, and
 * the store's list shows what was kept.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { BoostStatus } from '../boostEnums';
import { BoostConsoleStore } from './BoostConsoleStore';

const sandbox = sandboxFor('ada');
const ada = () => sandbox.state.members.lookUp('ada')!.guid;
const path = 'api/v3/boosts/';
const getQueries = () =>
  sandbox.requests.filter((request) => request.path === path).map(({ query }) => query);

beforeAll(() => {
  const boost = {
    entity_guid: sandbox.state.posts.ofOwner(ada(), ada())[0]!.guid,
    target_location: 1,
    target_suitability: 1,
    payment_method: 1,
    daily_bid: 10,
    duration_days: 1,
  } as const;
  // Thirty boosts make more than one page of 15, which the paging test needs.
  for (let count = 0; count < 30; count++) sandbox.state.boosts.create(ada(), boost);
});
beforeEach(() => {
  jest.spyOn(serviceLocator.log, 'exception').mockReturnValue();
  sandbox.requests.length = 0;
});

const settled = (store: BoostConsoleStore) =>
  waitFor(() => expect(store).toMatchObject({ loading: false, list: { loaded: true } }));

test('the list reads on to its end, a page at a time', async () => {
  const store = new BoostConsoleStore();
  // The first call sets `loading` before it waits for the server, so the second returns without a
  // request.
  await Promise.all([store.loadList(), store.loadList()]);
  // Four more calls add just two requests, at offsets 15 and 30; the others stop because the list
  // has reached its end.
  for (let count = 0; count < 4; count++) await store.loadList();
  expect(getQueries()).toMatchObject([
    { offset: '', limit: '15', location: '1' },
    { offset: '15' },
    { offset: '30' },
  ]);
  const keys = store.list.entities.map(({ rowKey }) => rowKey);
  expect(new Set(keys).size).toBe(34);
  await store.refresh();
  expect(store.list.entities).toHaveLength(15);
});

test.each<[string, (store: BoostConsoleStore) => void, object]>([
  ['newsfeed', (store) => store.setFilter('newsfeed'), { location: '1' }],
  ['sidebar', (store) => store.setFilter('sidebar'), { location: '2' }],
  ['rejected', (store) => store.setFeedFilter(BoostStatus.REJECTED), { status: '3' }],
])('what is on its way when %s is chosen does not show there', async (_, choose, query) => {
  const store = new BoostConsoleStore();
  // Only the first request is held up, so the answer for the new choice overtakes it.
  sandbox.faults.add({ path, delay: 150, times: 1 });
  const late = store.loadList();
  choose(store);
  await settled(store);
  const { entities, offset } = store.list;
  // The late answer has now come in, and the list must still be as it was before.
  await late;
  expect(getQueries().at(-1)).toMatchObject({ ...query, offset: '' });
  expect(store.list).toMatchObject({ entities, offset });
});

test('a page that could not be had can be asked for again', async () => {
  const store = new BoostConsoleStore();
  sandbox.faults.add({ path, status: 500, times: 1 });
  await store.loadList();
  // `loading` has to be false again here, or the next `loadList` would return without asking.
  expect(store).toMatchObject({ loading: false, list: { errorLoading: true, loaded: false } });
  await store.loadList();
  expect(store.list).toMatchObject({ errorLoading: false, offset: '15' });
});
