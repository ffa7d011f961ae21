import type { Page } from 'playwright-core';

import { SAMPLE_PASSWORD } from '../sandbox/data/members';

/** Opens the login form from the welcome screen, fills it in, and sends it. */
export async function submitLogin(page: Page, username = 'ada', password = SAMPLE_PASSWORD) {
  await page.getByText('Login', { exact: true }).click();
  return fillLogin(page, username, password);
}

/** Signs another account in, beside those that are. */
export async function addAccount(page: Page, username: string) {
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByLabel('Switch Account').click();
  await page.getByText('Add existing account').click();
  const password = await fillLogin(page, username, SAMPLE_PASSWORD);
  await password.waitFor({ state: 'detached' });
}

async function fillLogin(page: Page, username: string, password: string) {
  // The first field takes the focus once the form has slid in, also from where somebody types by then.
  await page.locator('input:focus').waitFor();
  await page.getByLabel('Username').fill(username);
  const field = page.getByRole('textbox', { name: 'Password' });
  await field.fill(password);
  await field.press('Enter');
  return field;
}
