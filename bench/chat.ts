import { setTimeout as delay } from 'node:timers/promises';

import catalogue from '../sandbox/media/catalogue.json';
import { SampleNetwork } from '../sandbox/data/SampleNetwork';
import type { MediaName } from '../sandbox/data/samples';
import { createSandbox } from '../sandbox/server';
import type { SandboxState } from '../sandbox/state';
import { middle } from './middle';
import { describeFrames, scrollList } from './scrollList';
import { createSession, startMembersPhone } from './session';

const MESSAGES = 2000;
const MESSAGE = '[data-testid=message]';
const POST = '[data-testid=post]';
const CHAT_TAB = '[data-testid="Tabs:Chat"]';
/** Until the conversation has slid in, in milliseconds. */
const SETTLING = 2000;
const ROOM = 'Two thousand loaves';

/** How soon a long conversation can be read beside the newsfeed, and how it scrolls back to its beginning. */
export async function measureChat(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website });
  addConversation(sandbox.state);
  const session = await createSession(sandbox.url, 'ada');
  const posts: number[] = [];
  const messages: number[] = [];
  const open = async () => {
    const phone = await startMembersPhone(session);
    posts.push(await phone.open(sandbox.url, POST));
    await phone.tap(CHAT_TAB);
    messages.push(await phone.run(openRoom, { room: ROOM, message: MESSAGE }));
    await delay(SETTLING);
    return phone;
  };

  const reader = await open();
  await reader.run(scrollBack, MESSAGE);
  const leaps = await reader.run(() => window.leaps);
  await reader.stop();

  const phone = await open();
  await phone.run(scrollList, { selector: MESSAGE, isFirstScreen: true });
  const frames = await phone.measureFrames(scrollList, { selector: MESSAGE, isFirstScreen: false });
  await phone.stop();

  await (await open()).stop();
  await sandbox.close();
  return {
    'newest message after': `${middle(messages)} ms, the first post after ${middle(posts)} ms`,
    'leaps while older messages arrive': String(leaps),
    ...describeFrames(frames, 'conversation'),
  };
}

/** Between Ada and Mateo: one line, many lines, links and pictures. */
function addConversation(state: SandboxState): void {
  const network = new SampleNetwork(state);
  const members = [network.member('ada'), network.member('mateo')] as const;
  const guests = [members[1], network.member('linus')];
  const { guid: roomGuid } = state.chats.create(members[0], guests);
  state.chats.rename(members[0], roomGuid, ROOM);
  const pictures = (Object.keys(catalogue) as MediaName[]).filter((name) =>
    catalogue[name].mime.startsWith('image/'),
  );
  const { random } = network;
  const start = state.now() - MESSAGES * 60;
  state.chats.restore(
    Array.from({ length: MESSAGES }, (_, index) => {
      const senderGuid = random.pick(members);
      const hasPicture = random.next() < 0.08;
      const text = 'It was the bread that decided it. '.repeat(1 + random.below(9) ** 2 / 6);
      return {
        guid: state.newGuid(),
        roomGuid,
        senderGuid,
        plainText: hasPicture ? '' : `${index}. ${text}`,
        time_created: start + index * 60,
        image_guid: hasPicture ? network.media(senderGuid, random.pick(pictures)) : null,
        link: null,
      };
    }),
  );
}

/** Runs in the page, where the list of rooms opens. Tells how long after a tap the newest message can be read. */
async function openRoom({ room, message }: Record<'room' | 'message', string>): Promise<number> {
  for (let start = 0; ;) {
    await new Promise(requestAnimationFrame);
    if (start && document.querySelector<HTMLElement>(message)?.innerText) {
      // Once the frame is drawn.
      await new Promise((resolve) => setTimeout(resolve));
      return Math.round(performance.now() - start);
    }
    const row = [...document.querySelectorAll<HTMLElement>('[tabindex]')].find((element) =>
      element.innerText.startsWith(room),
    );
    if (start || !row) continue;
    start = performance.now();
    row.click();
  }
}

declare global {
  interface Window {
    leaps: number;
  }
}

/**
 * Runs in the page: scrolls back as fast as a quick finger until nothing older comes. What is in view must
 * move as far as the finger does, also while older messages arrive.
 */
async function scrollBack(message: string): Promise<void> {
  const STEP = 120;
  const PATIENCE = 90;
  const ROUNDING = 2;
  let list = document.querySelector(message)!;
  while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!;

  window.leaps = 0;
  for (let waited = 0; waited < PATIENCE; waited++) {
    const row = document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest(message);
    const before = row?.getBoundingClientRect().bottom ?? 0;
    const { scrollTop } = list;
    list.scrollBy({ top: STEP, behavior: 'instant' });
    // At once: what the browser corrects when older messages arrive keeps the reader's place.
    const way = list.scrollTop - scrollTop;
    if (way !== 0) waited = 0;
    await new Promise(requestAnimationFrame);
    const moved = row?.isConnected ? row.getBoundingClientRect().bottom - before : way;
    if (Math.abs(moved - way) > ROUNDING) window.leaps += 1;
  }
}
