import { openApp } from './openApp';

it('opens the first screen', async () => {
  const { page } = await openApp();
  await page.getByLabel('Velms').waitFor();
});
