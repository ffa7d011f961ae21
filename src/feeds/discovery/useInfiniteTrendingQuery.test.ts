/*
 * Checks the trending query through its hook: deletion, a second visit, failure and refresh. Posts
 * are put into the sandbox once, and the query client is cleared only at the end, so a later test
 * can start with pages cached by an earlier one. That is why most tests first wait until nothing
 * is being fetched.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { ActivityModel } from '@/models/entities/ActivityModel';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { addMember, addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useInfiniteTrendingQuery } from './useInfiniteTrendingQuery';

const sandbox = sandboxFor('ada');
// Twenty posts are more than the 12 of the first page, so there is a second one to load.
beforeAll(() => addPosts(sandbox.state, 20, addMember(sandbox.state)));
// What it keeps for later would keep the test from ending.
afterAll(() => queryClient.clear());

const open = (isAtTop = true) =>
  renderHook(() => useInfiniteTrendingQuery(() => isAtTop), { wrapper: QueryProvider });
type Opened = ReturnType<typeof open>['result'];

/**
 * Leaves out what the server puts between the posts, which would upset the counts.
 */
const postsOf = ({ current }: Opened) =>
  current.entities.filter((item) => item instanceof ActivityModel);
const countPages = ({ current }: Opened) => current.data?.pages.length;

test('a deleted post is gone, also while the next page is on its way', async () => {
  const { result } = open();
  await waitFor(() => expect(postsOf(result)).toHaveLength(12));
  const [first, ...others] = postsOf(result);
  // The delay holds the second page back long enough for the deletion to fall in between.
  sandbox.faults.add({ path: 'api/graphql', delay: 300, times: 1 });
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.isFetchingNextPage).toBe(true));
  act(() => void ActivityModel.events.emit('deleteEntity', first!));
  await waitFor(() => expect(countPages(result)).toBe(2));
  // The late page must not bring the post back. The 11 others of the first 12 then stand at the
  // front in their old order.
  expect(postsOf(result)).not.toContain(first);
  // Those that are shown stay the same, with whatever the member has done to them.
  expect(postsOf(result).slice(0, 11)).toEqual(others);
});

test('another visit begins with the first page as it was, and takes one request', async () => {
  const { result, unmount } = open();
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  act(() => result.current.loadMore());
  await waitFor(() => expect(countPages(result)).toBe(2));
  unmount();

  // Empties the log so that only the second visit is counted. Two pages were loaded before, and
  // fetching both again would take two requests.
  sandbox.requests.length = 0;
  const { result: next } = open();
  // Checked without waiting: these rows can only come from the cache.
  expect(postsOf(next)).not.toHaveLength(0);
  await waitFor(() => expect(next.current.isFetching).toBe(false));
  expect(sandbox.requests.filter(({ path }) => path === 'api/graphql')).toHaveLength(1);
});

test('after a failure the member asks again', async () => {
  const { result } = open();
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  jest.spyOn(console, 'error').mockImplementation();
  sandbox.faults.add({ path: 'api/graphql', status: 500, times: 1 });
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.isError).toBe(true));
  // Reaching the end of the list again must not repeat the failed request. Only `retry` does that.
  act(() => result.current.loadMore());
  expect(result.current.isFetching).toBe(false);
  act(() => result.current.retry());
  await waitFor(() => expect(countPages(result)).toBe(2));
});

test.each([
  { isAtTop: true, growth: 1 },
  { isAtTop: false, growth: 0 },
])('new posts move what is seen: $isAtTop at the top', async ({ isAtTop, growth }) => {
  const { result } = open(isAtTop);
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  const { generation } = result.current;
  // Slows the answer down so that `waitFor`, which looks at intervals, can catch the fetch while
  // it runs.
  sandbox.faults.add({ path: 'api/graphql', delay: 100, times: 1 });
  act(() => result.current.refresh());
  await waitFor(() => expect(result.current.isFetching).toBe(true));
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  // At the top a refresh raises the generation by 1. Further down it stays the same.
  expect(result.current.generation).toBe(generation + growth);
});
