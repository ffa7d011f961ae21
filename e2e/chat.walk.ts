import type { Page } from 'playwright-core';

import type { Sandbox } from '../sandbox/server';
import { openApp } from './openApp';
import { addAccount, submitLogin } from './submitLogin';
import { waitForQuiet } from './waitForQuiet';

/** Of each member. */
const MESSAGES = 100;
/** Every so many messages there is a picture. */
const PICTURES = 25;

const ROOM = 'On a bad line';

/** What screen readers hear. */
const PICTURE = 'Picture';

const field = (page: Page) => page.getByTestId('CommentTextInput');

async function openConversation(page: Page): Promise<void> {
  await page.getByTestId('Tabs:Chat').click();
  await page.getByText(ROOM, { exact: true }).click();
  await field(page).waitFor();
}

async function send(page: Page, text: string): Promise<void> {
  await field(page).fill(text);
  // A tap right after the last one does not count.
  while (await field(page).inputValue()) {
    await page.getByTestId('PostCommentButton').click();
    await page.waitForTimeout(50);
  }
}

/** @param countPictures how many of the member have arrived */
async function sendPicture(page: Page, countPictures: () => number): Promise<void> {
  const button = page.getByTestId('UploadChatImageButton');
  const chooser = page.waitForEvent('filechooser');
  await button.click();
  const before = countPictures();
  await (await chooser).setFiles('e2e/photoWithPlace.jpg');
  while (countPictures() === before) await page.waitForTimeout(50);
  await button.waitFor({ timeout: 60_000 });
}

/** Writes everything that the member has to say, and lets happen what happens to phones meanwhile. */
async function talk(
  page: Page,
  name: string,
  countPictures: () => number,
  incidents: Record<number, () => Promise<void>>,
): Promise<void> {
  for (let number = 1; number <= MESSAGES; number++) {
    await incidents[number]?.();
    await send(page, `${name} ${number}.`);
    if (number % PICTURES === 0) await sendPicture(page, countPictures);
  }
}

/** The phone has ended the app, and the member opens it again. */
async function restart(page: Page): Promise<void> {
  await page.goto('/');
  await openConversation(page);
}

/** The app is in the background, where its connections break off. */
async function sleep(page: Page, milliseconds: number): Promise<void> {
  const setVisibility = (state: string) =>
    page.evaluate((visibility) => {
      Object.defineProperty(document, 'visibilityState', { value: visibility, configurable: true });
      Object.defineProperty(document, 'hidden', {
        value: visibility === 'hidden',
        configurable: true,
      });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await setVisibility('hidden');
  await page.context().setOffline(true);
  await page.waitForTimeout(milliseconds);
  await page.context().setOffline(false);
  await setVisibility('visible');
}

async function openAccounts(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByLabel('Switch Account').click();
}

/** Leaves the conversation for another account, and comes back. */
async function lookElsewhere(page: Page, ...names: string[]): Promise<void> {
  await page.getByLabel('Go back').filter({ visible: true }).last().click();
  for (const name of names) {
    await openAccounts(page);
    await page.getByText(name, { exact: true }).filter({ visible: true }).last().click();
    await page.getByLabel(name, { exact: true }).waitFor();
  }
  await openConversation(page);
}

/** What stands in the conversation, the oldest first, as somebody finds it who scrolls back. */
async function readBack(page: Page): Promise<string[]> {
  const read: string[] = [];
  for (let idle = 0; idle < 20; idle++) {
    const shown = await page.getByTestId('message').evaluateAll(readAndScrollBack);
    const older = read.length ? shown.slice(0, Math.max(0, shown.indexOf(read[0]!))) : shown;
    if (older.length) idle = 0;
    read.unshift(...older);
    await page.waitForTimeout(100);
  }
  return read;
}

/** Runs in the page. Begins with a text, since pictures cannot be told apart. */
function readAndScrollBack(rows: Element[]): string[] {
  const shown = rows
    // A list that is waiting for a part of the app is hidden, all its rows in one place.
    .filter((row) => row.clientHeight > 0)
    .map((row) => ({
      row,
      top: row.getBoundingClientRect().top,
      text: /(ada|mateo) \d+\./.exec(row.textContent)?.[0],
    }))
    .sort((one, other) => one.top - other.top);
  const begun = shown.slice(shown.findIndex(({ text }) => text));
  begun[0]?.row.scrollIntoView({ block: 'center', behavior: 'instant' });
  return begun.map(
    ({ row, text }) => text ?? row.querySelector('[aria-label=Picture]')!.ariaLabel!,
  );
}

function spoilLine({ faults }: Sandbox): void {
  const path = 'api/graphql';
  faults.add({ path, operation: 'CreateChatMessage', loseAnswer: true, every: 9 });
  faults.add({ path, operation: 'CreateChatMessage', drop: true, every: 13 });
  faults.add({ path, operation: 'GetChatMessages', status: 503, every: 7 });
  faults.add({ path: 'api/v3/chat/image/upload/*', loseAnswer: true, every: 3 });
}

it('brings every message across once and in order, whatever happens to line and phones', async () => {
  const { page: ada, sandbox, openPhone } = await openApp();
  const mateo = await openPhone();
  const { chats, members } = sandbox.state;
  const guidOf = (name: string) => members.lookUp(name)!.guid;
  const { guid: room } = chats.create(guidOf('ada'), ['mateo', 'hana'].map(guidOf));
  chats.rename(guidOf('ada'), room, ROOM);
  // Who writes has accepted the conversation.
  chats.send(guidOf('mateo'), room, 'mateo 0.');
  const countPictures = (name: string) => () =>
    chats
      .messagesOf(room)
      .filter(({ image_guid, senderGuid }) => image_guid && senderGuid === guidOf(name)).length;
  await Promise.all([
    submitLogin(ada, 'noor').then(() => addAccount(ada, 'ada')),
    submitLogin(mateo, 'mateo'),
  ]);
  await Promise.all([openConversation(ada), openConversation(mateo)]);

  await send(ada, 'ada 0.');
  await mateo.getByTestId('message').filter({ hasText: 'ada 0.' }).waitFor();

  spoilLine(sandbox);
  await Promise.all([
    talk(ada, 'ada', countPictures('ada'), {
      20: async () => sandbox.faults.dropSockets(),
      30: () => ada.context().setOffline(true),
      40: () => ada.context().setOffline(false),
      60: () => lookElsewhere(ada, 'Noor El-Amin', 'Ada Lindqvist'),
      80: () => restart(ada),
    }),
    talk(mateo, 'mateo', countPictures('mateo'), { 50: () => sleep(mateo, 10_000) }),
  ]);
  sandbox.faults.clear();
  await waitForQuiet(ada, sandbox);

  const held = chats.messagesOf(room).map(({ plainText }) => plainText || PICTURE);
  for (const name of ['ada', 'mateo']) {
    const own = held.filter((text) => text.startsWith(name));
    expect(own).toEqual(Array.from({ length: MESSAGES + 1 }, (_, index) => `${name} ${index}.`));
  }
  expect(held).toHaveLength(2 * (1 + MESSAGES + MESSAGES / PICTURES));
  expect(await readBack(ada)).toEqual(held);
  expect(await readBack(mateo)).toEqual(held);
});
