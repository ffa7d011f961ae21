/*
 * Runs the pager against a sandbox server on which one member has 30 subscribers, and compares its
 * rows with the server's own data. Each test gets its pager from `open`, which sends the first
 * request at once, and then takes steps through `settle`, which waits until the store has stopped
 * loading. The sandbox is shared, but its recorded requests are emptied before each test, so
 * counts begin at zero.
 */
import { waitFor } from '@testing-library/react-native';

import { addMember } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { OffsetPager, type PagedSource } from './OffsetPager';

const FANS = 30;

const sandbox = sandboxFor();
let path: string;
let emptyPath: string;
let names: string[];

beforeAll(async () => {
  const { members } = sandbox.state;
  const star = addMember(sandbox.state);
  for (let fan = 0; fan < FANS; fan++) members.subscribe(addMember(sandbox.state), star, true);
  path = `api/v1/subscribe/subscribers/${star}`;
  emptyPath = `api/v1/subscribe/subscriptions/${star}`;
  names = members.subscriptions.to(star).map((fan) => members.get(fan).username);
});
beforeEach(() => (sandbox.requests.length = 0));

function open(source: Partial<PagedSource<string>> = {}) {
  const whole: PagedSource<string> = {
    fetchEndpoint: path,
    endpointData: 'users',
    map: (users: { username: string }[]) => users.map(({ username }) => username),
    ...source,
  };
  const pager = new OffsetPager(whole);
  pager.follow();
  return { pager, whole };
}

/** Runs a step of the list, if there is one, and answers with the rows after it. */
async function settle({ store, rows }: OffsetPager<string>, step?: () => void) {
  step?.();
  await waitFor(() => expect(store.loading).toBe(false));
  return rows;
}
const sent = () => sandbox.requests.filter((request) => request.path === path).length;

describe.each([
  ['by the mark of the last reply', false],
  ['by row number', true],
])('a list that pages %s', (_, offsetPagination) => {
  test('reads on to its end, and asks no more after it', async () => {
    const { pager } = open({ offsetPagination });
    await settle(pager);
    for (const length of [24, FANS, FANS, FANS]) {
      await settle(pager, pager.loadMore);
      expect(pager.rows).toEqual(names.slice(0, length));
    }
    // The 30 names come as 12, 12 and 6. By row number only an empty fourth page, at offset 36,
    // tells the end; by mark the third reply gives no new mark to go on with.
    expect(sent()).toBe(offsetPagination ? 4 : 3);
  });

  test('holds no row twice after a refresh that has to be repeated', async () => {
    const { pager } = open({ offsetPagination });
    await settle(pager);
    await settle(pager, pager.loadMore);
    sandbox.faults.add({ path, status: 500, times: 1 });
    await settle(pager, pager.refresh);
    expect(pager.store.error).toMatchObject({ status: 500 });
    await settle(pager, pager.retry);
    // `retry` repeats the refresh with its `replace` strategy from the first page, so 12 rows take
    // the place of the 24.
    expect(pager.rows).toEqual(names.slice(0, 12));
    expect(sent()).toBe(4);
  });

  test('repeats the page that failed', async () => {
    const { pager } = open({ offsetPagination });
    await settle(pager);
    sandbox.faults.add({ path, status: 500, times: 1 });
    await settle(pager, pager.loadMore);
    await settle(pager, pager.loadMore);
    // The second `loadMore` sent nothing, because an error in the store stops it until `retry`.
    expect(sent()).toBe(2);
    await settle(pager, pager.retry);
    expect(pager.rows).toEqual(names.slice(0, 24));
  });
});

test('shows no entry twice with which two pages meet', async () => {
  const { pager } = open({
    fetchEndpoint: 'api/v1/groups/all',
    endpointData: 'groups',
    params: { limit: 3 },
    map: (groups: { name: string }[]) => groups.map(({ name }) => name),
  });
  const all = sandbox.state.groups.all().map(({ name }) => name);
  expect(all.length).toBeGreaterThan(5);
  await settle(pager);
  // A page that begins with the last group of the one before brings two new names out of three: 6
  // groups would need two more pages, for 3, 5, then 6 rows.
  for (let page = 1; page < all.length / 2; page += 1) await settle(pager, pager.loadMore);
  expect(pager.rows).toEqual(all);
  await settle(pager, pager.refresh);
  expect(pager.rows).toEqual(all.slice(0, 3));
});

test('asks for nothing while a page is on its way', async () => {
  const { pager } = open();
  pager.loadMore();
  pager.refresh();
  await settle(pager);
  pager.loadMore();
  pager.loadMore();
  pager.refresh();
  await settle(pager);
  // `open` already had a request on its way, so the first two calls did nothing; of the three
  // later ones only the first was sent.
  expect([sent(), pager.rows?.length]).toEqual([2, 24]);
});

test('a reply for the list before never shows', async () => {
  sandbox.faults.add({ path, delay: 100, times: 1 });
  const { pager, whole } = open();
  await waitFor(() => expect(sent()).toBe(1));
  pager.setSource({ ...whole, fetchEndpoint: emptyPath });
  pager.follow();
  await settle(pager);
  // Longer than the delay of 100 ms, so the late reply has had time to arrive before the rows are
  // checked.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(pager.rows).toEqual([]);
});

test("the caller's limit counts for the row numbers, and other parameters add to the rows", async () => {
  const { pager, whole } = open({ offsetPagination: true, params: { limit: 5 } });
  await settle(pager);
  await settle(pager, pager.loadMore);
  expect(pager.rows).toEqual(names.slice(0, 10));
  pager.setSource({ ...whole, params: { limit: 3 } });
  await settle(pager, () => pager.follow());
  // New parameters keep the position: still on page 2, but with a limit of 3, the offset is (2 -
  // 1) * 3 = 3, and rows 3 to 5 are added.
  expect(pager.rows).toEqual([...names.slice(0, 10), ...names.slice(3, 6)]);
});
