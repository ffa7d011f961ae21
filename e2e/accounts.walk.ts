import type { Page } from 'playwright-core';

import { openApp } from './openApp';

async function signIn(page: Page, username: string): Promise<void> {
  await page.getByLabel('Username').fill(username);
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill('Sandbox1!');
  await password.press('Enter');
  await page.getByTestId('Notifications tab button').waitFor();
}

async function openAccounts(page: Page): Promise<void> {
  // What this link opens lies on top of the menu.
  await page.goto('/analytics/dashboard/tokens');
  await page.getByLabel('Switch Account').click();
}

it('adds an account, moves between two, and signs them out', async () => {
  const { page, sandbox } = await openApp();
  await page.getByText('Login', { exact: true }).click();
  await signIn(page, 'ada');
  await openAccounts(page);
  await page.getByText('Add existing account').click();
  await signIn(page, 'hana');

  const { members, notifications } = sandbox.state;
  const unread = notifications.unreadCount(members.lookUp('ada')?.guid ?? '');
  await openAccounts(page);
  await page.getByText(String(unread), { exact: true }).waitFor();
  await page.getByText('Ada Lindqvist').click();
  await page.getByTestId('Notifications tab button').waitFor();

  await openAccounts(page);
  for (const username of ['hana', 'ada']) {
    await page.getByRole('button', { name: `@${username}` }).click();
    await page.getByText('Logout').click();
    await page.getByText(`@${username}`).first().waitFor({ state: 'detached' });
  }
  await page.getByText('Join Velms').waitFor();
});
