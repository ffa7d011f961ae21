import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** Colours are each network's own choice; on the welcome screen they also come and go. */
const OPTIONS: RunOptions = {
  rules: { 'color-contrast': { enabled: false }, 'link-in-text-block': { enabled: false } },
};

/** What keeps somebody from using the screen in view. */
async function findBarriers(page: Page): Promise<string[]> {
  // Whatever slides in has arrived.
  await page.waitForTimeout(1000);
  await page.addScriptTag({ path: require.resolve('axe-core') });
  const { violations } = await page.evaluate(
    (options): Promise<AxeResults> => window.axe.run(options),
    OPTIONS,
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

it('can be read and used without seeing the screen', async () => {
  const { page } = await openApp();
  const login = page.getByRole('button', { name: 'Login' });
  await login.waitFor();
  expect(await findBarriers(page)).toEqual([]);

  await login.press('Enter');
  await page.getByLabel('Username').waitFor();
  expect(await findBarriers(page)).toEqual([]);
  await page.goBack();
  await page.getByLabel('Username').waitFor({ state: 'detached' });
  expect(await page.locator(':focus').textContent()).toBe('Login');

  await submitLogin(page);
  const post = page.getByTestId('post').filter({ hasText: 'First loaf' });
  await post.waitFor();
  expect(await findBarriers(page)).toEqual([]);
  for (const button of ['Comments', 'Post Options']) {
    await post.getByLabel(button).click();
    await page.locator('[role=dialog][aria-modal=true]').waitFor();
    expect(await findBarriers(page)).toEqual([]);
    await page.keyboard.press('Escape');
    await page.locator('[role=dialog][aria-modal=true]').waitFor({ state: 'detached' });
  }

  await post.getByText('First loaf').click();
  await page.getByTestId('floatingBackButton').waitFor();
  expect(await findBarriers(page)).toEqual([]);
});

declare global {
  interface Window {
    axe: { run(options: RunOptions): Promise<AxeResults> };
  }
}
