/*
 * Uses the app without a pointer, from the login to a menu on top of the comments and back. On the
 * way it checks that controls have names, that the focus stays inside an open dialog, and that
 * Escape closes one sheet at a time.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** The controls that say nothing to a screen reader. */
async function findNameless(page: Page): Promise<string[]> {
  const lines = (await page.locator('body').ariaSnapshot()).split('\n');
  // The snapshot puts a name in quotes after the role: `- button "Menu"` passes, while a bare `-
  // button` is reported.
  return lines.filter((line) =>
    /- (button|link|tab|textbox|checkbox|radio|switch)(?! ")\b/.test(line),
  );
}

const getFocused = (page: Page) => page.locator(':focus');
const getOpenSheets = (page: Page) => page.locator('[role=dialog][aria-modal=true]');

it('is used with the keyboard alone', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  const comments = page.getByRole('button', { name: 'Comments' }).first();
  await comments.waitFor();
  expect(await findNameless(page)).toEqual([]);

  // What stands above the posts comes before them.
  const stops: (string | null)[] = [];
  // Tabs on to the first post's options and notes each stop, so that the menu must have come up
  // before them.
  while (stops.at(-1) !== 'Post Options') {
    await page.keyboard.press('Tab');
    stops.push(await getFocused(page).getAttribute('aria-label'));
  }
  expect(stops).toContain('Menu');

  await comments.press('Enter');
  const sheet = getOpenSheets(page).filter({ hasText: 'Add your comment' });
  await sheet.getByLabel('Post Options').first().press('Enter');
  const cancel = page.getByRole('button', { name: 'Cancel' });
  await cancel.waitFor();
  expect(await findNameless(page)).toEqual([]);
  // Twenty steps are meant to go round the short menu more than once, so a focus that slips out at
  // either end is noticed.
  for (let presses = 0; presses < 20; presses++) {
    await page.keyboard.press('Tab');
    expect(await getFocused(page).evaluate((view) => view.closest('[role=dialog]') !== null)).toBe(
      true,
    );
  }

  await page.keyboard.press('Escape');
  await cancel.waitFor({ state: 'detached' });
  // The first Escape may close the menu alone, and the comments below it stay open.
  expect(await getOpenSheets(page).count()).toBe(1);
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  // The focus has to return to the button that opened the sheet, or the reader would start again
  // from the top.
  expect(await getFocused(page).getAttribute('aria-label')).toMatch(/^Comments/);
});
