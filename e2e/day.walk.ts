/*
 * Plays one story in two browser pages that share a sandbox: nora registers and posts, mateo
 * comments, writes and tips. What one of them does is then awaited on the other's screen, so the
 * order of the steps counts: the comment needs the post, and the answer needs the message. Most
 * checks are waits that time out, while the group she joins is read from the sandbox itself.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { openChannel } from './openChannel';
import { submitLogin } from './submitLogin';
import { submitRegistration } from './submitRegistration';

/** A browser keeps the screens below, and the tabs beside. */
const see = (page: Page, text: string | RegExp) =>
  page
    .getByText(text)
    .and(page.locator(':not([inert] *, [aria-hidden=true] *)'))
    .filter({ visible: true })
    .last();

/**
 * Takes the exact name, unlike a plain text search: "Tip" does not press "Send Tip", nor "Chat" a
 * "Chat request".
 */
const press = (page: Page, name: string) =>
  page
    .getByRole('button', { name, exact: true })
    .and(page.locator(':not([inert] *, [aria-hidden=true] *)'))
    .filter({ visible: true })
    .last()
    .click();

it("is a member's first day, with a friend on another phone", async () => {
  const { page: nora, sandbox, openPhone } = await openApp();
  const { groups, members } = sandbox.state;
  await submitRegistration(nora, 'nora');
  const code = nora.getByLabel('Verification Code');
  await code.fill('123456');
  await code.press('Enter');
  for (const tag of ['#maps', '#ocean', '#bread']) await nora.getByText(tag).click();
  await nora.getByText('Continue').click();
  const mateo = await openPhone();
  await submitLogin(mateo, 'mateo');
  await mateo.getByTestId('ComposeButton').waitFor();

  // She shows a picture, and he has something to say about it.
  await nora.getByTestId('ComposeButton').click();
  await nora.getByText('Create a post', { exact: true }).click();
  await nora.getByTestId('PostInput').fill('My first bread #bread');
  // Listening starts before the click that opens the chooser, or the event could be missed.
  // Awaiting it here would hang, as the click comes after.
  const chooser = nora.waitForEvent('filechooser');
  await nora.getByLabel('Photo & Video Library').click();
  await (await chooser).setFiles('sandbox/media/files/bread.webp');
  await nora.getByRole('button', { name: 'Send', disabled: false }).click();
  // The post has to exist before mateo opens her channel, as he looks for it there next.
  await nora.getByTestId('post').filter({ hasText: 'My first bread' }).waitFor();
  await openChannel(mateo, 'nora');
  await see(mateo, /My first bread/).click();
  await press(mateo, 'Comments');
  await mateo.getByTestId('CommentTextInput').fill('It looks like a shoe');
  await mateo.getByTestId('PostCommentButton').click();

  const notifications = nora.getByTestId('Notifications tab button');
  // Her page has not been loaded anew since she posted, so the alert has to arrive by itself.
  await notifications.getByTestId('alert').waitFor();
  await notifications.click();
  await see(nora, 'commented on').click();
  await nora.getByRole('dialog').getByText('It looks like a shoe').waitFor();

  // They talk about it.
  await openChannel(nora, 'mateo');
  await press(nora, 'Subscribe');
  await press(nora, 'Chat');
  await nora.getByTestId('CommentTextInput').fill('You have never seen my shoes');
  await nora.getByTestId('PostCommentButton').click();
  await mateo.goto('/chat/rooms');
  await see(mateo, 'Chat request').click();
  await see(mateo, 'nora').click();
  // He reads the message while it is still a request, and answers only after accepting.
  await see(mateo, 'You have never seen my shoes').waitFor();
  await press(mateo, 'Accept');
  await mateo.getByTestId('CommentTextInput').fill('Ask the bakers');
  await mateo.getByTestId('PostCommentButton').click();
  // She still has the chat open, so the answer has to appear there without a reload.
  await see(nora, 'Ask the bakers').waitFor();

  await nora.goto('/');
  await nora.getByTestId('Tabs:Groups').click();
  await press(nora, 'Got it');
  await press(nora, 'Discover');
  await see(nora, 'Sourdough & Co.').click();
  await press(nora, 'Join');
  // "Leave" shows that she has joined. Reading the sandbox sooner could find the list still empty.
  await nora.getByRole('button', { name: 'Leave' }).waitFor();
  const { guid } = members.lookUp('nora')!;
  expect(groups.of(guid).map(({ name }) => name)).toEqual(['Sourdough & Co.']);

  // The next one is better, and worth something.
  mateo.on('dialog', (dialog) => void dialog.accept());
  await openChannel(mateo, 'nora');
  // Playwright dismisses a browser's dialog when nobody listens, so the listener above has to be
  // there before the tip is sent.
  await press(mateo, 'Tip');
  await mateo.getByTestId('fabTokensInput').fill('2.5');
  await mateo.getByText('Send Tip').click();
  await mateo.getByRole('button', { name: 'Confirm' }).click();
  // Her wallet is loaded only once his form is gone, or it could show the balance from before the
  // tip.
  await mateo.getByTestId('fabTokensInput').waitFor({ state: 'detached' });
  await nora.goto('/');
  await nora.getByRole('button', { name: 'Menu' }).click();
  await nora.getByText('Wallet', { exact: true }).click();
  await nora.getByTestId('TokenTopBar:balance').getByText('2.5 tokens').waitFor();

  // She feels at home, and goes to bed.
  await nora.goto('/');
  await nora.getByRole('button', { name: 'Menu' }).click();
  await nora.getByText('Settings', { exact: true }).click();
  await nora.getByText('Account', { exact: true }).click();
  await nora.getByText('Display Language').click();
  await press(nora, 'English');
  await nora.getByRole('radio', { name: 'German' }).click();
  await nora.getByRole('button', { name: 'German' }).waitFor();
  await nora.goto('/');
  await press(nora, 'Menu');
  await press(nora, 'Switch Account');
  await press(nora, '@nora');
  // The German word shows that the language has outlasted the reload. The screen after it is
  // looked for in English again.
  await see(nora, 'Abmelden').click();
  await see(nora, 'Join Velms').waitFor();
});
