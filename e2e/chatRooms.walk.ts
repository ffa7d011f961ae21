/*
 * Walks browsers through the rooms of the chat and holds what the screen shows against the state
 * of the sandbox server. Three walks read which actions a room offers, take one room from its
 * beginning to its deletion, and answer two requests to talk. The helpers work on visible elements
 * and take the last match. Steps back must equal the screens opened before, since what follows
 * looks for its texts in the list.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/**
 * The anchors keep out longer texts that merely contain one of these words. Matches come in the
 * order of the page, so the expected lists below fix the order of the actions too.
 */
const RIGHT = /^(Block user|Change chat name|Leave chat|Delete chat)$/;

/** A browser keeps the screens below. */
const find = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();
const press = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true }).last().click();

/**
 * Starts from the list of rooms and ends two screens deeper, which is why readRights goes back two
 * steps afterwards.
 */
async function openDetails(page: Page, room: string) {
  await find(page, room).click();
  await press(page, 'Chat details');
  await find(page, /Chat Members/).waitFor();
}

/** Waits for what it leaves to be gone: the screen below has a button of the same name. */
async function goBack(page: Page, steps: number) {
  // A locator is looked up anew at each use, so in the second step last() finds the button of the
  // next screen.
  const buttons = page.getByLabel('Go back', { exact: true }).filter({ visible: true });
  for (let step = 0; step < steps; step += 1) {
    // The handle holds on to this one element. The locator would go over to the button of the
    // screen below, and waiting for it to hide might never end.
    const button = (await buttons.last().elementHandle())!;
    await button.click();
    await button.waitForElementState('hidden');
  }
}

it('offers in a room what the member may do there', async () => {
  const { page, openPhone } = await openApp();
  // allInnerTexts takes what is there and does not wait. It relies on openDetails having waited
  // for the members' heading.
  const readRights = async (phone: Page, room: string) => {
    await openDetails(phone, room);
    const texts = await phone.getByText(RIGHT).filter({ visible: true }).allInnerTexts();
    await goBack(phone, 2);
    return texts;
  };
  await submitLogin(page);
  await page.getByTestId('Tabs:Chat').click();
  expect(await readRights(page, 'Elif Kaya')).toEqual(['Block user', 'Delete chat']);
  expect(await readRights(page, 'Surprise for Inês')).toEqual(['Change chat name', 'Delete chat']);
  expect(await readRights(page, 'Sunday walk')).toEqual(['Leave chat']);
  // A moderator of the group.
  expect(await readRights(page, 'Night Sky Watchers')).toEqual(['Leave chat']);

  const owner = await openPhone();
  await submitLogin(owner, 'grace');
  await owner.getByLabel('Verification Code').fill('123456');
  await owner.getByTestId('Tabs:Chat').click();
  expect(await readRights(owner, 'Night Sky Watchers')).toEqual([]);
});

it('leads through the life of a room: begun, filled, emptied and deleted', async () => {
  const { sandbox, page } = await openApp();
  const { chats, members } = sandbox.state;
  // Throws for a name that the sandbox does not know, since nothing can be checked without the
  // member.
  const guidOf = (username: string) => members.lookUp(username)!.guid;
  const pick = async (username: string) => {
    await page.getByLabel('Search for people').last().fill(username);
    await find(page, `@${username}`).click();
  };
  await submitLogin(page);
  await page.getByTestId('Tabs:Chat').click();
  await press(page, 'New chat');
  await pick('sam');
  await pick('linus');
  await find(page, 'Create chat').click();
  await press(page, 'Add members');
  await pick('yuki');
  await find(page, 'Add users').click();
  await find(page, 'Users added').waitFor();

  // Expects the new room at the head of ada's list. The object is the server's own, so isIn sees
  // later removals without fetching the room again.
  const room = chats.of(guidOf('ada'))[0]!;
  const isIn = (username: string) => room.members.has(guidOf(username));
  expect(['sam', 'linus', 'yuki'].map(isIn)).toEqual([true, true, true]);

  await press(page, 'Chat details');
  // Four are ada, who began the room, and sam, linus and yuki.
  await find(page, 'Chat Members (4)').click();
  // nth counts from zero. Each place holds for the moment of its click, the second one when sam
  // has already been removed.
  for (const [username, place] of [
    ['sam', 1],
    ['linus', 2],
  ] as const) {
    await page.getByLabel('Menu', { exact: true }).filter({ visible: true }).nth(place).click();
    // Listens before the click, or a quick answer could be missed. The operation is recognised by
    // its name in the body, and requests without a body count as empty text.
    const answer = page.waitForResponse((response) =>
      /removeMemberFromChatRoom/.test(response.request().postData() ?? ''),
    );
    await find(page, /^Remove$/).click();
    await answer;
    // The name stands on both sides only so that a failure tells whom it concerns.
    expect([username, isIn(username)]).toEqual([username, false]);
    // The next round looks for the same word, and must not find the button of this one.
    await find(page, /^Remove$/).waitFor({ state: 'detached' });
  }
  await goBack(page, 1);

  // Two are left: whoever wants to be alone deletes the room.
  await find(page, 'Chat Members (2)').click();
  await press(page, 'Menu');
  // count() does not wait. Only when the menu is seen to be open does a count of zero mean that it
  // offers no removal.
  await find(page, 'View Profile').waitFor();
  expect(await page.getByText('Remove', { exact: true }).count()).toBe(0);
  await page.goBack();
  await goBack(page, 1);

  await page.getByRole('switch').last().click();
  // The message shows that the change has gone through, so the server's state can be read right
  // after it.
  await find(page, 'Notification settings updated').waitFor();
  expect(room.members.get(guidOf('ada'))?.notifications).toBe('MUTED');

  // The room has to end up deleted on both sides although the answer to the first request is lost.
  sandbox.faults.add({
    path: 'api/graphql',
    operation: 'DeleteChatRoom',
    loseAnswer: true,
    times: 1,
  });
  await find(page, 'Delete chat').click();
  await find(page, 'Confirm').click();
  await find(page, 'Chat deleted').waitFor();
  // A row of another room shows that the list is back. Without this wait the count of zero below
  // could be taken too early.
  await find(page, 'Sunday walk').waitFor();
  expect(chats.all()).not.toContain(room);
  expect(await find(page, 'Yuki').count()).toBe(0);
});

it('answers those who ask to talk: one is accepted, the other refused', async () => {
  const { sandbox, page } = await openApp();
  const ada = sandbox.state.members.lookUp('ada')!.guid;
  await submitLogin(page);
  await page.getByTestId('Tabs:Chat').click();
  await find(page, '2 pending requests').click();
  await find(page, 'Otto').click();
  await page.getByRole('button', { name: 'Accept', exact: true }).click();
  await page.getByLabel('Message', { exact: true }).last().fill('With cheese?');
  await press(page, 'Send');
  await goBack(page, 1);

  await find(page, 'Lena Vogt').click();
  const reject = page.getByRole('button', { name: 'Reject', exact: true }).last();
  await reject.click();
  // The request has to be answered before the screen is left, and the button's going is the sign
  // of it.
  await reject.waitFor({ state: 'detached' });
  await goBack(page, 1);
  // Back in the list of rooms, the accepted conversation is known by the message just sent.
  await find(page, 'With cheese?').waitFor();
  expect(sandbox.state.chats.of(ada, true)).toEqual([]);
  expect(await find(page, 'Lena Vogt').count()).toBe(0);
});
