/*
 * Plays conversations between two members, and with strangers who ask to talk, in real browser
 * pages. What one page writes is awaited on the other, so most steps need no pause of their own.
 * Faults set on the sandbox, or requests cut off in the browser, go before the action they should
 * disturb. Some checks run inside the page, because they depend on where elements lie or on the
 * first moment at which they show.
 */
import { devices, type Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** In milliseconds. */
const LONG_PRESS = 800;

/** A browser keeps the screens below. */
const find = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();

/**
 * Returns without knowing whether the message has arrived; the callers wait for its text where
 * that matters.
 */
async function write(page: Page, text: string): Promise<void> {
  await page.getByTestId('CommentTextInput').fill(text);
  await page.getByTestId('PostCommentButton').click();
}

it('shows what a stranger wrote above the question whether to answer, also without motion', async () => {
  const { page } = await openApp({}, { reducedMotion: 'reduce' });
  await submitLogin(page);
  await page.getByTestId('Tabs:Chat').click();
  await find(page, 'Chat request').click();
  await find(page, 'Otto').click();
  const message = await page.getByText('You wrote that you have a map').elementHandle();
  const question = await page.getByText('Accept chat request').elementHandle();
  // Runs in the page and so sees nothing of this file. Both elements have to come in as arguments,
  // and the handles become elements there.
  const isAbove = (each: { message: Element; question: Element }) =>
    each.message.getBoundingClientRect().bottom < each.question.getBoundingClientRect().top;
  // Asked again until it is true, since the list may still be moving when both texts are there.
  await page.waitForFunction(isAbove, { message: message!, question: question! });
});

it('lets strangers talk to those who accept it', async () => {
  const { page, sandbox, openPhone } = await openApp();
  const otto = await openPhone();
  await Promise.all([submitLogin(page), submitLogin(otto, 'otto')]);
  await page.getByTestId('Tabs:Chat').click();
  await find(page, 'Chat request').click();
  await find(page, 'Otto').click();
  const accept = page.getByRole('button', { name: 'Accept' });
  await accept.waitFor();
  // count() does not wait, but the button that stands in place of the field has been awaited
  // above. Until the request is accepted there is neither a field nor a way to the details.
  expect(await page.getByTestId('CommentTextInput').count()).toBe(0);
  expect(await page.getByLabel('Chat details').count()).toBe(0);

  // Hits one answer to the request, in the way given by the caller.
  const fail = (fault: object) =>
    sandbox.faults.add({
      path: 'api/graphql',
      operation: 'ReplyToRoomInviteRequest',
      times: 1,
      ...fault,
    });
  fail({ status: 500 });
  await accept.click();
  await find(page, 'Sorry, it looks like there was an error.').waitFor();
  // After the error the question has to be back, so that the member can try again.
  await accept.waitFor();
  // The server has accepted, but the app does not hear of it. That write finds a field to fill
  // shows that the app got over it.
  fail({ loseAnswer: true });
  await accept.click();
  await write(page, 'I am, thank you');

  await otto.getByTestId('Tabs:Chat').click();
  await find(otto, 'Ada Lindqvist').click();
  await find(otto, 'I am, thank you').waitFor();

  await page.getByLabel('Go back').last().click();
  await find(page, 'Lena Vogt').click();
  await page.getByRole('button', { name: 'Reject' }).click();
  // Refusing leads back to the list of requests by itself, without a press on the back button.
  await find(page, 'Chat Requests').waitFor();

  // The list still shows both. Whoever has accepted cannot be asked a second time.
  await find(page, 'Otto').click();
  // A request that was accepted before must simply open the conversation, with the message sent
  // earlier in it.
  await accept.click();
  await find(page, 'I am, thank you').waitFor();
  await page.getByTestId('CommentTextInput').waitFor();
  const { chats, members } = sandbox.state;
  expect(chats.of(members.lookUp('ada')!.guid, true)).toEqual([]);
});

it('has the field in its place before the messages are there', async () => {
  const { page, sandbox } = await openApp();
  // Gives the field a second in which it has to stand in its place without any messages.
  sandbox.faults.add({ path: 'api/graphql', operation: 'GetChatMessages', delay: 1000 });
  await submitLogin(page);
  await page.getByTestId('Tabs:Chat').click();
  // From the first frame in which it can be seen.
  const isInPlace = page.waitForFunction(() => {
    const field = document.querySelector('[data-testid="CommentTextInput"]');
    const { top = 0, height = 0 } = field?.getBoundingClientRect() ?? {};
    // Zero, for a field that is missing or has no height, keeps the wait going. The verdict is a
    // text because "false" counts as true and ends the wait too: in a window 844 high, a top of
    // 700 gives "true" and one of 100 gives "false". A plain false would be asked again until the
    // field had moved into place, and hide the fault.
    return height && `${top > innerHeight / 2}`;
  });
  // The watch above is already running by now, and is awaited only afterwards.
  await find(page, 'Mateo Fuentes').click();
  expect(await (await isInPlace).jsonValue()).toBe('true');
});

it('leads from a message to what it speaks of', async () => {
  const { page, openPhone } = await openApp();
  const phone = await openPhone();
  // Each page opens the conversation under the name of the other member.
  for (const [each, username, other] of [
    [page, 'ada', 'Mateo Fuentes'],
    [phone, 'mateo', 'Ada Lindqvist'],
  ] as const) {
    await submitLogin(each, username);
    await each.getByTestId('Tabs:Chat').click();
    await find(each, other).click();
  }

  await write(page, 'Ask @hana, not me');
  await find(phone, '@hana').click();
  await find(phone, 'Hana Park').waitFor();
  // The picture button belongs to the conversation, so the profile has to be left first.
  await phone.goBack();

  const chooser = phone.waitForEvent('filechooser');
  await phone.getByTestId('UploadChatImageButton').click();
  await (await chooser).setFiles('e2e/photoWithPlace.jpg');
  await page.getByLabel('Picture', { exact: true }).first().click();
  await page.getByAltText('Picture 1 of 1').waitFor();
  await page.getByLabel('Close').last().click();

  // The parent of the mention is pressed, near its corner. A press on the mention itself would be
  // one on the link to the profile.
  const sent = find(page, '@hana').locator('..');
  await sent.click({ delay: LONG_PRESS, position: { x: 5, y: 5 } });
  await page.getByRole('button', { name: 'Delete' }).click();
  await find(page, 'Message deleted').waitFor();
  // Nothing is done on the other phone, so the deletion has to reach it by itself.
  await find(phone, '@hana').waitFor({ state: 'detached' });
});

it('sends what was left behind without a network as soon as the app opens, on a tablet too', async () => {
  const { page, openPhone } = await openApp({}, devices['iPad Mini landscape']);
  const other = await openPhone();
  for (const [each, username, name] of [
    [page, 'ada', 'Mateo Fuentes'],
    [other, 'mateo', 'Ada Lindqvist'],
  ] as const) {
    await submitLogin(each, username);
    await find(each, 'Chat').click();
    await find(each, name).click();
    await each.getByTestId('CommentTextInput').waitFor();
  }

  // Cuts off the requests to the interface alone, so the page itself can still be loaded.
  await page.route('**/api/**', (route) => route.abort());
  await write(page, 'The oven is free on Friday');
  // The message must be on the screen before the reload, though it could not be sent.
  await find(page, 'The oven is free on Friday').waitFor();
  // The network is back before the app starts again. Nobody presses anything after that, so the
  // app has to find the message in what it has stored and send it.
  await page.unrouteAll();
  await page.reload();
  await find(other, 'The oven is free on Friday').waitFor();
});
