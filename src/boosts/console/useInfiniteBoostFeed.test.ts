/*
 * Tests the boost feed hook against a sandbox server, with real pages and with a faulty answer
 * made by hand. The first test follows paging and refreshing, by the entities that are returned
 * and the variables that were sent. The second checks that broken edges are logged and left out
 * while the good one remains.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { addMember, addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useInfiniteBoostFeed } from './useInfiniteBoostFeed';

const sandbox = sandboxFor('ada');
// Both tests ask with the same variables. Without this the second could be served the pages of the
// first, which count as fresh for a minute, and would never meet its prepared answer.
afterEach(() => queryClient.clear());

const getVariables = () =>
  sandbox.requests
    .filter(({ path }) => path === 'api/graphql')
    .map(({ body }) => (body as { variables: object }).variables);

test('reads on to the end, and begins anew with the posts as they were', async () => {
  const { boosts, posts } = sandbox.state;
  const owner = addMember(sandbox.state);
  // More than the 12 of one page, so at least one further page has to be read.
  addPosts(sandbox.state, 20, owner);
  for (const { guid } of posts.ofOwner(owner, owner)) {
    const boost = boosts.create(owner, {
      entity_guid: guid,
      target_location: 1,
      target_suitability: 1,
      payment_method: 1,
      daily_bid: 10,
      duration_days: 1,
    });
    boost.boost_status = 2;
  }
  const { result } = renderHook(() => useInfiniteBoostFeed(1), { wrapper: QueryProvider });
  await waitFor(() => expect(result.current.entities).toHaveLength(12));
  // Kept to show that reading on neither reorders nor replaces what was there.
  const first = result.current.entities;

  while (result.current.query.hasNextPage) {
    await act(() => result.current.query.fetchNextPage());
  }
  // A lower bound, which leaves room for boosts other than the 20 made here.
  expect(result.current.entities.length).toBeGreaterThanOrEqual(20);
  expect(result.current.entities.slice(0, 12)).toEqual(first);
  // The second request begins at 12, the cursor of the first page turned into a number.
  expect(getVariables().slice(0, 2)).toMatchObject([
    { targetLocation: 1, after: 0, first: 12, source: 'feed/boosts' },
    { after: 12 },
  ]);

  act(() => result.current.refresh());
  await waitFor(() => expect(result.current.entities).toHaveLength(12));
  // The list is cut to 12 before the new fetch has ended, so the length alone proves little.
  // Looking again once nothing is being fetched shows that the later pages did not come back.
  await waitFor(() => expect(result.current.query.isFetching).toBe(false));
  expect(result.current.entities).toHaveLength(12);
});

test('a boost that cannot be read does not take the others with it', async () => {
  const log = jest.spyOn(serviceLocator.log, 'error').mockReturnValue();
  const edge = (guid: string, activity: object | null) => ({ node: { guid, activity } });
  // The first edge has no activity, the second has JSON that breaks off, and only the third can be
  // read.
  const boosts = {
    edges: [
      edge('1', null),
      edge('2', { __typename: 'ActivityNode', legacy: '{"guid": ' }),
      edge('3', { __typename: 'ActivityNode', legacy: '{"guid": "3", "type": "activity"}' }),
    ],
    pageInfo: { hasNextPage: false, endCursor: null, startCursor: null },
  };
  sandbox.faults.add({ path: 'api/graphql', status: 200, body: { data: { boosts } }, times: 1 });
  const { result } = renderHook(() => useInfiniteBoostFeed(1), { wrapper: QueryProvider });
  await waitFor(() => expect(result.current.entities).toMatchObject([{ guid: '3' }]));
  // Once for each broken edge. Edges that were read before are remembered, so further renders add
  // no entries.
  expect(log).toHaveBeenCalledTimes(2);
});
