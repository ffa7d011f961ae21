/*
 * Leads through signing up: the form with its captcha, the verification code, the choice of tags
 * and then the app. This is done once as a newcomer and once from the account menu of a member who
 * is logged in, which ends at a different screen. The last walk sends a form with something
 * missing.
 */
import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';
import { fillRegistration, submitRegistration } from './submitRegistration';

it('leads a new member from the captcha to the app', async () => {
  const { page, sandbox } = await openApp();
  await submitRegistration(page, 'newcomer');

  const code = page.getByLabel('Verification Code');
  await code.fill('111111');
  await code.press('Enter');
  await page.getByText('Invalid code').waitFor();
  expect(await findBarriers(page)).toEqual([]);
  await code.fill('123456');
  await code.press('Enter');

  for (const tag of ['#maps', '#ocean', '#bread']) await page.getByText(tag).click();
  expect(await findBarriers(page)).toEqual([]);
  await page.getByText('Continue').click();
  await page.getByTestId('Notifications tab button').waitFor();
  expect(sandbox.state.members.lookUp('newcomer')?.email_confirmed).toBe(true);
});

it('leads a member who creates another channel to what the network has for new members', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByLabel('Switch Account').click();
  await submitRegistration(page, 'second_channel');
  const code = page.getByLabel('Verification Code');
  await code.fill('123456');
  await code.press('Enter');
  for (const tag of ['#maps', '#ocean', '#bread']) await page.getByText(tag).click();
  await page.getByText('Continue').click();
  await page.getByText('Start earning tokens').waitFor();
});

it('says what is missing in one toast, however often the form is sent', async () => {
  const { page } = await openApp();
  const password = await fillRegistration(page, 'hasty');
  const terms = page.getByRole('checkbox', { name: /Terms/ });
  // The helper has already accepted the terms, so this click takes the tick away. The one after
  // the three attempts sets it again, which leaves the weak password as the only thing to complain
  // about.
  await terms.click();
  for (let time = 0; time < 3; time += 1) await page.getByTestId('registerButton').click();
  await terms.click();
  await password.fill('weak');
  await page.getByTestId('registerButton').click();
  await page.getByText(/upper and lower case/).waitFor();
  // Counting does not wait for anything. It comes after the message about the password, when the
  // three earlier attempts have had their answer.
  expect(await page.getByText('Please accept the terms').count()).toBe(1);
});
