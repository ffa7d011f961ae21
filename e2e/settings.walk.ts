/*
 * Covers two paths through the settings: choosing a display language, and ending a recurring
 * payment to a channel. Both compare what the screen shows with what reaches the sandbox, and both
 * inject a fault to see that the result holds without a proper answer.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('speaks the language that the member chooses, also the next time', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page);
  await page.getByLabel('Menu').first().click();
  await page.getByText('Settings', { exact: true }).click();
  await page.getByText('Account', { exact: true }).click();
  await page.getByText('Display Language').click();
  await page.getByRole('button', { name: 'English' }).click();
  // Listening starts before the click, as the request could otherwise be gone before anybody waits
  // for it.
  const told = page.waitForRequest(
    (request) => request.postData() === JSON.stringify({ language: 'de' }),
  );
  await page.getByRole('radio', { name: 'German' }).click();
  await page.getByRole('button', { name: 'German' }).waitFor();
  await told;

  // Without a connection too.
  sandbox.faults.add({ path: 'api/*', drop: true });
  await page.reload();
  await page.getByLabel('Menu').first().click();
  await page.getByText('Einstellungen', { exact: true }).waitFor();
});

it('ends a membership from the menu of its channel, and leads back to the settings', async () => {
  const { page, sandbox } = await openApp();
  const { members, tiers, wires } = sandbox.state;
  const [ada, ines] = [members.lookUp('ada')!.guid, members.lookUp('ines')!.guid];
  const [tier] = tiers.of(ines);
  const amount = Number(tier!.usd);
  // The membership is a recurring wire from ada to ines over the price of her first tier; the same
  // amount is in the label of the cancel button.
  const payment = wires.send(ada, ines, { method: 'usd', amount, recurring: true });
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await page.goto('/ines');
  await page.getByTestId('ChannelMore').click();
  await page.getByText('Recurring Payments').click();
  // The app gets no answer to its first DELETE, yet must end with an empty list and a payment that
  // no longer recurs.
  sandbox.faults.add({ path: 'api/v1/payments/*', method: 'DELETE', loseAnswer: true, times: 1 });
  await page.getByRole('button', { name: `Cancel: Wire @ines ${amount} USD` }).click();
  await page.getByText("You don't have any recurring subscription").waitFor();
  expect(wires.get(payment.guid).recurring).toBe(false);
  await page.getByRole('button', { name: /back/i }).last().click();
  await page.getByText('Settings', { exact: true }).waitFor();
});
