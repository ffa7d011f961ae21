/*
 * Walks through the account and security settings in a browser, with the sandbox as the server.
 * Each test opens the app for itself, signs ada in, and sets a fault just before the step that is
 * to meet it. What follows is checked on the screen and, where it matters, in the sandbox's own
 * state, which shows whether a change really arrived.
 */
import type { Page } from 'playwright-core';

import { SAMPLE_PASSWORD } from '../sandbox/data/members';
import type { Sandbox } from '../sandbox/server';
import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** Two taps within this time are one, in milliseconds. */
const DOUBLE_TAP = 400;
/**
 * Accepted for the e-mail address and for the authenticator alike, while 999999 is turned down in
 * both.
 */
const CODE = '123456';

/**
 * Has to start where the menu can be reached. Each click waits for its element, so the screens
 * need no waits between them; the exact match keeps "Password" from finding longer texts.
 */
async function openSetting(page: Page, section: string, name: string): Promise<void> {
  await page.getByLabel('Menu').first().click();
  await page.getByText('Settings', { exact: true }).click();
  await page.getByText(section, { exact: true }).click();
  await page.getByText(name, { exact: true }).click();
}

async function confirmPassword(page: Page, password = SAMPLE_PASSWORD): Promise<void> {
  await page.getByTestId('confirmPasswordInput').fill(password);
  // More than one such button can be in the page, and Playwright refuses to click a locator that
  // matches several.
  await page.getByRole('button', { name: 'Continue' }).last().click();
}

/** Passes the gate, after a line that broke and a password that was mistyped. */
async function confirmPasswordAtLast(page: Page, { faults }: Sandbox): Promise<void> {
  // Has no number of times, so it holds until mendLine is called, however often the app asks.
  const mendLine = faults.add({ path: 'api/v2/settings/password/validate', drop: true });
  await confirmPassword(page);
  await page.getByText("Can't reach the server").waitFor();
  // Must come before the wrong password, which would otherwise meet the broken line instead of the
  // server's refusal.
  mendLine();
  await confirmPassword(page, 'wrong');
  await page.getByText('Incorrect password').waitFor();
  await confirmPassword(page);
  // The gate has to be gone before the caller goes on.
  await page.getByTestId('confirmPasswordInput').waitFor({ state: 'detached' });
}

/** The texts of the system's own windows, each answered with yes. */
function acceptAlerts(page: Page): string[] {
  const texts: string[] = [];
  page.on('dialog', (dialog) => {
    texts.push(dialog.message());
    void dialog.accept();
  });
  return texts;
}

it('changes the e-mail address, and has the new one confirmed', async () => {
  const { page, sandbox } = await openApp();
  const alerts = acceptAlerts(page);
  const ada = sandbox.state.members.lookUp('ada')!;
  await submitLogin(page);
  await page.getByLabel('Menu').first().click();
  await page.getByText('Settings', { exact: true }).click();
  await page.getByText('Account', { exact: true }).click();
  sandbox.faults.add({ path: 'api/v1/settings', status: 500, times: 1 });
  await page.getByText('Email Address', { exact: true }).click();
  await page.getByText('Try again').click();

  const field = page.getByTestId('emailScreenInput');
  const save = page.getByRole('button', { name: 'Save' });
  await field.fill('nobody@example');
  await page.getByText('Invalid email').waitFor();
  await field.fill('Countess@example.com ');
  // Strikes only the saving. The password is checked at another path, so the gate is passed first
  // and the failure comes after it.
  sandbox.faults.add({ path: 'api/v1/settings', method: 'POST', status: 500, times: 1 });
  await save.click();
  await confirmPasswordAtLast(page, sandbox);
  await field.waitFor();
  expect(alerts).toEqual([expect.stringContaining('Error saving setting')]);
  expect(ada).toMatchObject({ email: 'ada@example.com', email_confirmed: true });

  await field.fill('countess@example.com');
  // The answer to the save is lost, and the app has to come to the question for the code all the
  // same.
  sandbox.faults.add({ path: 'api/v1/settings', method: 'POST', loseAnswer: true, times: 1 });
  await save.click();
  await confirmPassword(page);
  const code = page.getByLabel('Verification Code');
  await code.fill('999999');
  await page.getByText('Invalid code').waitFor();
  await code.fill(CODE);
  await code.waitFor({ state: 'detached' });
  await field.waitFor();
  expect(ada).toMatchObject({ email: 'countess@example.com', email_confirmed: true });
});

it('changes the password, with which the member signs in from then on', async () => {
  const { page, sandbox, openPhone } = await openApp();
  await submitLogin(page);
  await openSetting(page, 'Account', 'Password');
  const [current, chosen, repeated] = [
    'Current Password',
    'New Password',
    'Confirm New Password',
  ].map((name) => page.getByRole('textbox', { name, exact: true }));
  const save = async () => {
    // A click soon after the last attempt would pass for its second tap.
    await page.waitForTimeout(DOUBLE_TAP);
    await page.getByRole('button', { name: 'Save' }).click();
  };
  await current!.fill('wrong');
  await current!.press('Enter');
  // Typed at the keyboard and not into a named field, which shows that Enter has moved on to the
  // next one.
  await page.keyboard.type('Changed1!');
  await page.getByRole('checkbox', { name: 'Mixed case', checked: true }).waitFor();
  // The eye shows the password, and leaves the member in its field.
  await page.getByRole('switch', { name: 'Password' }).first().click();
  await page.getByRole('switch', { name: 'Password', checked: true }).waitFor();
  await page.keyboard.press('Enter');
  // Lacks the final "!", so that a mismatch is still there to report once the current password is
  // right.
  await page.keyboard.type('Changed1');
  await page.keyboard.press('Enter');
  await page.getByText('Incorrect password').waitFor();
  await current!.fill(SAMPLE_PASSWORD);
  await save();
  await page.getByText('Passwords should match').waitFor();
  await repeated!.fill('Changed1!');
  sandbox.faults.add({ path: 'api/v1/settings', method: 'POST', loseAnswer: true, times: 1 });
  await save();
  await page.getByText('Password changed successfully.').waitFor();
  await chosen!.waitFor({ state: 'detached' });
  await page.getByText('Wallet', { exact: true }).waitFor();

  // A second phone has no session, so only the new password can let it in.
  const other = await openPhone();
  await submitLogin(other, 'ada', 'Changed1!');
  await other.getByTestId('ComposeButton').waitFor();
});

it('sets up an authenticator app, signs in with it, and leaves it', async () => {
  const { page, sandbox, openPhone } = await openApp();
  const ada = sandbox.state.members.lookUp('ada')!;
  await submitLogin(page);
  sandbox.faults.add({ path: 'api/v1/settings/*', status: 500, times: 1 });
  await openSetting(page, 'Security', 'Two-factor authentication (2FA)');
  await page.getByText('Try again').click();

  // Set before the gate, but met only behind it, when the app asks for the secret.
  sandbox.faults.add({ path: 'api/v3/security/totp/new', status: 500, times: 1 });
  await page.getByText('App', { exact: true }).click();
  await confirmPasswordAtLast(page, sandbox);
  await page.getByText('Try again').click();
  await page.getByText('JBSWY3DPEHPK3PXP').waitFor();
  expect(await findBarriers(page)).toEqual([]);
  // A locator is looked up anew at each use, so this one also serves the form that turns the
  // authenticator off.
  const code = page.getByLabel('Enter the six-digit code from the application');
  const proceed = page.getByRole('button', { name: 'Continue' });
  await code.fill('999999');
  await proceed.click();
  await page.getByText('Invalid code').waitFor();
  await code.fill(CODE);
  await proceed.click();
  await page.getByText(ada.totp?.recovery_code ?? 'No recovery code').waitFor();
  expect(await findBarriers(page)).toEqual([]);
  // Taken while the recovery code is on the screen: it may be shown, but neither it, the secret
  // nor the password may be stored.
  const held = await page.evaluate(() => JSON.stringify(localStorage));
  for (const secret of [SAMPLE_PASSWORD, 'JBSWY3DPEHPK3PXP', ada.totp!.recovery_code]) {
    expect(held).not.toContain(secret);
  }
  // The way back leads past the form that is done with.
  await page
    .getByLabel(/\bback$/i)
    .last()
    .click();
  await page.getByText('2FA Enabled').waitFor();

  const other = await openPhone();
  await submitLogin(other);
  await other.getByLabel('Verification Code').waitFor();
  expect(await findBarriers(other)).toEqual([]);
  await other.getByLabel('Verification Code').fill(CODE);
  await other.getByTestId('ComposeButton').waitFor();

  await page.getByText('Disable 2FA', { exact: true }).click();
  await confirmPassword(page);
  // The wrong code must leave the form in place, or the second round would find no field to fill.
  for (const typed of ['999999', CODE]) {
    await code.fill(typed);
    await page.getByText('Yes, Disable 2FA').click();
  }
  await page.getByText('2FA Disabled').waitFor();
  await page.getByText('Disable 2FA', { exact: true }).waitFor({ state: 'detached' });
  expect(ada.totp).toBeNull();
});

it('shows the recovery code also to whoever has left the settings before it comes', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page);
  await openSetting(page, 'Security', 'Two-factor authentication (2FA)');
  await page.getByText('App', { exact: true }).click();
  await confirmPassword(page);
  await page.getByText('JBSWY3DPEHPK3PXP').waitFor();
  const code = page.getByLabel('Enter the six-digit code from the application');
  await code.fill(CODE);

  let send = async () => {};
  // A routed request waits until it is continued. The handler only puts that step into send, so
  // the test decides when the server hears of it.
  await page.route('**/totp/new?*', (route) => {
    send = () => route.continue();
  });
  // Begun before the key is pressed, so that the request cannot slip by unseen.
  const sent = page.waitForRequest('**/totp/new?*');
  await code.press('Enter');
  await sent;
  // Leaves the form and the settings behind while the request is still held; the compose button
  // shows that the member has arrived.
  await page.evaluate(() => history.go(-5));
  await page.getByTestId('ComposeButton').waitFor();
  await send();
  await page.getByText('2. Recovery codes').waitFor();
  const { recovery_code } = sandbox.state.members.lookUp('ada')!.totp!;
  await page.getByText(recovery_code).waitFor();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByText('Disable 2FA', { exact: true }).waitFor();
});

// Each row gives the title, the verb in the buttons' names, the path that fails, and whether the
// account can be used again.
it.each([
  ['deactivates an account, to which its member comes back', 'Deactivate', 'api/v1/channel', true],
  ['deletes an account with its data', 'Delete', 'api/v2/settings/delete', false],
])('%s', async (_, verb, path, isKept) => {
  const { page, sandbox } = await openApp();
  const alerts = acceptAlerts(page);
  const { guid } = sandbox.state.members.lookUp('ada')!;
  await submitLogin(page);
  await openSetting(page, 'Account', `${verb} Account`);
  const close = page.getByRole('button', { name: `${verb} my account` });

  sandbox.faults.add({ path, status: 500, times: 1 });
  await close.click();
  await confirmPasswordAtLast(page, sandbox);
  await page.getByText(/^Error (disabling|deleting) the channel$/).waitFor();
  await page.getByRole('button', { name: 'Close' }).first().click();

  // This time the answer is lost, and the app must still end on the welcome screen.
  sandbox.faults.add({ path, loseAnswer: true, times: 1 });
  await close.click();
  await confirmPassword(page);
  await page.getByText('Join Velms').waitFor();
  expect(alerts).toHaveLength(2);
  // Polls, because the storage may be cleared only after the welcome screen shows. Keys with the
  // member's guid stay after a deactivation and go after a deletion.
  await page.waitForFunction(
    (kept) => Object.keys(localStorage).some((key) => key.includes(kept.guid)) === kept.isKept,
    { guid, isKept },
  );
  await submitLogin(page);
  // The same password brings back the feed of a deactivated account, and is refused for a deleted
  // one.
  await page.getByText(isKept ? 'First loaf' : 'Incorrect username or password').waitFor();
});
