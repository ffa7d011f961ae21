/*
 * Drives the comments of a post in one or two browsers against the sandbox server. The first walk
 * carries a single comment through suggestions, a picture, a refusal, replies and editing, and
 * each stage builds on the screens and texts that the last one left. The second walk, run for two
 * cases, opens a link to an answer and measures whether the list stays still when later answers
 * are loaded. Comments for it are put straight into the server's state before the login.
 */
import { readFile } from 'node:fs/promises';

import type { Page } from 'playwright-core';

import { addPosts } from '../testing/addPosts';
import { findMiddle } from './findMiddle';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

const getField = (page: Page) => page.getByTestId('CommentTextInput');

/**
 * Also serves after a refusal: the label is there whether the field is empty or holds a draft.
 */
async function openComments(page: Page): Promise<void> {
  await page.getByLabel('Comments').first().click();
  await page.getByText('Add your comment').first().waitFor();
}

/**
 * Without a text it posts what the field already holds. The field closes once the comment is
 * accepted, so this would wait in vain after a refusal, and the refused attempt below presses the
 * button itself.
 */
async function send(page: Page, text?: string): Promise<void> {
  if (text) await getField(page).fill(text);
  await page.getByTestId('PostCommentButton').click();
  await getField(page).waitFor({ state: 'detached' });
}

/** Presses the back button, and waits for what it closes. */
async function leave(page: Page, text: string): Promise<void> {
  await page.keyboard.press('Escape');
  await page.getByText(text).first().waitFor({ state: 'detached' });
}

it('holds a conversation, and loses nothing that was typed', async () => {
  const { sandbox, page: ada, openPhone } = await openApp();
  addPosts(sandbox.state, 1, sandbox.state.members.lookUp('mateo')!.guid);
  await submitLogin(ada, 'ada');
  await openComments(ada);

  // Nobody has said anything yet, so the field is open, and has the focus.
  await ada.locator('textarea:focus').waitFor();
  await ada.keyboard.type('Ask @noo');
  await ada.getByRole('dialog').getByText('@noor', { exact: true }).click();
  await ada.keyboard.type('about #bre');
  await ada.getByRole('dialog').getByText('#bread', { exact: true }).last().click();
  const text = 'Ask @noor about #bread ';
  expect(await getField(ada).inputValue()).toBe(text);

  // Both waits are set up before the clicks that cause them, so neither event can slip by.
  const upload = ada.waitForResponse(/api.v1.media/);
  const chooser = ada.waitForEvent('filechooser');
  await ada.getByLabel('Post Options').last().click();
  await ada.getByText('Photo & Video Library').click();
  await (await chooser).setFiles('e2e/photoWithPlace.jpg');
  const { guid } = (await (await upload).json()) as { guid: string };
  // The camera has noted in it where it was taken, and that it stands upright.
  const { content, width, height } = sandbox.state.media.get(guid);
  // content is the path of the stored file, so this looks into the bytes that the server has kept.
  expect((await readFile(content)).includes('Exif')).toBe(false);
  // Width before height: 40 by 60 is upright, as the picture must stay when its notes are gone.
  expect([width, height]).toEqual([40, 60]);
  const preview = ada.locator('img[src^="blob:"]');
  expect(await preview.evaluate(({ clientHeight }) => clientHeight)).toBe(150);

  // times: 1 refuses a single attempt, so that the later send goes through.
  const refusal = { status: 500, body: { status: 'error', message: 'Not today' }, times: 1 };
  sandbox.faults.add({ path: 'api/v1/comments/*', ...refusal });
  await ada.getByTestId('PostCommentButton').click();
  await ada.getByText('Not today').waitFor();
  await ada.keyboard.press('Escape');
  await leave(ada, 'Add your comment');
  await openComments(ada);
  // The draft has outlived both the refusal and the closing of the comments.
  expect(await getField(ada).inputValue()).toBe(text);
  await send(ada);

  const noor = await openPhone();
  await submitLogin(noor, 'noor');
  await openComments(noor);
  // The picture has been kept with the draft too, as nobody chose it a second time.
  await noor.getByTestId('Posted Image').last().waitFor();
  await noor.getByText('Reply', { exact: true }).click();
  await send(noor, 'With pleasure');

  await ada.getByText('View 1 reply').click();
  await ada.getByText('With pleasure').waitFor();
  // The last "Reply" belongs to the answer just opened, so "When?" goes one level deeper than
  // "With pleasure".
  await ada.getByText('Reply', { exact: true }).last().click();
  await send(ada, 'When?');
  await noor.getByText('View 1 reply').last().click();
  await noor.getByText('When?').waitFor();

  // Closes the levels from the innermost outwards. The click on the options below fails if more
  // than one element matches, so the threads above have to be gone.
  await leave(ada, 'When?');
  await leave(ada, 'With pleasure');
  await ada.getByRole('dialog').getByLabel('Post Options').click();
  await ada.getByText('Edit', { exact: true }).click();
  await ada.locator('textarea:focus').waitFor();
  await ada.keyboard.type('!');
  expect(await getField(ada).inputValue()).toBe(`${text.trim()}!`);
  const title = ada.getByRole('dialog').getByRole('heading');
  const { y } = (await title.boundingBox())!;
  // Forty lines make the field as tall as it gets. It must not push the title upwards, where two
  // pixels are allowed for rounding.
  await ada.keyboard.insertText('Never mind\n'.repeat(40));
  expect((await title.boundingBox())!.y).toBeGreaterThan(y - 2);
  await send(ada, 'Never mind');
  await ada.getByText('Never mind').waitFor();
  await leave(ada, 'Add your comment');
});

it.each([
  ['post', 'end'],
  ['long comment', 'start'],
] as const)(
  'keeps the place of whoever reads on from the answer to a %s that they have come for',
  async (answered, block) => {
    const { sandbox, page } = await openApp();
    const { comments, members } = sandbox.state;
    const [post = ''] = addPosts(sandbox.state, 1, members.lookUp('mateo')!.guid);
    const noor = members.lookUp('noor')!.guid;
    // Returns the guid of the new comment. The default path puts it directly under the post.
    const say = (description: string, path = '0:0:0') =>
      comments.post(noor, post, path, { description })._guid;
    // For an answer to a comment, the comment's guid takes the first place of the path. Its text
    // of 640 characters makes the comment tall.
    const path = answered === 'post' ? '0:0:0' : `${say('In other words: '.repeat(40))}:0:0`;
    // Thirty answers are more than one load brings. The first one's guid goes into the link as the
    // comment to be focused.
    const [first] = Array.from({ length: 30 }, (_, index) => say(`Thought ${index}.`, path));
    await submitLogin(page);
    // The login must be complete before the address changes, which loads the whole app again.
    await page.getByTestId('post').first().waitFor();
    await page.goto(`/newsfeed/${post}?focusedCommentUrn=urn:comment:${post}:${path}:${first}`);

    // The list goes there by itself.
    const found = page.getByText('Thought 0.');
    await found.waitFor();
    // A position beyond 800 means that the list has not scrolled to the answer yet.
    while ((await found.boundingBox())!.y > 800) await page.waitForTimeout(100);
    const later = page.getByText('LOAD LATER');
    // At the very top of the list, and below it.
    await later.evaluate((element, place) => element.scrollIntoView({ block: place }), block);
    const latest = page.getByText('Thought 11.');
    // Thought 11 is the last answer shown before the button and Thought 12 the first one it
    // brings, so a jump would show in the place of Thought 11.
    const before = await findMiddle(latest);
    await later.click();
    await page.getByText('Thought 12.').waitFor();
    expect(Math.abs((await findMiddle(latest)).y - before.y)).toBeLessThan(20);
  },
);
