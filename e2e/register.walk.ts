import { openApp } from './openApp';

it('leads a new member from the captcha to the app', async () => {
  const { page, sandbox } = await openApp();
  await page.getByText('Join Velms').click();

  await page.locator('input:focus').waitFor();
  await page.getByLabel('Username').fill('newcomer');
  await page.getByLabel('Email').fill('newcomer@example.com');
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill('Sandbox1!');
  await page.getByRole('checkbox', { name: /Privacy/ }).click();
  await page.getByRole('checkbox', { name: /Terms/ }).click();
  await password.press('Enter');
  const captcha = page.getByRole('textbox', { name: 'Captcha' });
  await captcha.fill('velms');
  await captcha.press('Enter');

  const code = page.getByLabel('Verification Code');
  await code.fill('111111');
  await code.press('Enter');
  await page.getByText('Invalid code').waitFor();
  await code.fill('123456');
  await code.press('Enter');

  for (const tag of ['#maps', '#ocean', '#bread']) await page.getByText(tag).click();
  await page.getByText('Continue').click();
  await page.getByTestId('Notifications tab button').waitFor();
  expect(sandbox.state.members.lookUp('newcomer')?.email_confirmed).toBe(true);
});
