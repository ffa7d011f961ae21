import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

async function openAccounts(page: Page): Promise<void> {
  await page.getByLabel('Menu').click();
  await page.getByLabel('Switch Account').click();
}

it('adds an account, moves between two, and signs them out', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page, 'otto');
  await openAccounts(page);
  await page.getByText('Add existing account').click();
  await page.locator('input:focus').waitFor();
  await page.getByLabel('Username').fill('ada');
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill('Sandbox1!');
  await password.press('Enter');
  await password.waitFor({ state: 'detached' });
  await openAccounts(page);
  await page.getByText('Otto', { exact: true }).click();
  // Which Ada has done long ago.
  await page.getByText('Start earning tokens').waitFor();

  const { members, notifications } = sandbox.state;
  const unread = notifications.unreadCount(members.lookUp('ada')?.guid ?? '');
  await openAccounts(page);
  await page.getByText(String(unread), { exact: true }).last().waitFor();
  for (const username of ['otto', 'ada']) {
    await page.getByRole('button', { name: `@${username}` }).click();
    await page.getByText('Logout').click();
    if (username === 'otto') await openAccounts(page);
  }
  await page.getByText('Join Velms').waitFor();
});
