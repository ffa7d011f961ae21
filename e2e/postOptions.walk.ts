import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('gives a post its audience and its options, each where the member left it', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page, 'ines');
  const press = (name: string, role: 'button' | 'radio' = 'button') =>
    page.getByRole(role, { name }).locator('visible=true').last().click();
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
  await press('Done');
  await press('Visibility');
  await press('Loggedin', 'radio');
  await page.goBack();
  // Whoever closes the sheet finds its list when they come back.
  await page.getByRole('dialog', { name: 'Post Options' }).waitFor({ state: 'hidden' });
  // A click that meets the last of the falling sheet would scroll it back into view.
  await page.waitForTimeout(500);
  await press('Post Options');
  await page.getByRole('button', { name: 'Tag #print' }).waitFor();
  await page.getByRole('button', { name: 'Visibility Loggedin' }).waitFor();
  await press('Close');
  await press('Send');

  await page.getByTestId('post').getByText('For my friends').waitFor();
  const post = sandbox.state.posts.all().find(({ message }) => message === 'For my friends');
  expect(post).toMatchObject({
    tags: ['print'],
    access_id: '1',
    wire_threshold: { support_tier: { name: 'Studio Friend' } },
  });
});
