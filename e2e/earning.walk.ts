/*
 * Follows the ways to earn into the analytics and back again, once in the default window and once
 * on a tablet. Both tests check the way back as much as the way there, since a screen can be
 * reached by presses or straight from a link.
 */
import { devices } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('leads from the ways to earn to the figures, to what is trending, and back to the menu', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page);
  await page.getByRole('button', { name: 'Menu' }).first().click();
  await page.getByText('Earning on Velms').click();
  await page.getByText('View analytics').click();
  await page.getByRole('slider', { name: 'Page Views' }).waitFor();
  await page.getByTestId('EarnModal').waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: 'Trending' }).click();
  // The name comes from the sandbox, so its first group has to be among those that are trending.
  const [group] = sandbox.state.groups.all();
  await page.getByRole('button', { name: group!.name }).click();
  await page.getByText('Members').first().waitFor();
  await page.getByRole('button', { name: 'Go back' }).last().click();
  await page.getByRole('tab', { name: 'Trending', selected: true }).waitFor();
  // The first step back closed the group and kept the tab; this one leaves the analytics for the
  // menu.
  await page.getByRole('button', { name: 'Go back' }).last().click();
  await page.getByText('Earning on Velms').waitFor();
});

it('shows on a tablet what the links of a member have earned, and leads back from where a link led', async () => {
  const { page } = await openApp({}, devices['iPad Mini landscape']);
  await submitLogin(page);
  await page.getByText('Affiliate Program', { exact: true }).click();
  await page.getByText('View earnings').click();
  await page.getByRole('tab', { name: 'Cash', selected: true }).waitFor();
  await page.getByRole('tab', { name: 'Earnings', selected: true }).waitFor();
  // The sections stand beside it.
  const back = page.getByRole('button', { name: 'Go back' });
  // Counting does not wait, so it comes after the tabs have shown; sooner, it would find none on
  // an empty page as well.
  expect(await back.count()).toBe(0);

  await page.goto('/analytics/dashboard/engagement');
  await page.getByRole('tab', { name: 'Engagement', selected: true }).waitFor();
  await back.click();
  await page.getByText('Enter Light Mode').waitFor();
  await back.click();
  await page.getByText('Affiliate Program', { exact: true }).waitFor();
});
