/*
 * Walks through a forgotten password: a reset is asked for by username, then the mailed link is
 * opened directly and a new password set.
 */
import { openApp } from './openApp';

it('sets a new password by the link in the mail, with the app closed before', async () => {
  const { page, sandbox } = await openApp();
  await page.getByText('Login', { exact: true }).click();
  await page.getByText('Forgot your password?').click();
  await page.getByText('link to reset').waitFor();
  // The login form beneath has a Username field too, so the last one is meant.
  await page.getByLabel('Username').last().fill('ada');
  await page.getByText('Continue').click();
  await page.getByText("We've sent you an email.").waitFor();

  // Loading the address anew drops what the app held in memory, so the link alone must carry
  // username and code.
  await page.goto('/forgot-password;username=ada;code=123456');
  await page.locator('input:focus').waitFor();
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill('Changed1!');
  await password.press('Enter');
  await page.getByTestId('Notifications tab button').waitFor();
  expect(sandbox.state.members.lookUp('ada')?.password).toBe('Changed1!');
});
