/*
 * Writes, sends and edits posts in the browser while the sandbox server delays, drops or loses its
 * answers. Faults are set before the step that they should hit, and the server's list of posts
 * then tells whether something was sent twice or changed by accident. findNewest ties the walks to
 * the screen: it waits for a post and demands that none stands above it.
 */
import type { Locator, Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/**
 * File names without their ending. Their number returns below as the four previews and the four
 * thumbnails.
 */
const PICTURES = ['bread', 'bicycle', 'lake', 'eggs'];

const getField = (page: Page) => page.getByTestId('PostInput');
/**
 * Matches only while the button can be pressed, so a click through it waits until the composer is
 * ready to send.
 */
const getButton = (page: Page) => page.getByRole('button', { name: 'Send', disabled: false });

async function openComposer(page: Page): Promise<void> {
  await page.getByTestId('ComposeButton').click();
  await page.getByText('Create a post', { exact: true }).click();
}

/**
 * Leaves the sending to the caller, who may first add pictures or faults.
 */
async function write(page: Page, text: string): Promise<void> {
  await openComposer(page);
  await getField(page).fill(text);
}

/** Rows of a list stand in any order, each with its place on the screen. */
async function findNewest(page: Page, text: string): Promise<Locator> {
  const post = page.getByTestId('post').filter({ hasText: text });
  await post.waitFor();
  // Measured in the page in one go, so that the tops belong to the same moment.
  const tops = await page
    .getByTestId('post')
    .evaluateAll((posts) => posts.map((each) => each.getBoundingClientRect().top));
  const { y } = (await post.boundingBox())!;
  // Tops of zero or less belong to posts scrolled out above or to hidden ones, which have no box.
  // With tops of 0, 120 and 300, a post at 120 passes, while one at 300 fails because of the 120.
  expect(tops.filter((top) => top > 0 && top < y)).toEqual([]);
  return post;
}

it('sends one post with four pictures over a line that is slow, breaks and loses the answer', async () => {
  const { page: ada, sandbox, openPhone } = await openApp();
  await submitLogin(ada);
  await write(ada, 'Four of them #holiday');
  // Holds every upload back for a second, so that the line can break while they are under way.
  sandbox.faults.add({ path: 'api/v1/media', delay: 1000 });
  const chooser = ada.waitForEvent('filechooser');
  await ada.getByLabel('Photo & Video Library').click();
  await (await chooser).setFiles(PICTURES.map((name) => `sandbox/media/files/${name}.webp`));
  // Previews are shown from the browser's own memory, hence blob:, and need no finished upload.
  const pictures = ada.locator('img[src^="blob:"]');
  await pictures.nth(3).waitFor();
  await ada.context().setOffline(true);
  await ada.waitForTimeout(500);
  await ada.context().setOffline(false);
  expect(await pictures.count()).toBe(4);

  sandbox.faults.add({ path: 'api/v3/newsfeed/activity', loseAnswer: true, times: 1 });
  // The second click and the lost answer both tempt the app to send again. The count at the end
  // allows one post all the same.
  await getButton(ada).dblclick();

  const linus = await openPhone();
  await submitLogin(linus, 'linus');
  for (const page of [ada, linus]) {
    const post = await findNewest(page, 'Four of them');
    // Thumbnails come from the server, unlike the previews, so all four pictures have really
    // arrived.
    expect(await post.locator('img[src*="thumbnail"]').count()).toBe(4);
  }
  const { posts } = sandbox.state;
  expect(posts.all().filter(({ message }) => message.startsWith('Four'))).toHaveLength(1);
});

it('changes the words of a private post with a licence in a group, and nothing else', async () => {
  const { page, sandbox } = await openApp();
  const { groups, media, members, posts } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const file = { content: 'bread.webp', mime: 'image/webp', width: 1200, height: 900 };
  // Nearly every field is given a value of its own, so that one which the editing resets or leaves
  // out shows in the comparison.
  const post = posts.create(ada, {
    message: 'Fresh bred',
    title: 'Sunday',
    access_id: '0',
    license: 'attribution-cc',
    container_guid: groups.of(ada)[0]!.guid,
    tags: ['baking'],
    nsfw: [6],
    attachment_guids: [media.upload(ada, file).guid],
  });
  // The server changes the post in place, so its former fields have to be copied before the
  // editing.
  const before = { ...post };

  await submitLogin(page);
  // Found by its title and not by its message: the locator is looked up again after the editing,
  // when the old message is gone.
  const shown = await findNewest(page, 'Sunday');
  await shown.getByLabel('Post Options').click();
  await page.getByText('Edit', { exact: true }).click();
  await getField(page).fill('Fresh bread');
  await page.getByRole('button', { name: 'Save' }).click();
  await shown.getByText('Fresh bread').waitFor();
  // The time of the change cannot be foretold, so it is taken over from the result and not
  // checked.
  const { time_updated } = post;
  expect(post).toEqual({ ...before, message: 'Fresh bread', edited: true, time_updated });
});

it('finds out what became of a post that was on its way when the app was ended', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page);
  // The event decides how far the sending gets before the reload: "requestfailed" waits until the
  // request has come to nothing, "request" only until it leaves.
  const sendAndRestart = async (event: 'request' | 'requestfailed') => {
    // The cast is for the compiler alone, which has a separate signature for each event. The
    // callback gets a request in both cases.
    const sent = page.waitForEvent(event as 'request', (each) =>
      /newsfeed.activity/.test(each.url()),
    );
    await getButton(page).click();
    await sent;
    await page.reload();
    await openComposer(page);
    await page.getByRole('progressbar').waitFor();
  };

  // The post is on the server and only the answer is missing, so it must appear without being sent
  // again.
  sandbox.faults.add({ path: 'api/v3/newsfeed/activity', loseAnswer: true, times: 1 });
  await write(page, 'Out already');
  await sendAndRestart('requestfailed');
  await findNewest(page, 'Out already');

  // Here the request is held for two seconds and then dropped. The reload falls into that time,
  // and the post has to be sent by hand once the app knows that it is not there.
  sandbox.faults.add({ path: 'api/v3/newsfeed/activity', delay: 2000, drop: true, times: 1 });
  await write(page, 'Still here');
  await sendAndRestart('request');
  await getButton(page).click();
  await findNewest(page, 'Still here');

  const texts = sandbox.state.posts.all().map(({ message }) => message);
  // Both texts were found on the screen, so two in all means one of each, without a double.
  expect(texts.filter((text) => /Out already|Still here/.test(text))).toHaveLength(2);
});

it('suggests members to whoever writes while the screen is still coming in', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  // The second time nothing has to be loaded for it.
  await openComposer(page);
  await page.locator('textarea:focus').waitFor();
  await page.goBack();
  // The first composer must be gone, or the typing below could go into its field.
  await getField(page).waitFor({ state: 'detached' });

  await openComposer(page);
  // Does not wait for the focus this time, so the typing begins as early as the field allows.
  await getField(page).pressSequentially('Hello @lin', { delay: 50 });
  await page.getByText('@linus', { exact: true }).click();
  expect(await getField(page).inputValue()).toBe('Hello @linus ');
});
