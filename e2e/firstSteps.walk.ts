/*
 * Takes a new member through the first steps on a viewport of 320 by 568, in one run that shares a
 * single page. The channel list is closed by hand, while the tag choice has to close by itself
 * once enough tags are picked.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('leads a member through their first steps, on a small phone too', async () => {
  const { page } = await openApp({}, { viewport: { width: 320, height: 568 } });
  await submitLogin(page, 'otto');
  await page.getByText('Start earning tokens').click();

  await page.getByText('Subscribe to a channel').click();
  const close = page.getByRole('button', { name: 'Close' });
  await close.hover();
  // Measured before the list is scrolled and again after: the button has to stay where it is while
  // the channels move beneath it.
  const top = (await close.boundingBox())?.y;
  await page.getByText(/^@/).filter({ visible: true }).last().scrollIntoViewIfNeeded();
  expect((await close.boundingBox())?.y).toBe(top);
  await close.click();

  await page.getByText('Select tags').click();
  // Two tags are one short of three, so the first Done has to answer with the hint and keep both
  // choices for the third to join.
  for (const tag of ['#maps', '#ocean']) await page.getByText(tag).click();
  await page.getByText('Done').click();
  await page.getByText('Select at least three tags').waitFor();
  await page.getByText('#science').click();
  await page.getByText('Done').click();
  await close.waitFor({ state: 'detached' });
  await page.getByText('Complete to earn tokens').waitFor();
});
