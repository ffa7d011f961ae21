/*
 * Checks that an observer hears of a refetch after a single awaited promise, using a query
 * function that never settles so that the refresh stays under way.
 */
import { notifyManager, QueryObserver } from '@tanstack/react-query';

import { queryClient } from './queryClient';

test('a list knows that it refreshes before the phone takes back its spinner', async () => {
  const queryFn = () => new Promise<never>(() => {});
  const query = new QueryObserver(queryClient, { queryKey: ['list'], queryFn, initialData: [] });
  const onChange = jest.fn();
  // As the hooks listen.
  query.subscribe(notifyManager.batchCalls(onChange));
  // Subscribing already starts a fetch, since the initial data is stale at once. It is cancelled
  // and its calls forgotten, so that only the refetch counts.
  await queryClient.cancelQueries();
  onChange.mockClear();

  void query.refetch();
  await Promise.resolve();
  expect(onChange).toHaveBeenLastCalledWith(expect.objectContaining({ isRefetching: true }));
});
