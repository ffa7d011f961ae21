/*
 * Walks through the wallet: tokens, the cash account, transfers, credits and the links into its
 * tabs. Expected amounts are not written down but read from the ledgers of the sandbox and
 * formatted as the screen does it. Tests that open an address directly first wait for the compose
 * button, because loading a page before the login is through would cut it off.
 */
import { balanceOf } from '../sandbox/state/GiftCards';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('shows a tip in the wallet as soon as its sender comes back from it', async () => {
  const { page, sandbox } = await openApp();
  page.on('dialog', (dialog) => void dialog.accept());
  await submitLogin(page);
  await page.getByRole('button', { name: 'Menu' }).first().click();
  await page.getByText('Wallet', { exact: true }).click();
  const { tokenLedger, members } = sandbox.state;
  const { guid } = members.lookUp('ada')!;
  const expectBalance = async () => {
    // Read anew at each call, so the second call expects the balance after the tip. Number drops
    // closing zeros: 12.50 is looked for as '12.5 tokens'.
    const balance = Number(tokenLedger.balance(guid).toFixed(2));
    await page.getByTestId('TokenTopBar:balance').getByText(`${balance} tokens`).waitFor();
  };
  await expectBalance();

  await page.getByRole('tab', { name: 'Transactions' }).click();
  await page.getByRole('link', { name: '@hana' }).first().click();
  await page.getByRole('button', { name: 'Tip' }).first().click();
  await page.getByTestId('fabTokensInput').fill('3.25');
  await page.getByText('Send Tip').click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByTestId('fabTokensInput').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Go back' }).click();
  // The list is not reloaded by the test; the tip must turn up on return alone.
  await page.getByText('-3.25', { exact: true }).waitFor();
  await expectBalance();
});

it('opens on the tab that a link names, with the way back into the app', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await page.goto('/wallet/tokens/transactions');
  // The tab is there whichever one is open, so it must also be the selected one.
  await page.getByRole('tab', { name: 'Transactions', selected: true }).waitFor();
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByText('Wallet', { exact: true }).waitFor();
});

it('lets a member say where the dollars go, come back halfway, and leave for good', async () => {
  const { page, sandbox } = await openApp();
  page.on('dialog', (dialog) => void dialog.accept());
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await page.goto('/wallet/cash/settings');
  // A frame locator is resolved at each use, so it also finds the frame of the second visit.
  const processor = page.frameLocator('iframe');

  await page.getByRole('button', { name: 'Create Cash Account' }).click();
  // Ends the first visit without bank details, which leaves the account incomplete and brings up
  // the button to complete it.
  await processor.getByText('I will tell you later').click();
  await page.getByRole('button', { name: 'Complete step' }).click();
  await processor.getByText('To my bank account').click();
  await page.getByText('Cash account set up successfully').waitFor();
  await page.getByRole('button', { name: 'Update Your Details' }).waitFor();
  const { payoutAccounts, members } = sandbox.state;
  const { guid } = members.lookUp('ada')!;
  const { unpaid } = payoutAccounts.balanceOf(guid);
  // The sandbox counts in cents: 1250 is shown as 12.5.
  await page.getByText(`Unpaid ${unpaid / 100}`).waitFor();

  await page.getByRole('button', { name: 'Leave Monetization Program' }).click();
  await page.getByRole('button', { name: 'Create Cash Account' }).waitFor();
  expect(payoutAccounts.find(guid)).toBeUndefined();
});

it('explains what holds a transfer up, and keeps an address that the server does not take', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await page.goto('/wallet/tokens/transactions');
  await page.getByRole('tab', { name: 'Onchain Transfers' }).click();
  await page.getByRole('button', { name: 'In Review' }).click();
  await page.getByText('Your transaction is in the queue').waitFor();
  await page.mouse.click(200, 800);

  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByText('Setup your Bitcoin address').click();
  const field = page.getByTestId('btcAddressInput');
  await field.fill('nonsense');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText("SORRY, WE COULDN'T SET YOUR ADDRESS").waitFor();
  // Checked after the refusal is on the screen, since before it the field would hold the text
  // anyway.
  await expect(field.inputValue()).resolves.toBe('nonsense');
  await field.fill('bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq');
  await page.getByRole('button', { name: 'Save' }).click();
  // The wording changes from setting up to updating once an address is stored.
  await page.getByText('Update Bitcoin Address').waitFor();
});

it('shows every dollar, credit and transfer that the ledger has', async () => {
  const { page, sandbox } = await openApp();
  const { payoutAccounts, giftCards, withdrawals, members, now } = sandbox.state;
  const { guid } = members.lookUp('ada')!;
  payoutAccounts.open(guid, {});
  // Dated ten days back, at 86,400 seconds a day. It comes before balanceOf, so that the balance
  // already reflects the payout.
  payoutAccounts.payOut(guid, now() - 10 * 86_400);
  const { earned, unpaid } = payoutAccounts.balanceOf(guid);
  const see = (text: string) => page.getByText(text, { exact: true }).first().waitFor();
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();

  await page.goto('/wallet/cash/transactions');
  await see(`Unpaid ${unpaid / 100}`);
  // What was earned and is no longer unpaid has been paid out: 5000 earned and 1250 unpaid give
  // 'Total 37.5'.
  await see(`Total ${(earned - unpaid) / 100}`);
  for (const { cents } of payoutAccounts.movementsOf(guid)) await see(String(cents / 100));

  await page.getByTestId('WalletScreen:credits').click();
  const credits = giftCards.usable(guid).map(balanceOf);
  // The sum is expected as well as each card: 10 and 2.5 give $12.5, $10 and $2.5. Without a start
  // value reduce throws on an empty list, so ada needs at least one usable card.
  for (const amount of [credits.reduce((sum, each) => sum + each), ...credits]) {
    await see(`$${amount}`);
  }

  await page.getByRole('tab', { name: 'Tokens' }).click();
  await page.getByRole('tab', { name: 'Onchain Transfers' }).click();
  for (const { amount } of withdrawals.of(guid)) {
    await page
      .getByText(new RegExp(`^${amount} `))
      .first()
      .waitFor();
  }
});
