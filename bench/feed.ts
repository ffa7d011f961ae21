import type { Request } from 'playwright-core';

import { Presenter } from '../sandbox/Presenter';
import { createSandbox, type Sandbox } from '../sandbox/server';
import { PAGE_LENGTH, serveBarePage } from './barePage';
import { LOGIN, middle, signIn } from './firstScreen';
import { scrollList } from './scrollList';
import { SlowPhone } from './SlowPhone';

const RUNS = 3;
const POSTS = 1000;
const READER = 'ada';
const POST = '[data-testid=post]';
/** Longer frames can be seen, in milliseconds. */
const LONG = 50;
/** What the app may do once its first post is there, in milliseconds. */
const SETTLING = 4000;

/** What a sign-in leaves on the device. */
type Session = Record<string, string>;

/** How soon a member can read their newsfeed and how it scrolls, beside a bare page of the same posts. */
export async function measureFeed(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website, posts: POSTS });
  const posts = getPosts(sandbox);
  const barePage = await serveBarePage(posts);
  const session = await createSession(sandbox.url);
  // Side by side, since the way is long: what the processor does for each is counted apart.
  const [app, bare] = await Promise.all([
    measureSite(sandbox.url, session),
    measureSite(barePage.url),
  ]);
  barePage.close();
  await sandbox.close();

  const compare = (time: number, bareTime: number) =>
    `${time} ms, ${(time / bareTime).toFixed(1)} times the bare page's ${bareTime} ms`;
  return {
    'first post on a first visit after': compare(app.firstVisit, bare.firstVisit),
    'first post on a return after': compare(app.comeBack, bare.comeBack),
    [`requests to read ${Math.ceil(posts.length / PAGE_LENGTH)} pages`]: String(app.requests),
    ...describe(app, 'newsfeed'),
    ...describe(bare, 'bare page'),
  };
}

function getPosts({ state, url }: Sandbox) {
  const { guid } = state.members.lookUp(READER)!;
  const presenter = new Presenter(state, url, guid);
  return state.posts.subscribed(guid).map((post) => presenter.activity(post));
}

async function createSession(url: string): Promise<Session> {
  const phone = await SlowPhone.start();
  await phone.open(url, LOGIN);
  await signIn(phone, READER);
  const stored = await phone.page.evaluate(() => Object.entries<string>(localStorage));
  await phone.stop();
  return Object.fromEntries(stored.filter(([key]) => key.startsWith('sessionStorage:')));
}

type Figures = Awaited<ReturnType<typeof measureSite>>;

async function measureSite(url: string, session: Session = {}) {
  const firstVisits = [];
  const returns = [];
  for (let run = 0; run < RUNS; run++) {
    const phone = await startPhone(session);
    firstVisits.push(await openFeed(phone, url));
    returns.push(await openFeed(phone, url));
    await phone.stop();
  }
  const phone = await startPhone(session);
  await openFeed(phone, url);
  const scrolling = await measureScrolling(phone);
  await openFeed(phone, url);
  const blankTime = await measureBlankTime(phone);
  await phone.stop();
  return {
    firstVisit: middle(firstVisits).milliseconds,
    comeBack: middle(returns).milliseconds,
    blankTime,
    ...scrolling,
  };
}

async function startPhone(session: Session): Promise<SlowPhone> {
  const phone = await SlowPhone.start();
  await phone.page.addInitScript((stored) => {
    if (localStorage.length === 0) Object.assign(localStorage, stored);
  }, session);
  return phone;
}

async function openFeed(phone: SlowPhone, url: string) {
  const opened = await phone.open(url, POST);
  await phone.page.waitForTimeout(SETTLING);
  return opened;
}

/** From the second screenful to the last post. */
async function measureScrolling(phone: SlowPhone) {
  const { page } = phone;
  await page.evaluate(scrollList, { selector: POST, isFirstScreen: true });
  const start = await weigh(phone);
  let requests = 0;
  page.on('request', (request) => {
    if (isForPosts(request)) requests += 1;
  });
  const frames = await phone.measureFrames(() =>
    page.evaluate(scrollList, { selector: POST, isFirstScreen: false }),
  );
  return { frames, requests, start, end: await weigh(phone) };
}

/** Pictures and clips are asked for one by one, and what was seen is reported. */
function isForPosts(request: Request): boolean {
  const { pathname } = new URL(request.url());
  return pathname.startsWith('/api/') && !/analytics|media/.test(pathname);
}

async function weigh(phone: SlowPhone) {
  const elements = await phone.page.evaluate(() => document.getElementsByTagName('*').length);
  return { elements, megabytes: await phone.measureMemory() };
}

/** How long a quick finger looks at an empty list, in milliseconds. */
async function measureBlankTime(phone: SlowPhone): Promise<number> {
  const { page } = phone;
  await page.evaluate(watchForBlanks, POST);
  await phone.fling(40_000);
  return Math.round(await page.evaluate(() => window.blankTime));
}

declare global {
  interface Window {
    blankTime: number;
  }
}

/** Runs in the page. What holds whole posts is the list itself: in the middle of the screen it is a gap. */
function watchForBlanks(post: string): void {
  window.blankTime = 0;
  void (async () => {
    for (let before = performance.now(); ;) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      const shown = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
      if (!shown || shown.querySelector(post)) window.blankTime += now - before;
      before = now;
    }
  })();
}

function describe({ frames, start, end, blankTime }: Figures, site: string) {
  const long = frames.filter((milliseconds) => milliseconds > LONG).length;
  return {
    [`frames over ${LONG} ms, ${site}`]: `${long} of ${frames.length}`,
    [`longest frame, ${site}`]: `${Math.round(Math.max(...frames))} ms`,
    [`blank for a quick finger, ${site}`]: `${blankTime} ms`,
    [`page elements, ${site}`]: `${start.elements} at the start, ${end.elements} at the end`,
    [`memory, ${site}`]: `${start.megabytes} MB at the start, ${end.megabytes} MB at the end`,
  };
}
