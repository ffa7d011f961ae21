/*
 * Steps back through an open post and its menu with the browser's history until the app is left.
 * Both tests log in to a feed with one added post and open the menu over it. One then closes layer
 * by layer, the other reloads first and must be out after a single step.
 */
import type { Page } from 'playwright-core';

import { addPosts } from '../testing/addPosts';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

async function openFeed() {
  const { sandbox, page } = await openApp();
  addPosts(sandbox.state, 1, sandbox.state.members.lookUp('mateo')!.guid);
  await submitLogin(page);
  return page;
}

async function openMenuOfPost(page: Page) {
  await page.getByText('Post 0').click();
  await page.getByTestId('floatingBackButton').waitFor();
  await page.getByLabel('Post Options').filter({ visible: true }).click();
  const entry = page.getByText('Report', { exact: true });
  await entry.waitFor();
  return entry;
}

it("closes one thing after the other with the browser's back button, then leaves", async () => {
  const page = await openFeed();
  const menu = await openMenuOfPost(page);
  await page.goBack();
  await menu.waitFor({ state: 'detached' });
  // isVisible does not wait, so the menu has to be gone before this shows that the post stayed
  // open.
  expect(await page.getByTestId('floatingBackButton').isVisible()).toBe(true);
  await page.goBack();
  await page.getByTestId('floatingBackButton').waitFor({ state: 'detached' });
  await page.goBack();
  await page.waitForURL('about:blank');
});

it('leaves at once after what was open has gone with a reload', async () => {
  const page = await openFeed();
  await openMenuOfPost(page);
  await page.reload();
  await page.getByTestId('post').first().waitFor();
  // One step back has to reach about:blank, so the current entry must carry no state first.
  await page.waitForFunction(() => history.state === null);
  await page.goBack();
  await page.waitForURL('about:blank');
});
