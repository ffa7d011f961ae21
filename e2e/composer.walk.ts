import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

const PICTURES = ['bread', 'bicycle', 'lake', 'eggs'];

const getField = (page: Page) => page.getByTestId('PostInput');
const getButton = (page: Page) => page.getByRole('button', { name: 'Send', disabled: false });

async function write(page: Page, text: string): Promise<void> {
  await page.getByTestId('ComposeButton').click();
  await getField(page).fill(text);
}

it('sends one post with four pictures over a line that is slow, breaks and loses the answer', async () => {
  const { page: ada, sandbox, openPhone } = await openApp();
  await submitLogin(ada);
  await write(ada, 'Four of them #holiday');
  sandbox.faults.add({ path: 'api/v1/media', delay: 1000 });
  const chooser = ada.waitForEvent('filechooser');
  await ada.getByLabel('Photo & Video Library').click();
  await (await chooser).setFiles(PICTURES.map((name) => `sandbox/media/files/${name}.webp`));
  const pictures = ada.locator('img[src^="blob:"]');
  await pictures.nth(3).waitFor();
  await ada.context().setOffline(true);
  await ada.waitForTimeout(500);
  await ada.context().setOffline(false);
  expect(await pictures.count()).toBe(4);

  sandbox.faults.add({ path: 'api/v3/newsfeed/activity', loseAnswer: true, times: 1 });
  await getButton(ada).dblclick();

  const linus = await openPhone();
  await submitLogin(linus, 'linus');
  for (const page of [ada, linus]) {
    const post = page.getByTestId('post').first();
    await post.getByText('Four of them').waitFor();
    expect(await post.locator('img[src*="thumbnail"]').count()).toBe(4);
  }
  const { posts } = sandbox.state;
  expect(posts.all().filter(({ message }) => message.startsWith('Four'))).toHaveLength(1);
});
