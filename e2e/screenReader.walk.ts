/*
 * Checks the welcome screen, login form, newsfeed, two dialogs and a single post for accessibility
 * barriers, where an empty list from findBarriers means none. Each check waits for its screen
 * first, since it judges only what is drawn at that moment. Keyboard use and the return of focus
 * are tested along the way.
 */
import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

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
  // Going back must return the focus to the button that opened the form.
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
    // The next round clicks a button that an open dialog would cover.
    await page.locator('[role=dialog][aria-modal=true]').waitFor({ state: 'detached' });
  }

  await post.getByText('First loaf').click();
  await page.getByTestId('floatingBackButton').waitFor();
  expect(await findBarriers(page)).toEqual([]);
});
