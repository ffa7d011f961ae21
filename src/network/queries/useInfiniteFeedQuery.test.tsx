/*
 * Runs the list hook and the page fetcher together against a sandbox, inside the app's own query
 * provider. Three subscribers at two a page make one full page and a last page with one row, after
 * which no further page is offered.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { sandboxFor } from '../../../testing/sandboxFor';
import { fetchFeedPage } from './fetchFeedPage';
import { QueryProvider } from './QueryProvider';
import { useInfiniteFeedQuery } from './useInfiniteFeedQuery';

const sandbox = sandboxFor('ada');

test('pages are fetched one by one until the list ends', async () => {
  const { members } = sandbox.state;
  const star = members.register({ username: 'star', email: 's@example.com', password: 'Star1!' });
  for (const username of ['ada', 'grace', 'linus']) {
    members.subscribe(members.lookUp(username)!.guid, star.guid, true);
  }
  const { result } = renderHook(
    () =>
      useInfiniteFeedQuery(['subscribers', star.guid], (offset) =>
        fetchFeedPage(
          `api/v1/subscribe/subscribers/${star.guid}`,
          'users',
          { limit: 2, offset },
          (user: { username: string }) => user.username,
        ),
      ),
    { wrapper: QueryProvider },
  );
  // The expected order is read from the sandbox, so the test does not presume how subscribers are
  // sorted.
  const names = members.subscriptions.to(star.guid).map((guid) => members.get(guid).username);

  await waitFor(() => expect(result.current[1]).toEqual(names.slice(0, 2)));
  // These values belong to this render; after the next page `hasNextPage` has to be read from
  // `result.current` again.
  const [{ hasNextPage, fetchNextPage }] = result.current;
  expect(hasNextPage).toBe(true);
  await fetchNextPage();
  await waitFor(() => expect(result.current[1]).toEqual(names));
  expect(result.current[0].hasNextPage).toBe(false);
});

test('a reply without the list is an empty page', async () => {
  // The missing field becomes an empty list, and toEqual passes over a `nextPage` that is
  // undefined.
  await expect(fetchFeedPage('api/v1/settings', 'nothing')).resolves.toEqual({ rows: [] });
});
