/*
 * Walks members through the discovery: its tabs and where they lead, a list that fails, the plan's
 * own page and a narrow window. Each test opens the app, signs in and waits for a first post
 * before it goes on. The sandbox is more than a backdrop: the tests make its answers fail, add a
 * member to it while the app is open, and read from it what a dialog has saved.
 */
import { addMember } from '../testing/addPosts';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('leads through the tabs of the discovery, and on from each of them', async () => {
  const { sandbox, page } = await openApp();
  await submitLogin(page, 'ada');
  await page.getByTestId('post').first().waitFor();
  await page.getByTestId('Tabs:Explore').click();

  // The sections of the app are tabs too.
  const tabs = page.getByRole('tablist').filter({ hasText: 'Trending tags' });
  // Without the exact name, "Trending" would also find "Trending tags".
  const tab = (name: string) => tabs.getByRole('tab', { name, exact: true }).first();
  // It waits instead of answering: a tab that does not become selected fails the test by running
  // out of time.
  const isOpen = (name: string) =>
    tabs.getByRole('tab', { name, exact: true, selected: true }).waitFor();
  await isOpen('Trending');
  await page.getByTestId('post').filter({ visible: true }).first().waitFor();

  await tab('Trending tags').click();
  await page.getByText('#astronomy').click();
  expect(await page.getByLabel('Discovery Search Input').inputValue()).toBe('#astronomy');
  await page.getByLabel('Go back').filter({ visible: true }).click();
  // Going back from the search leads to the tab that was left, not to "Trending", where the
  // section opened.
  await isOpen('Trending tags');

  // The way to the other tabs is there also when a list cannot be loaded.
  const mend = sandbox.faults.add({ path: 'api/v3/subscriptions/relational/*', status: 500 });
  // The click may have scrolled the list, which takes the tabs away. What has just come back takes no scrolls yet.
  await page.mouse.move(200, 400);
  while (!(await page.getByText('Try again').filter({ visible: true }).isVisible())) {
    // The wheel turns whatever lies under the pointer, hence the move into the list before. A
    // click that fails within two seconds is forgiven, since the loop ends only when "Try again"
    // is seen.
    await page.mouse.wheel(0, -400);
    await tab('Channels')
      .click({ timeout: 2000 })
      .catch(() => undefined);
  }
  await tab('Groups').click();
  await page.getByText('Chess & Tea').waitFor();
  // Until this call the path keeps failing. Then the same tab has to recover by being pressed
  // again.
  mend();
  await tab('Channels').click();
  await page.getByText('@linus').waitFor();

  // Pressed again, the section shows what is new.
  const { members } = sandbox.state;
  // The newcomer is tied to ada only through a friend: somebody she is subscribed to subscribes to
  // a member made just now, who cannot have been in the list before.
  const [friend = ''] = members.subscriptions.from(members.lookUp('ada')!.guid);
  const stranger = members.get(addMember(sandbox.state));
  members.subscribe(friend, stranger.guid, true);
  const newcomer = page.getByText(`@${stranger.username}`);
  // A press while the list is still loading counts for nothing.
  while (!(await newcomer.isVisible())) {
    await page.getByTestId('Tabs:Explore').click();
    // Looking for the newcomer does not wait, so the pause gives a list that is loading the time
    // to arrive.
    await page.waitForTimeout(3000);
  }

  // A link opens a tab that has no button, or one that there is not, with the way to the others.
  await page.goto('/discovery/foryou');
  await page.getByText('channels discussing').first().waitFor();
  await page.goto('/discovery/anything');
  await tab('Groups').click();
  await page.getByText('Chess & Tea').waitFor();
});

it('ends a list clear of the button that floats over it', async () => {
  const { page } = await openApp();
  await submitLogin(page, 'otto');
  await page.getByTestId('post').first().waitFor();
  await page.getByTestId('Tabs:Explore').click();
  await page.getByRole('tab', { name: 'Channels' }).click();
  await page.getByText('@linus').waitFor();
  // The last button is the one that could end up under the floating one. Playwright clicks only
  // what would really receive the click, so a covered button fails here.
  await page.getByLabel('Subscribe', { exact: true }).filter({ visible: true }).last().click();
  await page.getByLabel('Subscribed', { exact: true }).filter({ visible: true }).waitFor();
});

it('shows what there is for members with the plan', async () => {
  const { sandbox, page } = await openApp();
  await submitLogin(page, 'ada');
  await page.getByTestId('post').first().waitFor();
  await page.getByLabel('Menu').first().click();
  await page.getByText('Velms+').filter({ visible: true }).click();
  await page.getByText('Have a look').click();
  await page.getByText('Access exclusive Velms+ content').waitFor();
  await page.getByText('Join Velms+ to view this post').filter({ visible: true }).first().waitFor();
  await page.getByRole('tab', { name: 'Your tags' }).click();

  await page.getByText('Manage Tags').click();
  const manager = page.getByRole('dialog');
  await manager.getByText('#bread').click();
  await manager.getByText('Save').click();
  // The tags are read from the sandbox only after the dialog has closed, or they might not be
  // saved yet.
  await manager.waitFor({ state: 'hidden' });
  const { members } = sandbox.state;
  expect(members.followedTags.from(members.lookUp('ada')!.guid)).toContain('bread');
});

it('shows the tab that a link has opened, also in a narrow window', async () => {
  const { page } = await openApp({}, { viewport: { width: 320, height: 640 } });
  await submitLogin(page, 'ada');
  await page.getByTestId('post').first().waitFor();
  await page.goto('/discovery/groups');
  const tab = page.getByRole('tab', { name: 'Groups', exact: true, selected: true });
  await tab.waitFor();
  // For Playwright, an element beyond the edge of the window is visible too. So the right edge is
  // measured until it fits: a tab that ends at 400 in this window of 320 has to be scrolled into
  // view first.
  await page.waitForFunction(
    (element) => element!.getBoundingClientRect().right <= window.innerWidth,
    await tab.elementHandle(),
  );
});
