import type { Page } from 'playwright-core';

/**
 * Opens a channel by its link, and waits until it lies over the newsfeed: that loads below it, and has
 * buttons of the same names.
 */
export async function openChannel(page: Page, username: string) {
  await page.goto(`/${username}`);
  await page
    .getByText(/Subscriptions?$/)
    .filter({ visible: true })
    .last()
    .waitFor();
}
