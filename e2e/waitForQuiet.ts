import type { Page } from 'playwright-core';

import type { Sandbox } from '../sandbox/server';

/** The app lets no more time pass before it asks again for what it does not know, in milliseconds. */
const LONGEST_PAUSE = 5500;

/** Waits until the app has found out all that it wants to know, however long that takes on this machine. */
export async function waitForQuiet(page: Page, { requests }: Sandbox): Promise<void> {
  let last: unknown;
  do {
    last = requests.at(-1);
    await page.waitForTimeout(LONGEST_PAUSE);
  } while (requests.at(-1) !== last);
}
