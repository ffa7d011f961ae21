/*
 * Opens the same thread on two phones that share one sandbox, and checks that a comment, a vote,
 * an answer and a removal made on one reach the other. The connection is cut once in between, so
 * what follows has to arrive over a new one.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

async function openThread(page: Page): Promise<void> {
  const post = page.getByTestId('post').filter({ hasText: 'First loaf' });
  // Both phones have to open the same post, or neither would hear of the other.
  await post.getByLabel('Comments').click();
  await page.getByText('Reply', { exact: true }).first().waitFor();
}

async function write(page: Page, text: string): Promise<void> {
  await page.getByText('Add your comment').click();
  await page.getByTestId('CommentTextInput').fill(text);
  await page.getByTestId('PostCommentButton').click();
}

const findQuestion = (page: Page) =>
  page.getByTestId('comment').filter({ hasText: 'What flour is it?' });

it('shows on one phone what is done on the other, once, also after a lost connection', async () => {
  const { page: ada, sandbox, openPhone } = await openApp();
  const mateo = await openPhone();
  await Promise.all([submitLogin(ada), submitLogin(mateo, 'mateo')]);
  await Promise.all([openThread(ada), openThread(mateo)]);

  await write(ada, 'What flour is it?');
  const asked = findQuestion(ada);
  // The same comment as the other phone shows it; nothing was reloaded there.
  const seen = findQuestion(mateo);
  await seen.getByLabel('Upvote').click();
  await asked.getByLabel('Upvote').getByText('1', { exact: true }).waitFor();

  // Cut just before the answer is written, so that it falls into the gap or soon after it.
  sandbox.faults.dropSockets();
  await write(mateo, 'Rye, mostly');
  const answer = ada.getByText('Rye, mostly');
  await answer.waitFor();
  // Exactly one of each: catching up after the gap must not add what is already shown.
  expect([await seen.count(), await answer.count()]).toEqual([1, 1]);

  // Has to be set before the deletion, as Playwright dismisses a dialog that nobody listens for,
  // and the comment would stay.
  ada.on('dialog', (dialog) => void dialog.accept());
  await asked.getByLabel('Post Options').click();
  await ada.getByText('Delete', { exact: true }).click();
  await ada.getByText('Comment removed').waitFor();
  await seen.waitFor({ state: 'detached' });
});
