/*
 * Narrows a channel by days and by kind, opens a blog and the groups from it, and loads banners on
 * demand. The first test gives elif one post of today and one that is older, so that each filter
 * has something to hide. The second sets the data saver in the browser's storage and visits a
 * channel and a group.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('shows of a channel what was chosen: some days, its blogs, its groups', async () => {
  const { sandbox, page } = await openApp();
  const { members, posts } = sandbox.state;
  const elif = members.lookUp('elif')!.guid;
  posts.create(elif, { message: 'Written today' });
  // The time is in seconds, so this takes off 259,200, which is three days.
  posts.create(elif, { message: 'Written before' }).time_created -= 3 * 86_400;
  await submitLogin(page);
  await page.getByTestId('post').first().waitFor();
  await page.goto('/elif');

  const see = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last();
  const openFilter = () => page.getByLabel('Filter', { exact: true }).last().click();
  const old = see('Written before');
  await old.waitFor();

  await openFilter();
  await see('Range').click();
  // The days are found by their date in UTC, the first ten characters of the ISO form.
  const today = page.getByTestId(`day-${new Date().toISOString().slice(0, 10)}`);
  await today.click();
  // The first tap begins the range and the second ends it on the same day.
  await today.click();
  await see('Done').click();
  await page.getByRole('radio', { name: 'Range: Today - Today', checked: true }).waitFor();
  await see('Close').click();
  await see('Written today').waitFor();
  await old.waitFor({ state: 'detached' });

  await openFilter();
  await see('Blogs').click();
  await see('Written today').waitFor({ state: 'detached' });
  await openFilter();
  await page.getByRole('radio', { name: 'All' }).last().click();
  await see('Close').click();
  await see('How to lend a book').click();
  await page.frameLocator('iframe').getByText('My great-uncle kept a ledger').waitFor();
  await page.goBack();

  await page.getByRole('tab', { name: 'Groups' }).first().click();
  await see('Sourdough & Co.').waitFor();
});

it('shows a banner that waits for a tap while the data saver is on', async () => {
  const { sandbox, page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('post').first().waitFor();
  // Written before the page is loaded anew below, so the app finds it when it starts.
  await page.evaluate(() => localStorage.setItem('app:dataSaverMode', 'true'));
  for (const address of ['/elif', `/group/${sandbox.state.groups.all()[0]!.guid}/feed`]) {
    await page.goto(address);
    // Listened for before the tap, so a banner that came without one would leave this waiting.
    const banner = page.waitForResponse(/\/banners\//);
    await page.getByTestId('BannerDownload').click();
    await banner;
  }
});
