import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** Of several with the name, the one that lies on top. */
const pressOn =
  (page: Page) =>
  (name: string | RegExp, role: 'button' | 'radio' = 'button') =>
    page.getByRole(role, { name }).locator('visible=true').last().click();

it('gives a post its audience and its options, each where the member left it', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page, 'ines');
  const press = pressOn(page);
  await page.getByTestId('ComposeButton').click();
  await press('Monetized Post');
  await press('Studio Friend', 'radio');
  await press('Done');
  await page.getByRole('button', { name: 'Studio Friend' }).waitFor();
  await page.getByTestId('PostInput').fill('For my friends');

  await press('Tags');
  const field = page.getByPlaceholder('Enter tag');
  await field.fill('print');
  await field.press('Enter');
  // One after the other, without another tap on the field.
  await page.keyboard.type('ink');
  await page.keyboard.press('Enter');
  await press('Done');
  await press('Visibility');
  await press('Loggedin', 'radio');
  await page.goBack();
  // Whoever closes the sheet finds its list when they come back.
  await page.getByRole('dialog', { name: 'Post Options' }).waitFor({ state: 'hidden' });
  // A click that meets the last of the falling sheet would scroll it back into view.
  await page.waitForTimeout(500);
  await press('Post Options');
  await page.getByRole('button', { name: 'Tag #print, #ink' }).waitFor();
  await page.getByRole('button', { name: 'Visibility Loggedin' }).waitFor();
  await press('Close');
  await press('Send');

  await page.getByTestId('post').getByText('For my friends').waitFor();
  const post = sandbox.state.posts.all().find(({ message }) => message === 'For my friends');
  expect(post).toMatchObject({
    tags: ['print', 'ink'],
    access_id: '1',
    wire_threshold: { support_tier: { name: 'Studio Friend' } },
  });
});

it('keeps a published post for a membership that is made on the way', async () => {
  const { page, sandbox } = await openApp();
  const { members, posts, tiers } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const post = posts.create(ada, { message: 'Once for everybody' });
  await submitLogin(page);
  const press = pressOn(page);
  const shown = page.getByTestId('post').filter({ hasText: 'Once for everybody' });
  await shown.getByLabel('Post Options').click();
  await page.getByText('Edit', { exact: true }).click();
  await page.getByTestId('PostInput').waitFor();
  await press('Post Options');
  await press(/^Monetize/);
  await press('Your Memberships');
  await press('Add a membership tier');
  await page.getByLabel('Name').fill('Bakers');
  await page.getByLabel('Description').fill('Loaves');
  await page.getByLabel('USD').fill('5');
  await press('Save');
  await press(/Bakers/, 'radio');
  await press('Save');
  await press('Done');
  // Until the list is back, the composer's own cross is the one on top.
  await page.getByRole('button', { name: 'Monetize Bakers' }).waitFor();
  await press('Close');
  await press('Save');
  await page.getByTestId('PostInput').waitFor({ state: 'detached' });
  expect(post.wire_threshold).toEqual({ support_tier: tiers.of(ada)[0] });
});
