/*
 * Checks against a sandbox server which requests follow from a filter, a search and a change of
 * group. The steps build on one another in one rendered hook: the filter is set while a search is
 * on, and has to outlast the end of that search.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { GroupModel } from '@/models/entities/GroupModel';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useGroupFeedStore } from './useGroupFeedStore';

const sandbox = sandboxFor('ada');

async function load(name: string) {
  const { guid } = sandbox.state.groups.search(name)[0]!;
  return GroupModel.create(await serviceLocator.resolve('groups').loadEntity(guid));
}

test('the latest posts follow the filter and the search, the best stay as they are', async () => {
  const group = await load('Night Sky');
  const { result, rerender } = renderHook(useGroupFeedStore, { initialProps: group });
  const { feed, feedTop } = result.current;
  const settled = () =>
    waitFor(() => expect([feed, feedTop].some((each) => each.loading)).toBe(false));
  // Gives the end of the path, the algorithm and the search text of the latest feed request.
  const asked = () => {
    const { path, query } = sandbox.requests.findLast((each) =>
      each.path.startsWith('api/v2/feeds/container'),
    )!;
    const { algorithm, query: text } = query as Record<string, string>;
    return [path.split('/').slice(-2).join('/'), algorithm, text];
  };
  await settled();
  const best = feedTop.entities;
  expect(best.length).toBeGreaterThan(0);
  expect(feed.entities.length).toBeGreaterThan(0);

  act(() => result.current.setSearch('sky'));
  await settled();
  expect(asked()).toEqual([`${group.guid}/activities`, undefined, 'sky']);
  act(() => result.current.setFilter('images'));
  await settled();
  expect(asked()).toEqual([`${group.guid}/images`, undefined, 'sky']);
  // The first toggle only opens the search. The second closes it and clears the text, which brings
  // the 'latest' algorithm back while the images stay.
  act(() => result.current.toggleSearch());
  act(() => result.current.toggleSearch());
  await settled();
  expect(asked()).toEqual([`${group.guid}/images`, 'latest', undefined]);
  // Compares the array itself, not its contents: the best posts must not have been replaced.
  expect(feedTop.entities).toBe(best);

  const other = await load('Sourdough');
  // A group with another guid gets a new store, with a new feed and the filter back at its start.
  rerender(other);
  await waitFor(() => expect(result.current.feed.entities.length).toBeGreaterThan(0));
  expect(result.current.feed).not.toBe(feed);
  expect(result.current.filter).toBe('all');
});
