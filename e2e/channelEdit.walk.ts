/*
 * Edits ada's pictures, texts and links, with a first save that the server refuses. The object
 * taken from the sandbox is the server's own record, so each check on it shows what has really
 * been stored. The pictures are stored at once by their uploads, while the texts and links wait
 * for Save. After the second save the walk goes back to the feed, where the old name and avatar
 * must be gone.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('changes a channel, and loses nothing of it when the server refuses at first', async () => {
  const { sandbox, page } = await openApp();
  const ada = sandbox.state.members.lookUp('ada')!;
  // Copied out now, because the uploads change the record itself.
  const { avatar_guid, banner_guid } = ada;
  sandbox.state.posts.create(ada.guid, { message: 'Where to sit down' });
  await submitLogin(page);
  await page.getByText('Where to sit down').waitFor();
  await page.getByLabel('ada', { exact: true }).first().click();
  await page.getByText('Edit', { exact: true }).click();

  for (const picture of ['Banner', 'Avatar']) {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: picture }).click();
    await (await chooser).setFiles('sandbox/media/files/lake.webp');
    const upload = `/api/v1/channel/${picture.toLowerCase()}`;
    // The record changes with the upload, so the checks below need both answers. Banner, for
    // example, waits for /api/v1/channel/banner.
    await page.waitForResponse((response) => response.url().includes(upload));
  }
  expect(ada.avatar_guid).not.toBe(avatar_guid);
  expect(ada.banner_guid).not.toBe(banner_guid);

  await page.getByLabel('Display Name').fill('Ada L.');
  await page.getByLabel('Bio').fill('Maps, mostly.');
  await page.getByLabel('Location').fill('Ber');
  await page.getByText('Bergen').click();
  await page.getByText('Add Link').click();
  // Pasted behind what the field begins with.
  await page.getByRole('textbox', { name: 'Add Social Link' }).press('End');
  // Puts the whole text in at once, as pasting does, without single key presses.
  await page.keyboard.insertText('https://www.reddit.com/u/ada');
  await page.getByText('Add', { exact: true }).click();
  await page.getByText('adalindqvist').last().click();
  await page.getByLabel('Remove https://example.com/benches').click();

  const body = { status: 'error', message: 'Not today' };
  // With times at 1 only the first save fails, and the second reaches the server.
  sandbox.faults.add({ path: 'api/v1/channel/info', status: 400, body, times: 1 });
  await page.getByText('Save', { exact: true }).click();
  await page.getByText('Not today').waitFor();
  await page.getByText('Not today').waitFor({ state: 'detached' });
  // The form still has the new name while the record has the old one, so the refused save changed
  // neither.
  expect(await page.getByLabel('Display Name').inputValue()).toBe('Ada L.');
  expect(ada.name).toBe('Ada Lindqvist');

  await page.getByText('Save', { exact: true }).click();
  await page.getByRole('heading', { name: 'Ada L.' }).waitFor();
  await page.getByText('Maps, mostly.').filter({ visible: true }).first().waitFor();
  // The date of birth is not touched in this walk, and saving the rest must not lose it.
  expect(ada).toMatchObject({ name: 'Ada L.', city: 'Bergen', dob: '1991-04-17' });
  expect(ada.social_profiles.map(({ value }) => value)).toEqual([
    'adalindqvist',
    'https://www.reddit.com/u/ada',
  ]);

  // Also where the member came from.
  await page.goBack();
  await page.getByText('Where to sit down').filter({ visible: true }).waitFor();
  await page.getByText('Ada L.').filter({ visible: true }).waitFor();
  expect(await page.getByText('Ada Lindqvist').count()).toBe(0);
  // The last part of an avatar's address is compared with the record's icontime, so an address
  // from before the upload would show up here.
  const avatars = await page
    .locator(`img[src*="icon/${ada.guid}/"]`)
    .filter({ visible: true })
    .evaluateAll((images) => images.map((image) => image.getAttribute('src')!.split('/').at(-1)));
  // At the top, among the moments and beside the post.
  expect(avatars).toEqual(Array(3).fill(String(ada.icontime)));
});
