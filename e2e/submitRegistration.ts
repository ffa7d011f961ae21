import type { Page } from 'playwright-core';

import { SAMPLE_PASSWORD } from '../sandbox/data/members';

/** Opens the registration from the welcome screen or the list of accounts, and fills it in. */
export async function fillRegistration(page: Page, username: string) {
  await page.getByText(/^(Join Velms|Create new channel)$/).click();
  await page.locator('input:focus').waitFor();
  await page.getByLabel('Username').fill(username);
  await page.getByLabel('Email').fill(`${username}@example.com`);
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill(SAMPLE_PASSWORD);
  await page.getByRole('checkbox', { name: /Privacy/ }).click();
  await page.getByRole('checkbox', { name: /Terms/ }).click();
  return password;
}

/** Fills the registration in, sends it, and solves the captcha. */
export async function submitRegistration(page: Page, username: string) {
  const password = await fillRegistration(page, username);
  await password.press('Enter');
  const captcha = page.getByRole('textbox', { name: 'Captcha' });
  await captcha.fill('velms');
  await captcha.press('Enter');
}
