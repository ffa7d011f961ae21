/*
 * Tests tipping a channel in dollars and in tokens, with cards that are added by hand or put into
 * the sandbox beforehand. The tests cover a declined card, double taps, a choice of card that must
 * outlast a change of tab, and a list of cards that fails to load once. Results are read from the
 * dialogs, the form and the wires that the sandbox has recorded.
 */
import { openApp } from './openApp';
import { openChannel } from './openChannel';
import { submitLogin } from './submitLogin';

it('saves a card and tips a channel with it, once for two taps', async () => {
  const { page, sandbox } = await openApp();
  // Playwright dismisses dialogs when nobody listens, which would answer a question with no.
  page.on('dialog', (dialog) => void dialog.accept());
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await openChannel(page, 'ines');
  await page.getByRole('button', { name: 'Tip' }).first().click();
  await page.getByRole('tab', { name: 'USD' }).click();

  await page.getByText('Payment Method').click();
  await page.getByRole('button', { name: 'Add card' }).click();
  await page.getByLabel('Card number').fill('4000 0000 0000 0341');
  await page.getByLabel('Expiry date').fill('12/32');
  await page.getByLabel('Security code').fill('123');
  // The button that opened the form has the same name, so the last one is the form's own.
  await page.getByRole('button', { name: 'Add card' }).last().click();
  await page.getByRole('radio', { name: /ending in 0341/ }).click();

  await page.getByTestId('fabTokensInput').fill('5');
  // Awaited from before the click, and only for the refusal, since other dialogs may come first.
  const refusal = page.waitForEvent('dialog', (dialog) => /declined/.test(dialog.message()));
  await page.getByText('Send Tip').click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await refusal;

  const { guid } = sandbox.state.members.lookUp('ada')!;
  await page.getByRole('tab', { name: 'Tokens' }).click();
  await page.getByTestId('fabTokensInput').fill('7');
  await page.getByText('Send Tip').dblclick();
  await page.getByRole('button', { name: 'Confirm' }).dblclick();
  await page.getByTestId('fabTokensInput').waitFor({ state: 'detached' });
  // Other wires of ada are left out. A 5 would mean that the declined tip was recorded, and [7, 7]
  // that the double tap paid twice.
  const paid = sandbox.state.wires.of(guid).filter(({ amount }) => [5, 7].includes(amount));
  expect(paid.map(({ amount }) => amount)).toEqual([7]);
});

it('stays with the chosen card when the member comes back from the tokens', async () => {
  const { page, sandbox } = await openApp();
  const { guid } = sandbox.state.members.lookUp('ada')!;
  for (const brand of ['visa', 'mastercard'] as const) sandbox.state.cards.add(guid, brand);
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await openChannel(page, 'ines');
  await page.getByRole('button', { name: 'Tip' }).first().click();
  await page.getByRole('tab', { name: 'USD' }).click();
  // The form offers the Mastercard by itself, so VISA is a real choice that a reset on changing
  // tabs would undo.
  await page.getByText(/^MASTERCARD/).click();
  await page.getByRole('radio', { name: /^VISA/ }).click();
  await page.getByRole('radio').first().waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: 'Tokens' }).click();
  await page.getByRole('tab', { name: 'USD' }).click();
  await page.getByText(/^VISA/).waitFor();
});

it('finds the saved cards again that could not be read at first', async () => {
  const { page, sandbox } = await openApp();
  sandbox.state.cards.add(sandbox.state.members.lookUp('ada')!.guid, 'visa');
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await openChannel(page, 'ines');
  await page.getByRole('button', { name: 'Tip' }).first().click();
  const path = 'api/v2/payments/stripe/paymentmethods';
  // Set just before the tab that asks for the cards. It fails one request, so the next one, on
  // opening the payment method, gets through.
  sandbox.faults.add({ path, status: 500, times: 1 });
  const refusal = page.waitForResponse((response) => response.url().includes(path));
  await page.getByRole('tab', { name: 'USD' }).click();
  await refusal;
  await page.getByText('Payment Method').click();
  await page.getByRole('radio', { name: /^VISA/ }).waitFor();
});
