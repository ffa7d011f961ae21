import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('speaks the language that the member chooses, also the next time', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page);
  await page.getByLabel('Menu').click();
  await page.getByText('Settings', { exact: true }).click();
  await page.getByText('Account', { exact: true }).click();
  await page.getByText('Display Language').click();
  await page.getByRole('button', { name: 'English' }).click();
  const told = page.waitForRequest(
    (request) => request.postData() === JSON.stringify({ language: 'de' }),
  );
  await page.getByRole('radio', { name: 'German' }).click();
  await page.getByRole('button', { name: 'German' }).waitFor();
  await told;

  // Without a connection too.
  sandbox.faults.add({ path: 'api/*', drop: true });
  await page.reload();
  await page.getByLabel('Menu').click();
  await page.getByText('Einstellungen', { exact: true }).waitFor();
});
