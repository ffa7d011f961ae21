import type { Page } from 'playwright-core';

import { SAMPLE_PASSWORD } from '../sandbox/data/members';

/** Fills in the login form from the welcome screen, and sends it. */
export async function submitLogin(page: Page, username = 'ada', password = SAMPLE_PASSWORD) {
  await page.getByText('Login', { exact: true }).click();
  // The first field takes the focus once the form has slid in, also from where somebody types by then.
  await page.locator('input:focus').waitFor();
  await page.getByLabel('Username').fill(username);
  const field = page.getByRole('textbox', { name: 'Password' });
  await field.fill(password);
  await field.press('Enter');
  return field;
}
