/*
 * Drives the search of the discovery section against a sandbox holding nine added posts. One test
 * goes through a first search, slow answers that overlap, a failed answer, an empty result and the
 * search history. The steps build on each other: the history at the end offers the text searched
 * for first.
 */
import { addPosts } from '../testing/addPosts';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

const SEARCH = 'api/v3/discovery/search';

it('finds posts while the member types, however the line behaves', async () => {
  const { sandbox, page } = await openApp();
  addPosts(sandbox.state, 9, sandbox.state.members.lookUp('mateo')!.guid);
  await submitLogin(page, 'ada');
  await page.getByTestId('post').first().waitFor();
  const openSearch = () => page.getByLabel('Search...').filter({ visible: true }).click();
  const field = page.getByLabel('Discovery Search Input');
  // A browser keeps the newsfeed and the first screen of the section below.
  const results = page
    .locator('div', { has: field, hasNotText: /New Moment|Trending tags/ })
    .first();
  const posts = results.getByTestId('post');
  // Waiting for the match alone would also pass with older results beside it, so the count is
  // checked too.
  const waitForOnly = async (text: string) => {
    await posts.filter({ hasText: text }).waitFor();
    expect(await posts.count()).toBe(1);
  };

  await openSearch();
  await page.getByTestId('searchInput').pressSequentially('Post 1');
  await page.getByText('See results for').click();
  await waitForOnly('Post 1');

  // With 400 ms between texts and 700 ms of delay, the answer for 'Post 2' comes after 'Post 3' is
  // typed and must not be shown.
  const endDelay = sandbox.faults.add({ path: SEARCH, delay: 700 });
  for (const digit of ['2', '3', '4']) {
    await field.fill(`Post ${digit}`);
    expect(await posts.count()).toBe(0);
    // So that the search for it has begun when the next one comes.
    await page.waitForTimeout(400);
  }
  endDelay();
  await waitForOnly('Post 4');
  // Gives answers still under way time to arrive and do harm.
  await page.waitForTimeout(700);
  expect(await posts.count()).toBe(1);

  sandbox.faults.add({ path: SEARCH, status: 500, times: 1 });
  await field.fill('Post 5');
  await results.getByText('Try again').click();
  await waitForOnly('Post 5');

  await field.fill('Post 55');
  await results.getByText('Nothing to see here...').waitFor();

  // What was searched for is at hand the next time.
  await page.getByTestId('Tabs:Newsfeed').click();
  await openSearch();
  await page.getByText('Search History').waitFor();
  await page.getByText('Post 1', { exact: true }).filter({ visible: true }).click();
  await waitForOnly('Post 1');
  expect(await field.inputValue()).toBe('Post 1');
});
