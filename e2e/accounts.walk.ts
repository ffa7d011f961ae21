/*
 * Adds, switches and signs out accounts through the menu, and logs in with a recovery code. Each
 * test starts its own app with openApp and logs in as otto before addAccount brings in the second
 * member. The first test also reads the sandbox state, to know which number the switcher has to
 * show.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { addAccount, submitLogin } from './submitLogin';

async function openAccounts(page: Page): Promise<void> {
  await page.getByLabel('Menu').first().click();
  await page.getByLabel('Switch Account').click();
}

it('adds an account, moves between two, and signs them out', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page, 'otto');
  await addAccount(page, 'ada');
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
    // Otto's logout leaves ada signed in, so the switcher has to be opened again for her. After
    // hers the login screen is expected.
    if (username === 'otto') await openAccounts(page);
  }
  await page.getByText('Join Velms').waitFor();
});

it('tells whoever adds an account with a recovery code that it has no second factor any more', async () => {
  const { page } = await openApp();
  await submitLogin(page, 'otto');
  // Not awaited here, because the recovery code has to be entered before adding can finish.
  const adding = addAccount(page, 'grace');
  await page.getByText('Recovery code').click();
  await page.getByLabel('Recovery code').fill('recovery-code');
  await page.getByText('Verify', { exact: true }).click();
  await adding;
  await page.getByText('2FA Disabled').waitFor();
});
