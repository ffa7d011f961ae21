/*
 * Signs in through the login form, once with a password after a failed try, and once with a second
 * factor after a canceled one. In both, submitLogin hands back the password field, and the second
 * try goes on from there without reopening the form.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('signs in with a password, and is still signed in after a restart', async () => {
  const { page } = await openApp();
  const password = await submitLogin(page, '@ada', 'wrong');
  await page.getByText('Incorrect username or password').waitFor();

  await password.fill('Sandbox1!');
  await password.press('Enter');
  await page.getByTestId('Notifications tab button').waitFor();

  // A reload stands for the restart: memory is lost, and the session has to come from what the
  // browser stored.
  await page.reload();
  await page.getByTestId('Notifications tab button').waitFor();
});

it('signs in with a second factor', async () => {
  const { page } = await openApp();
  const password = await submitLogin(page, 'grace');
  const code = page.getByLabel('Verification Code');
  await code.fill('111111');
  await page.getByText('Invalid code').waitFor();
  await page.getByLabel('Close').last().click();
  await page.getByText('Canceled').waitFor();

  // Enter is enough, as the password must have outlasted the canceled try.
  await password.press('Enter');
  await page.getByText('Recovery code').click();
  await page.getByLabel('Recovery code').fill('recovery-code');
  await page.getByText('Verify', { exact: true }).click();
  await page.getByTestId('Notifications tab button').waitFor();
});
