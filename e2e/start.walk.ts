/*
 * Tests how the app starts and lays itself out: without a network, with a failing back end, and on
 * a tablet. The first two sign in, break the connection and reload, so that what appears can only
 * come from what the browser kept. The tablet tests check that menus give way again and that late
 * code moves nothing.
 */
import { devices, type Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

const post = (page: Page) => page.getByText(/#sourdough/).first();

it('has the posts of the last time while the network is gone', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await post(page).waitFor();
  // They are kept for the next time once they can be read.
  await page.waitForFunction(() => Object.keys(localStorage).join().includes('NewsfeedCache'));

  // Only API calls are cut off; the app's own files still load, or the reload itself would fail.
  await page.route('**/api/**', (route) => route.abort());
  await page.reload();
  await post(page).waitFor();
  await page.getByTestId('Tabs:Groups').click();
});

it('opens while the back end fails', async () => {
  const { page, sandbox } = await openApp();
  sandbox.faults.add({ path: 'api/*', status: 500 });
  await page.reload();
  await page.getByText('Login', { exact: true }).waitFor();

  sandbox.faults.clear();
  await submitLogin(page);
  const tab = page.getByTestId('Tabs:Newsfeed');
  await tab.waitFor();
  // Now with a session: errors from the server must not sign the member out, so the tabs have to
  // come back.
  sandbox.faults.add({ path: 'api/*', status: 500 });
  await page.reload();
  await tab.waitFor();
});

it('has its sections at the side on a tablet', async () => {
  const { page } = await openApp({}, devices['iPad Mini landscape']);
  await submitLogin(page);
  await page.getByText('Settings', { exact: true }).waitFor();
  await post(page).waitFor();

  // The menu covers them, and can be left again.
  const back = page.getByRole('button', { name: 'Go back' });
  await page.getByRole('button', { name: 'Menu' }).click();
  await back.click();
  // The trial fails if anything still covers the post, and does not open it.
  await post(page).click({ trial: true });

  await page.getByText('Profile', { exact: true }).click();
  await back.click();
  await post(page).click({ trial: true });
});

it('leaves the sections of a tablet where they are when the button above them comes', async () => {
  const { page } = await openApp({}, devices['iPad Mini landscape']);
  let release = () => {};
  // The promise runs its callback at once, so release is already the real resolver when the route
  // below is set up.
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/DrawerCompose*', async (route) => {
    await isReleased;
    await route.continue();
  });
  await submitLogin(page);
  const section = page.getByText('Explore', { exact: true });
  // Measured while the code for the button is held back, so it is the position without it.
  const before = await section.boundingBox();
  release();
  await page.getByRole('button', { name: 'Compose' }).waitFor();
  expect((await section.boundingBox())?.y).toBe(before?.y);
});
