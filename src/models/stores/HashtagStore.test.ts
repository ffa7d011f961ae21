/*
 * Tests the store against a sandbox that can refuse a request, delay it or lose its answer. The
 * tests of following load the suggestions, pick a tag that is not followed and compare
 * `selectedCount` before and after. Loading again then shows what the server holds.
 */
import { sandboxFor } from '../../../testing/sandboxFor';
import { HashtagStore } from './HashtagStore';

const sandbox = sandboxFor();

test('a tag that the server refuses springs back, and one whose answer is lost stays', async () => {
  const store = new HashtagStore();
  await store.loadSuggested();
  const tag = store.suggested.find(({ selected }) => !selected)!;
  const count = store.selectedCount;

  const isRefused = sandbox.faults.add({ path: 'api/v2/hashtags/user/*', status: 500 });
  // Not awaited yet, because the tag has to count as selected before the server answers.
  const following = store.select(tag);
  expect(store.selectedCount).toBe(count + 1);
  await following;
  expect(store.selectedCount).toBe(count);
  isRefused();

  sandbox.faults.add({ path: 'api/v2/hashtags/user/*', loseAnswer: true, times: 1 });
  await store.select(tag);
  expect(store.selectedCount).toBe(count + 1);
  await store.loadSuggested();
  expect(store.selectedCount).toBe(count + 1);
});

test('a tag that is tapped twice over a slow line ends as the member has left it', async () => {
  const store = new HashtagStore();
  await store.loadSuggested();
  const tag = store.suggested.find(({ selected }) => !selected)!;
  const count = store.selectedCount;

  sandbox.faults.add({ path: 'api/v2/hashtags/user/*', delay: 50, times: 1 });
  // `deselect` finds the `RemoteValue` of `select` still in `underWay`, so both work on the same
  // one and the last wish wins.
  await Promise.all([store.select(tag), store.deselect(tag)]);
  expect(store.selectedCount).toBe(count);
  await store.loadSuggested();
  expect(store.selectedCount).toBe(count);
});

test('whoever is offered few tags needs no more than those', () => {
  const store = new HashtagStore();
  // The bar is three tags or the whole offer, whichever is less: 4 offered need 3, 2 need 2, and
  // none need 0.
  const offer = (...selected: boolean[]) => {
    store.suggested = selected.map((isSelected, index) => ({
      value: `tag${index}`,
      selected: isSelected,
    }));
    return store.hasEnough;
  };
  expect(offer(true, true, false, false)).toBe(false);
  expect(offer(true, true, true, false)).toBe(true);
  expect(offer(true, false)).toBe(false);
  expect(offer(true, true)).toBe(true);
  expect(offer()).toBe(true);
});
